/*
 * Tests the two small value types that the other model tests lean on: FPoint, a tile on the pitch,
 * and MatchCode, which names a player by side and index.
 */
namespace Zendria.Core.Tests.Model;

public sealed class PointAndCodeTests
{
    [Fact]
    public void Points_print_compare_and_know_their_neighbours()
    {
        Assert.Equal("[3, 7]", new FPoint(3, 7).ToString());
        Assert.Equal(58, new FPoint(3, 7).GetHashCode());
        var point = new FPoint(4, 4);
        // A diagonal neighbour and the tile itself both count as adjacent; two columns away
        // doesn't.
        Assert.Equal([true, true, false], [point.AdjacentTo(5, 5), point.AdjacentTo(point), point.AdjacentTo(6, 4)]);
    }

    /// <summary>
    /// The text counts from 1 and the index from 0. The byte adds 128 for the away side, so A11 is
    /// 128 + 10 = 138.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "H1", 0)]
    [InlineData(1, 10, "A11", 138)]
    [InlineData(0, 9, "H10", 9)]
    [InlineData(-1, -1, "--", 255)]
    public void Codes_survive_both_forms(int side, int index, string text, byte number)
    {
        var code = new MatchCode(side, index);
        Assert.Equal(text, code.ToString());
        Assert.True(code.Equals((object)text));
        Assert.Equal(code, MatchCode.FromString(text));
        Assert.Equal(number, code.ToByte());
        var read = new MatchCode();
        read.ReadByte(number);
        Assert.Equal(code, read);
    }

    [Fact]
    public void Bad_codes_are_refused()
    {
        Assert.Equal("Match code must start with 'H' or 'A'", Assert.Throws<ArgumentException>(() => MatchCode.FromString("X1")).Message);
        Assert.Throws<FormatException>(() => MatchCode.FromString("H"));
        // FromByte splits 255 into side 1 and index 127, whereas ReadByte above turns it into the
        // empty code.
        Assert.Equal(new MatchCode(1, 127), MatchCode.FromByte(255));
    }
}
