/*
 * Draws one arena offer as a card in the carousel and makes it larger and straighter the closer it
 * is to the middle of the screen. Configure gives the list its sizes and a template, which builds
 * the parts of a card through BuildFace. pullData later fills those parts from MyItem, and
 * OnAfterFrame sets scale and tilt from the card's place on the screen.
 */
using Zendria.Client.Foundation;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Lists;

namespace Zendria.Gallery.Widgets;

/// <summary>A card that grows on its way to the middle.</summary>
internal sealed class ArenaCard : QovListItem<ArenaOffer>
{
    public static readonly PanelStyle Green = Dye(Theme.Colors.Grass, Theme.Colors.GrassDeep);
    public static readonly PanelStyle Gold = Dye(Theme.Colors.Sun, Theme.Colors.SunDeep);
    public static readonly PanelStyle Purple = Dye(Theme.Colors.Grape, Theme.Colors.GrapeDeep);
    public static readonly PanelStyle Red = Dye(Theme.Colors.Berry, Theme.Colors.BerryDeep);

    private Panel _face = null!;
    private Image _picture = null!;
    private Label _name = null!;
    private Label _stake = null!;

    public static void Configure(ArenaCarousel list)
    {
        list.itemSize = new Vector2(460, 640);
        list.paddingTop = 20;
        // BuildFace runs as the component is added and sets the fields declared with null!, which
        // pullData and OnAfterFrame use without a check.
        list.listItemTemplate = new Template("Arena", static row => row.AddComponent<ArenaCard>(card => card.BuildFace(row)));
    }

    protected override void pullData()
    {
        (_face.Style, _picture.Sprite, _name.Text) = (MyItem.Face, DataWrangler.GetSprite("DataFiles/arena-icons/" + MyItem.Picture), MyItem.Name);
        // Groups the thousands and still shows a zero: 10000 becomes 10,000 where the culture uses
        // commas, and 0 stays 0.
        _stake.Text = $"{MyItem.Stake:#,##0}";
    }

    protected override void OnAfterFrame()
    {
        // 0 in the middle of the screen, -0.5 at its left edge and 0.5 at its right.
        var middle = Transform.ToWorld(new Vector3(Object.Rect.Rect.Center, 0)).X / App.Graphics.Width - 0.5f;
        // At an edge this is 1 - 0.16 * 0.75 = 0.88. From two thirds of a screen away it stays at
        // 0.84.
        var size = 1 - 0.16f * Math.Min(1, Math.Abs(middle) * 1.5f);
        // The face is scaled, not the row, so the centre measured above doesn't depend on the
        // card's size.
        _face.Transform.LocalScale = new Vector3(size);
        _face.Transform.LocalAngles = new Vector3(0, 0, -4 * middle);
    }

    /// <summary>
    /// Works on a copy of Ribbon, so the theme's own style keeps its colours.
    /// </summary>
    private static PanelStyle Dye(Color upper, Color lower) => Theme.Panels.Ribbon with
    {
        Upper = upper, Lower = lower, LipColor = Color.Lerp(lower, Theme.Colors.Ink, 0.4f),
    };

    private void BuildFace(SceneObject row)
    {
        _face = row.AddPanel("Face", Theme.Panels.Ribbon).Fill(12, 10, 12, 10);
        var face = _face.Object;
        _name = face.AddLabel("Name", "", Theme.Texts.Heading).Row(20, 64, 16, 16);
        _picture = face.AddImage("Picture", null).Row(92, 280, 18, 18);
        var purse = face.AddPanel("Stake", Theme.Panels.Glass).At(Anchor.Bottom, 16, 152, 200, 62).Object;
        purse.AddIcon(IconSet.Coin).At(Anchor.Left, -24, 0, 76, 76);
        _stake = purse.AddLabel("Amount", "", Theme.Texts.Number).Fill(50, 0, 14, 0);
        face.AddCustomButton("Play", "PLAY", Theme.Buttons.Play).At(Anchor.Bottom, 0, 28, 290, 100);
    }
}
