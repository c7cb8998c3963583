/*
 * Shows the text styles on sample lines, then a card that tests labels in tight and in shared
 * spaces. Build places the lines from top to bottom by hand. AddFits puts names of growing length
 * into equal boxes, and AddAligns shows the alignments together in one area.
 */
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Gallery.Ui;

internal sealed class TextsPage : IGalleryScene
{
    public string Name => "Ui/Texts";

    public void Build(Scene scene)
    {
        var body = Page.Build(scene, "Texts");
        body.AddLabel("Heading", "Kick-off at noon", Theme.Texts.Heading).Row(0, 60);
        body.AddLabel("Score", "2 – 1", Theme.Texts.Title).Row(64, 90);
        // The letters carry marks from several alphabets, so a glyph the font lacks shows up here.
        body.AddLabel("Caption", "Žalgiris · Śląsk · Øster · Ñublense", Theme.Texts.Caption).Row(160, 40);

        var card = body.AddPanel("Card", Theme.Panels.Card).Row(220, 860).Object;
        card.AddLabel("Title", "Match report", Theme.Texts.CardTitle, TextAlign.Left).Row(24, 50, 32, 32);
        // The tags are part of the sample: the picture shows what a label does with markup in its
        // text.
        const string report = "The visitors held the ball for most of the first half, but a quick pass along the line " +
            "and one brave shot were enough. <b>No markup here</b>, whoever wrote it.";
        card.AddLabel("Body", report, Theme.Texts.Body, TextAlign.TopLeft).Row(84, 110, 32, 32);
        card.AddLabel("Hint", "Four minutes ago", Theme.Texts.Hint, TextAlign.Left).Row(196, 36, 32, 32);
        AddFits(card);
        AddAligns(card);
    }

    private static void AddFits(SceneObject card)
    {
        string[] names = ["Foxes", "Harbour Wanderers", "Upper Valley Football and Athletic Association of 1896"];
        for (var i = 0; i < names.Length; i++)
        {
            // Steps of 208 for boxes 196 wide leave 12 between them. The insets leave 172 by 68
            // for the name, whatever its length.
            var box = card.AddPanel("Box", Theme.Panels.Ribbon).At(Anchor.TopLeft, 28 + i * 208, -256, 196, 84).Object;
            box.AddLabel("Name", names[i], Theme.Texts.Button).Fill(12, 10, 12, 6);
        }
    }

    private static void AddAligns(SceneObject card)
    {
        var well = card.AddPanel("Well", Theme.Panels.Well).Row(366, 440, 28, 28).Object;
        // The labels all fill the same area, and the alignment alone keeps them apart. A value
        // added to TextAlign appears here by itself.
        foreach (var align in Enum.GetValues<TextAlign>())
            well.AddLabel("Align", $"{align}", Theme.Texts.Strong, align).Fill(24, 20, 24, 20);
    }
}
