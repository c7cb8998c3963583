/*
 * Lays out the icons of IconSet.All in a grid, large and small in the same tile, with the name
 * beside the small one. A new icon in that list gets its tile without a change here.
 */
namespace Zendria.Gallery.Ui;

internal sealed class IconsPage : IGalleryScene
{
    private const int Columns = 5;

    public string Name => "Ui/Icons";

    public void Build(Scene scene)
    {
        var body = Page.Build(scene, "Icons");
        for (var i = 0; i < IconSet.All.Count; i++)
        {
            var icon = IconSet.All[i];
            // Whole-number division gives the row and the remainder the column: icon 7 goes to
            // column 2, row 1, at 270 and -161.
            var cell = body.AddPanel(icon.Name, Theme.Panels.Tile).At(Anchor.TopLeft, i % Columns * 135, -(i / Columns) * 161, 127, 151);
            cell.Object.AddIcon(icon).At(Anchor.Top, 0, -8, 92, 92);
            cell.Object.AddIcon(icon).At(Anchor.BottomLeft, 8, 8, 34, 34);
            cell.Object.AddLabel("Name", icon.Name, Theme.Texts.Caption).At(Anchor.BottomRight, -6, 8, 78, 34).SmallestSize = 12;
        }
    }
}
