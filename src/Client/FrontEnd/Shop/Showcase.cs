using Zendria.Client.FrontEnd.Common;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>
/// A card that presents one thing: large before beams of light, with its name and a few words below. In a wide window they
/// stand beside it, above the button that buys it.
/// </summary>
internal sealed class Showcase
{
    public const float PictureSize = 440;

    /// <summary>Where a wide window's texts and button begin.</summary>
    public const float WideSide = 690;

    private const float Width = 624, Height = 580, Margin = 24, TextHeight = 218, MostScale = 1.2f, WideTextWidth = 540;

    public readonly RawImage Ground;

    /// <summary>The middle of the ground, which a wide window shows larger.</summary>
    public readonly SceneObject Stage;

    public readonly Label Name;
    public readonly Label Kind;
    public readonly Label Description;

    public Showcase(SceneObject root, BeamGround ground)
    {
        var card = root.AddPanel("Card", Theme.Panels.Card).Object;
        Ground = ground.AddTo(card, large: true);
        Stage = Ground.Object.AddGroup("Stage").GrowInWideWindow(Width / MostScale, (Height + Margin) / MostScale);
        var place = card.AddGroup("Texts");
        var texts = place.AddGroup("Inside").GrowInWideWindow(WideTextWidth, TextHeight);
        Name = texts.AddLabel("Name", "", Theme.Texts.CardTitle with { Size = 52, MostLines = 1 }).Row(0, 64, Margin, Margin);
        Kind = texts.AddLabel("Kind", "", Theme.Texts.Strong with { Size = 28, Color = Theme.Colors.Bark }).Row(66, 36, Margin, Margin);
        Description = texts.AddLabel("Description", "", Theme.Texts.Body with { Size = 27 }, TextAlign.Top).Row(114, 104, 40, 40);
        root.WhenTurned(isWide =>
        {
            card.Row(0, isWide ? StoreFraming.WideSize.Y : PlayerDetailsView.Height);
            if (isWide) Ground.At(Anchor.TopLeft, Margin, -Margin, Width, StoreFraming.WideSize.Y - 2 * Margin - 8);
            else Ground.Row(Margin, Height, Margin, Margin);
            if (isWide) place.Row(Margin, StoreFraming.WideSize.Y - BuyButtonView.Height - 2 * Margin, WideSide);
            else place.Row(Margin + Height + 20, TextHeight);
        });
    }
}
