using Zendria.Client.FrontEnd.Common;
namespace Zendria.Client.FrontEnd.Shop;

/// <summary>
/// A card that presents one thing: large before beams of light, with its name and a few words below, or beside it in a wide window.
/// </summary>
internal sealed class Showcase
{
    public const float PictureSize = 440;

    private const float Width = 624, Height = 580, Margin = 24, TextHeight = 218;

    public readonly RawImage Ground;
    public readonly Label Name;
    public readonly Label Kind;
    public readonly Label Description;

    /// <summary>For one card among others.</summary>
    public static SceneObject AddPlace(SceneObject parent, string name) => parent.AddGroup(name).GrowInWideWindow(2 * Width + 3 * Margin, Height + 2 * Margin);

    public Showcase(SceneObject root, BeamGround ground)
    {
        var card = root.AddPanel("Card", Theme.Panels.Card).Object;
        Ground = ground.AddTo(card, large: true);
        var texts = card.AddGroup("Texts");
        Name = texts.AddLabel("Name", "", Theme.Texts.CardTitle with { Size = 52, MostLines = 1 }).Row(0, 64, Margin, Margin);
        Kind = texts.AddLabel("Kind", "", Theme.Texts.Strong with { Size = 28, Color = Theme.Colors.Bark }).Row(66, 36, Margin, Margin);
        Description = texts.AddLabel("Description", "", Theme.Texts.Body with { Size = 27 }, TextAlign.Top).Row(114, 104, 40, 40);
        root.WhenTurned(isWide =>
        {
            card.Row(0, isWide ? Height + 2 * Margin : PlayerDetailsView.Height);
            if (isWide) Ground.At(Anchor.TopLeft, Margin, -Margin, Width, Height);
            else Ground.Row(Margin, Height, Margin, Margin);
            texts.Row(isWide ? Margin + (Height - TextHeight) / 2 : Margin + Height + 20, TextHeight, isWide ? Margin + Width : 0);
        });
    }
}
