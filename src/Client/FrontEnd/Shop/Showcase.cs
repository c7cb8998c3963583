namespace Zendria.Client.FrontEnd.Shop;

/// <summary>A card that presents one thing: large before beams of light, with its name and a few words below.</summary>
internal sealed class Showcase
{
    public const float PictureSize = 440;

    private const float Height = 580, Margin = 24;

    public readonly RawImage Ground;
    public readonly Label Name;
    public readonly Label Kind;
    public readonly Label Description;

    public Showcase(SceneObject root, BeamGround ground)
    {
        var card = root.AddPanel("Card", Theme.Panels.Card).Row(0, PlayerDetailsView.Height).Object;
        Ground = ground.AddTo(card, large: true).Row(Margin, Height, Margin, Margin);
        Name = card.AddLabel("Name", "", Theme.Texts.CardTitle with { Size = 52, MostLines = 1 }).Row(Margin + Height + 20, 64, Margin, Margin);
        Kind = card.AddLabel("Kind", "", Theme.Texts.Strong with { Size = 28, Color = Theme.Colors.Bark }).Row(Margin + Height + 86, 36, Margin, Margin);
        Description = card.AddLabel("Description", "", Theme.Texts.Body with { Size = 27 }, TextAlign.Top).Row(Margin + Height + 134, 104, 40, 40);
    }
}
