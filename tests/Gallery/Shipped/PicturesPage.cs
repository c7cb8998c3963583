/*
 * Lists shipped PNG files as captioned tiles in a scroll view, six to a row. Paths are sorted by
 * ordinal comparison, so the tiles keep their order on every machine.
 */
using Zendria.Core.Foundation.Machine;
using Zendria.Gallery.Ui;

namespace Zendria.Gallery.Shipped;

/// <summary>Every shipped picture but the parts of kits and crests, which have pages of their own.</summary>
internal sealed class PicturesPage : IGalleryScene
{
    private const int Columns = 6;
    private const float Cell = 110;

    public string Name => "Shipped/Pictures";

    public void Build(Scene scene)
    {
        var assets = AssetFolder.Find();
        var files = new[] { "DataFiles", "Pictures" }
            .SelectMany(folder => Directory.GetFiles(Path.Combine(assets, folder), "*.png", SearchOption.AllDirectories))
            .Where(file => !file.Contains("customization", StringComparison.Ordinal))
            .Order(StringComparer.Ordinal).ToArray();
        // Rounds up, so that a last row that isn't full still counts: 13 files give 18 / 6 = 3
        // rows. The scroll view's height depends on it.
        var rows = (files.Length + Columns - 1) / Columns;
        var list = Page.Build(scene, "Pictures").AddScrollView("Pictures", rows * Cell).Fill();
        foreach (var (i, file) in files.Index())
        {
            var name = Path.GetFileNameWithoutExtension(file);
            // Rows go down from the top, hence the negative y: tile 7 is in column 1 of row 1, at
            // 112, -110.
            var tile = list.Content.Object.AddPanel(name, Theme.Panels.Tile)
                .At(Anchor.TopLeft, i % Columns * (Cell + 2), -(i / Columns) * Cell, Cell - 6, Cell - 8);
            tile.Object.AddImage("Picture", new Sprite(new FileTexture(file))).Fill(10, 24, 10, 4);
            tile.Object.AddLabel("Name", name, Theme.Texts.Caption with { Size = 15 }).At(Anchor.Bottom, 0, 2, Cell - 10, 20).SmallestSize = 8;
        }
    }
}
