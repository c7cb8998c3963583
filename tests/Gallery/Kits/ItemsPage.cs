/*
 * Lays out the items of six customization types as tiles in a scrolling grid, six to a row. Build
 * collects them from the CustomizationManager, sizes the list to fit, and lets Util fill in each
 * tile's picture. All tiles share two materials in the same pair of colours.
 */
using Zendria.Client.Customization;
using Zendria.Client.Foundation;
using Zendria.Core.Customization;
using Zendria.Core.Foundation;
using Zendria.Gallery.Ui;

namespace Zendria.Gallery.Kits;

/// <summary>Every item as lists show it.</summary>
internal sealed class ItemsPage : IGalleryScene
{
    private const int Columns = 6;
    private const float Cell = 106;

    private static readonly string[] s_types =
        ["jersey-shirts", "jersey-shorts", "jersey-socks", "jersey-cleats", "team-crest-backgrounds", "team-crests"];

    public string Name => "Kits/Items";

    public void Build(Scene scene)
    {
        // Called for its effect, not its result, and before the manager is read. Without a manager
        // the list stays empty.
        _ = RandomTeam.Create();
        var items = s_types.SelectMany(type => CustomizationManager.Instance?.getNodesForType(type) ?? []).ToList();
        // Rounds up, so a last row that isn't full still counts: 13 items need 3 rows, and none
        // need 0.
        var rows = (items.Count + Columns - 1) / Columns;
        var list = Page.Build(scene, "Items").AddScrollView("Items", rows * Cell).Fill();
        var (first, second) = (Color.Hex(0x2347C5), Color.Hex(0xFFD93B));
        var (flat, garment) = (PreviewMaterials.Remapped.In(first, second), PreviewMaterials.PolyRemapped.In(first, second));
        foreach (var (i, item) in items.Index())
        {
            // Item 7 lands in column 1 of row 1, at x 108 and y -106; y is negative because it
            // runs down from the top.
            var tile = list.Content!.Object.AddPanel(item.Tag, Theme.Panels.Row)
                .At(Anchor.TopLeft, i % Columns * (Cell + 2), -(i / Columns) * Cell, Cell - 6, Cell - 8);
            // Starts without a picture, which the next line supplies. Garments get a larger share
            // of the tile than crests.
            var image = tile.Object.AddImage("Picture", null).Share(item.SwitchableType.StartsWith("jersey", StringComparison.Ordinal) ? 0.94f : 0.86f);
            Util.SetCustomizationPreview(item.SwitchableType, item.Tag, false, image, flat, garment, IconSet.Info.Sprite);
        }
    }
}
