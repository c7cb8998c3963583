/*
 * Builds and lays out the controls of one store tile inside a button that runs the given action
 * when pressed. It holds no data of its own: StoreItemController writes the texts, pictures and
 * colours through the readonly fields, and switches the optional parts on and off. ShowStatus is
 * the one step after construction that is done here.
 */
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>A tile of the store: the picture before beams of light, the name, and the price at the foot.</summary>
internal sealed class StoreItemView
{
    /// <summary>
    /// The rows must add up to this height: the picture ends at 204, the name runs from 206 to 240,
    /// and the price from 248 to 302. A tile without a price can therefore end at 252.
    /// </summary>
    public const float Width = 212, Height = 310;

    /// <summary>Of tiles that show no price.</summary>
    public const float BareHeight = 252;

    /// <summary>
    /// The picture is a square of 212 - 2 * 8 = 196, and the rows below it are placed from its
    /// size.
    /// </summary>
    private const float Margin = 8, Picture = Width - 2 * Margin, PriceHeight = 54;

    private static readonly PanelStyle s_type = new(12, Color.White, Color.White) { Border = 3, BorderColor = Theme.Colors.Ink };

    public readonly RawImage Ground;
    public readonly Image Main;
    public readonly Image Status;
    public readonly SceneObject Powerup;
    public readonly Image PowerupIcon;
    public readonly Panel TypeBack;
    public readonly Label TypeName;
    public readonly Label Name;
    public readonly Label Count;
    public readonly SceneObject Offer;
    public readonly PriceTag Price;

    public StoreItemView(SceneObject tile, Action onClick)
    {
        var face = tile.AddCustomButton("Face", Theme.Buttons.Row, onClick).Content!.Object;
        Ground = BeamGround.Sky.AddTo(face).Row(Margin, Picture, Margin, Margin);
        Main = Ground.Object.AddImage("Picture", null);
        // Lies over the lower edge of the picture, from 158 to 202.
        Count = face.AddLabel("Count", "", Theme.Texts.Number with { Size = 38 }, TextAlign.Right).Row(Margin + Picture - 46, 44, 20, 18);
        TypeBack = face.AddPanel("Type", s_type).At(Anchor.TopLeft, 0, 0, 64, 36);
        TypeBack.AddGlaze();
        TypeName = TypeBack.Object.AddLabel("Symbol", "", Theme.Texts.Caption with { Size = 22 }).Fill(2, 2, 2, 2);
        Powerup = face.AddGroup("Power-up").At(Anchor.TopLeft, 4, -Picture + 46, 58, 58);
        PowerupIcon = Powerup.AddImage("Icon", null);
        Name = face.AddLabel("Name", "", Theme.Texts.Strong with { Size = 25, Smallest = 17, MostLines = 1 }).Row(Margin + Picture + 2, 34, 10, 10);
        Price = new PriceTag(face, PriceHeight);
        Price.Ground.At(Anchor.Bottom, 0, 8, Picture - 4, PriceHeight);
        // Made for every tile, as a tile can be filled with another item later. pullData shows it
        // only for special offers.
        Offer = face.AddPanel("Offer", Theme.Panels.Badge).Centered(Anchor.Top, 0, 12, 148, 46).Object;
        Offer.AddLabel("Text", LocMan.Get("STORE_SPECIAL_OFFER"), Theme.Texts.Caption with { Size = 24 }).Fill(6, 2, 6, 4);
        Offer.AddComponent<ScalePulser>(static pulse => (pulse.minScale, pulse.maxScale) = (new Vector3(0.97f), new Vector3(1.07f)));
        Status = face.AddIcon(IconSet.Check).At(Anchor.TopRight, 2, 2, 64, 64);
    }

    public void ShowStatus(Icon? icon)
    {
        // Null hides the mark but leaves its last sprite. A new tile has the check mark on until
        // this is first called.
        Status.Enabled = icon is not null;
        if (icon is not null) Status.Sprite = icon.Sprite;
    }
}
