/*
 * Tests the view that shows a grid of numbers as tiles. ResizeTo and SetTile change the numbers,
 * which GetTile reads back, while the cells and their pictures follow over the next frames.
 * Numbers beyond the tile set are cut to its ends, and places outside the grid count as empty.
 */
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.Tests.Ui.Controls;

public sealed class TileMatrixTests
{
    private static readonly Sprite[] s_tiles = [.. Enumerable.Range(0, 5).Select(static _ => new Sprite(PixelTexture.Filled(1, 1, Color.White)))];

    [Fact]
    public void Cells_stand_around_the_middle_and_show_their_tile_a_frame_later()
    {
        using var stage = new Stage();
        var view = stage.Root.AddGroup("View").AddComponent<TileMatrixView>(static made => made.tileSet = s_tiles);
        view.ResizeTo(7, 7);
        // With five tiles 9 becomes 4, the last one, and -7 becomes -1, which is empty. Column 7
        // does not exist in a grid of 7, so that call changes nothing.
        view.SetTile(2, 3, 9);
        view.SetTile(3, 3, -7);
        view.SetTile(7, 0, 1);
        stage.Host.Step();
        var cells = view.Object.Children;
        Assert.Equal((49, "Tile_0_0", "Tile_6_6"), (cells.Count, cells[0].Name, cells[^1].Name));
        // Cells are 50 apart and the fourth is the middle one, so the first stands 3 * 50 to the
        // left and above.
        Assert.Equal(new Vector3(-150, 150, 0), cells[0].Transform.LocalPosition);
        Assert.Equal(new Vector3(150, -150, 0), cells[^1].Transform.LocalPosition);
        Assert.Equal([4, -1, -1, -1], new[] { (2, 3), (3, 3), (-1, 0), (0, 7) }.Select(at => view.GetTile(at.Item1, at.Item2)));

        stage.Host.Step();
        // Cells run row by row, so column 2 in row 3 is cell 23.
        Assert.Equal((s_tiles[4], 1f), Look(2 + 3 * 7));
        Assert.Equal((null, 0f), Look(0));
        // A width of zero is no grid, and the old 49 cells stay.
        view.ResizeTo(0, 3);
        stage.Host.Step();
        Assert.Equal(49, view.Object.Children.Count);

        (Sprite?, float?) Look(int cell) => cells[cell].GetComponent<Image>() is var image ? (image?.Sprite, image?.Color.A) : default;
    }
}
