/*
 * Fixes the results of the Util helpers for times, flags, numbers and enumerations, mostly at the
 * edges of their ranges. The tests are independent and share no state.
 */
namespace Zendria.Core.Tests.Foundation;

public sealed class UtilTests
{
    /// <summary>
    /// Failure is reported as -1, not by an exception: 60 and 0:75 have seconds above 59, and
    /// 1:2:3:4 has too many parts.
    /// </summary>
    [Theory]
    [InlineData("1:00:00", 3600)]
    [InlineData("99:59:59", 359999)]
    [InlineData("2:05", 125)]
    [InlineData("60", -1)]
    [InlineData("0:75", -1)]
    [InlineData("1:2:3:4", -1)]
    [InlineData("", -1)]
    public void Reads_time_texts(string text, int seconds) => Assert.Equal(seconds, Util.HMStoSeconds(text));

    /// <summary>
    /// Hours do not roll over into days: 100000 is 27 hours, 46 minutes and 40 seconds.
    /// </summary>
    [Theory]
    [InlineData(-5, "-5")]
    [InlineData(59, "59")]
    [InlineData(125, "2:05")]
    [InlineData(100000, "27:46:40")]
    public void Writes_time_texts(int seconds, string text) => Assert.Equal(text, Util.SecondsToHMS(seconds));

    [Fact]
    public void Reads_dates_and_makes_build_numbers()
    {
        var time = new DateTime(2018, 5, 3, 14, 7, 56);
        Assert.Equal(time, Util.DateFromUTCString("2018-05-03T14:07:56"));
        Assert.Equal(DateTime.MinValue, Util.DateFromUTCString("2018-05-03T14:07:56Z"));
        // Two digits each for year, month, day, hour and minute; the seconds are dropped.
        Assert.Equal(1805031407, Util.BuildNumberFromTime(time));
    }

    [Fact]
    public void Packs_up_to_fifteen_flags()
    {
        Assert.Equal(32767, Util.PackShort([.. Enumerable.Repeat(true, 15)], 15));
        // 5 is binary 101, and the lowest bit is the first flag.
        Assert.Equal([true, false, true], Util.UnpackShort(null, 3, 5));
        Assert.Equal("Can't pack more than 15 bools in a signed short.",
            Assert.Throws<ArgumentException>(() => Util.PackShort(new bool[16], 16)).Message);
        Assert.Throws<IndexOutOfRangeException>(() => Util.PackShort(new bool[2], 3));
    }

    [Fact]
    public void Mixes_and_wraps_numbers()
    {
        Assert.Equal([824515495u, 1722258072u, 539527247u], [Util.hash(1), Util.hash(2), Util.hash(uint.MaxValue)]);
        // The result takes the divisor's sign, whereas -7 % 3 is -1 in C#.
        Assert.Equal([2, 1], [Util.mod(-7, 3), Util.mod(7, 3)]);
        // The range includes -180 but not 180.
        Assert.Equal([-180f, 170f, -170f, -180f], [Util.WrapAngle(540), Util.WrapAngle(-190), Util.WrapAngle(190), Util.WrapAngle(180)]);
    }

    [Fact]
    public void Enumerations_are_matched_by_name()
    {
        // The numbers differ, as Red is 0 in Paint and 12 in ConsoleColor, so only the name can
        // match.
        Assert.Equal(ConsoleColor.Red, Util.ReinterpretEnum<ConsoleColor>(Paint.Red));
        Assert.Equal(ConsoleColor.Blue, Util.ReinterpretEnum(Paint.Mauve, ConsoleColor.Blue));
        Assert.Throws<ArgumentException>(() => Util.ReinterpretEnum<ConsoleColor>(Paint.Mauve));
    }

    private enum Paint
    {
        Red,
        Mauve,
    }
}
