/*
 * Checks MatrixMask, a grid of cells addressed from its upper left corner or from its centre, and
 * the paths it works out to each cell. CalculateSteps fills steps, which PathTo reads and Describe
 * turns into text relative to the centre, with negative y for the lower row numbers. The expected
 * paths fix the exact order of tiles, not just their number. Other tests cover lookups outside the
 * grid, resizing, and both written forms.
 */
namespace Zendria.Core.Tests.Model;

public class MatrixMaskTests
{
    private static readonly GameRules s_rules = new();

    [Theory]
    [InlineData("atk01", false, -3, -1, "-1,-1 -2,-1 -3,-1")]
    [InlineData("atk01", false, 1, -3, "1,-1 1,-2 1,-3")]
    [InlineData("def01", false, 2, 0, "1,0 2,0")]
    [InlineData("glk01", true, 4, -4, "1,-1 2,-2 3,-3 4,-4")]
    public void Built_in_masks_have_the_recorded_paths(string type, bool kick, int x, int y, string path)
    {
        var playerType = s_rules.GetPlayerType(type)!;
        var mask = kick ? playerType.GetKickMask(0)! : playerType.GetMovementMask(0)!;

        Assert.Equal(path, PathTo(mask, x, y));
    }

    /// <summary>
    /// Several shortest ways exist and the recorded one must be chosen: to 2,-3 both diagonal steps
    /// come first, but to 3,-2 the straight step lies between them. The centre itself has an empty
    /// path, not a missing one.
    /// </summary>
    [Theory]
    [InlineData(2, -3, "1,-1 2,-2 2,-3")]
    [InlineData(3, -2, "1,-1 2,-1 3,-2")]
    [InlineData(-3, -2, "-1,-1 -2,-2 -3,-2")]
    [InlineData(0, -2, "0,-1 0,-2")]
    [InlineData(0, 0, "")]
    public void Open_ground_is_crossed_in_the_recorded_order(int x, int y, string path)
    {
        var mask = new MatrixMask(7, 7, 1);

        Assert.True(mask.CalculateSteps());
        Assert.Equal(path, PathTo(mask, x, y));
    }

    [Fact]
    public void A_high_kick_flies_straight_over_closed_tiles()
    {
        Assert.Equal("1,-1 1,-2", PathTo(s_rules.PenaltyKickMask, 1, -2));
    }

    /// <summary>
    /// The corner lies three tiles from the centre and everything between is closed. A value of 1
    /// needs an open way and fails, while 2 goes over the closed tiles. CalculateSteps returns
    /// false if an open cell stays without a path.
    /// </summary>
    [Theory]
    [InlineData(1, 1, false)]
    [InlineData(1, 2, true)]
    [InlineData(0, 1, false)]
    public void Ground_paths_need_open_tiles_between_and_an_open_centre(int center, int corner, bool complete)
    {
        var mask = new MatrixMask(7, 7, 0);
        mask.SetMaskValueC(0, 0, center, false);
        mask.SetMaskValueUL(0, 0, corner, false);

        Assert.Equal(complete, mask.CalculateSteps());
        Assert.Equal(complete, mask.steps![0, 0] is not null);
    }

    [Theory]
    [InlineData(false, "1,-1 1,-2")]
    [InlineData(true, "0,-1 1,-2")]
    public void The_greedy_walk_can_start_from_either_end(bool reversed, string path)
    {
        var mask = new MatrixMask(5, 5, 0);

        // Index 3, 0 in a 5 x 5 mask is 1,-2 from the centre. The diagonal step comes first from
        // whichever end the walk starts, so starting at the target moves it to the end of the
        // path.
        Assert.Equal(path, Describe(mask, mask.greedyPath(reversed)[3][0]));
    }

    [Fact]
    public void Lookups_outside_give_the_fill_value_and_writes_outside_are_ignored()
    {
        var mask = new MatrixMask(3, 5, 7);
        // The last argument mirrors both coordinates through the centre, so the 4 lands at -1,2,
        // which is column 0, row 4 from the upper left.
        mask.SetMaskValueC(1, -2, 4, true);
        mask.SetMaskValueC(2, 0, 9, false);
        mask.SetMaskValueUL(-1, 0, 9, true);

        Assert.Equal(4, mask.GetMaskValueC(-1, 2, false));
        Assert.Equal(4, mask.GetMaskValueUL(0, 4, false));
        Assert.Equal(7, mask.GetMaskValueC(2, 0, false));
        Assert.Equal(7, mask.GetMaskValueUL(0, 5, false));
        // A single argument is the value of the cells, not a size.
        Assert.Equal(3, new MatrixMask(3).GetMaskValueC(0, 0, true));
    }

    [Fact]
    public void Resizing_keeps_the_centre()
    {
        var mask = new MatrixMask(5, 5, 0);
        mask.SetMaskValueC(1, -2, 2, false);

        Assert.Equal(2, mask.GetResized(9, 9).GetMaskValueC(1, -2, false));
        // A 3 x 3 mask reaches only one tile from its centre, so the cell at 1,-2 is dropped and
        // the lookup gives the fill value 0.
        Assert.Equal(0, mask.GetResized(3, 3).GetMaskValueC(1, -2, false));
    }

    [Fact]
    public void Forms_list_the_cells_row_by_row()
    {
        var mask = s_rules.PenaltyMoveMask;
        var bytes = mask.SerializeToBinary(new ByteBuffer());

        // The length 0D is 13: two bytes for itself, two for the sizes, and nine cells.
        Assert.Equal("0D000303000000010101000000", Convert.ToHexString(bytes.GetShrunken()));
        Assert.Equal(
            "[[0,0,0],[1,1,1],[0,0,0]]",
            new MatrixMask(mask.SerializeToJSON()).SerializeToJSON()["matrix"]!.ToString(Newtonsoft.Json.Formatting.None));
        // Column 2 of the middle row is 1. A reader that swapped rows and columns would find 0
        // here.
        Assert.Equal(1, new MatrixMask(bytes.Rewind()).GetMaskValueUL(2, 1, false));
    }

    [Fact]
    public void Masks_without_cells_or_with_far_too_many_are_refused()
    {
        var empty = new ByteBuffer();
        using (empty.StartBlockWriter())
        {
            empty.PutByteSpec(0);
            empty.PutByteSpec(3);
        }

        // The block writer has to be disposed before this, as it completes the block that the
        // reader is about to enter.
        empty.Rewind();
        var binary = Assert.Throws<DeserializationException>(() => new MatrixMask(empty));
        var json = Assert.Throws<DeserializationException>(() => new MatrixMask(new JObject { ["matrix"] = new JArray() }));

        Assert.Equal("Width (0) or height (3) is not >0", binary.Message);
        Assert.Equal("Height was 0", json.Message);
        // Even when it refuses the mask, the reader leaves the buffer at the end of the block.
        Assert.Equal(empty.Length, empty.Position);
        Assert.Throws<DeserializationException>(() => new MatrixMask(new JArray { new JArray(new int[255]) }));
    }

    /// <summary>
    /// The steps are indexed from the upper left, so the centre is added here, and Describe takes
    /// it off each point again.
    /// </summary>
    private static string PathTo(MatrixMask mask, int x, int y) =>
        Describe(mask, mask.steps![mask.CenterX + x, mask.CenterY + y]!);

    private static string Describe(MatrixMask mask, IEnumerable<FPoint> path) =>
        string.Join(' ', path.Select(point => $"{point.X - mask.CenterX},{point.Y - mask.CenterY}"));
}
