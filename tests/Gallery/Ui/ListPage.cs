/*
 * Fills a scroll view with a thousand league rows, all of them built at once. Build sizes the
 * content for the full list, and AddRow derives a row's place, club and figures from its index
 * alone. The same index therefore gives the same row in every run.
 */
using Zendria.Engine.Graphics.Flat;
using Zendria.Gallery.Kits;

namespace Zendria.Gallery.Ui;

/// <summary>A thousand rows.</summary>
internal sealed class ListPage : IGalleryScene
{
    private const int Rows = 1000;
    private const float RowHeight = 104;

    private static readonly string[] s_places = ["Rovers", "United", "Royals", "Alpine", "Town", "Wanderers", "Harbour", "Meadow"];
    private static readonly string[] s_kinds = ["Foxes", "Owls", "Otters", "Badgers", "Hawks"];

    public string Name => "Ui/List";

    public void Build(Scene scene)
    {
        var card = Page.Build(scene, "League").AddPanel("Card", Theme.Panels.Card).Object;
        // The last row ends at 14 + 999 * 104 + 94 = 104004. The extra 18 makes the content 104018
        // high, so 14 stay free below as above.
        var list = card.AddScrollView("Teams", Rows * RowHeight + 18, Theme.Panels.Well).Fill(20, 30, 20, 22);
        for (var i = 0; i < Rows; i++) AddRow(list.Content.Object, i);
    }

    private static void AddRow(SceneObject content, int index)
    {
        var row = content.AddPanel($"Row {index}", index == 2 ? Theme.Panels.RowChosen : Theme.Panels.Row).Row(14 + index * RowHeight, RowHeight - 10, 0, 22).Object;
        // 8 and 5 share no factor, so 40 different names come up before row 40 repeats row 0.
        var club = $"{s_places[index % 8]} {s_kinds[index % 5]}";
        row.AddLabel("Place", $"{index + 1}", Theme.Texts.CardNumber).At(Anchor.Left, 10, 2, 74, 60);
        row.AddClubCrest(club).At(Anchor.Left, 86, 2, 74, 74);
        row.AddLabel("Name", club, Theme.Texts.Strong, TextAlign.Left).At(Anchor.Left, 168, 16, 270, 40);
        if (index == 0) row.AddIcon(IconSet.Crown).Centered(Anchor.Left, 72, 28, 40, 40).Object.Rect.LocalAngles = new(0, 0, 18);
        // Played runs from 10 to 16 and won from 0 to 8, so no club wins more than it played.
        row.AddLabel("Record", $"Played {index % 7 + 10}, won {index % 9}", Theme.Texts.Hint, TextAlign.Left).At(Anchor.Left, 168, -18, 270, 32);
        row.AddLabel("Points", $"{3000 - index * 2}", Theme.Texts.CardNumber).At(Anchor.Right, -16, 2, 110, 60);
    }
}
