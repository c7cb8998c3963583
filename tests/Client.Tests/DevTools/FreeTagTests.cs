/*
 * Checks that the tag of a copy gets the next number not yet taken.
 */
using Zendria.Client.DevTools;

namespace Zendria.Client.Tests.DevTools;

public sealed class FreeTagTests
{
    /// <summary>
    /// As atk01 and atk02 are taken, atk03 follows; keeper has no number and gets a plain 1.
    /// </summary>
    [Theory]
    [InlineData("atk01", "00", "atk03")]
    [InlineData("keeper", "00", "keeper1")]
    [InlineData("blitz01", "0", "blitz2")]
    [InlineData("blitz9", "0", "blitz10")]
    public void A_copy_gets_the_next_free_number(string tag, string format, string expected) =>
        Assert.Equal(expected, FreeTag.After(tag, format, new HashSet<string>(["atk01", "atk02", "keeper", "blitz01", "blitz9"]).Contains));
}
