/*
 * Pins down which command line word StartOptions.FindUnknown names: null if each option has its
 * value, otherwise the first word that does not fit.
 */
namespace Zendria.Client.Boot.Tests;

public sealed class StartOptionsTests
{
    /// <summary>
    /// A --profile with nothing behind it is itself returned.
    /// </summary>
    [Theory]
    [InlineData("", null)]
    [InlineData("--server 192.168.1.5 --profile anna --picture first.png", null)]
    [InlineData("--server=192.168.1.5", "--server=192.168.1.5")]
    [InlineData("--profile anna maria", "maria")]
    [InlineData("--help", "--help")]
    [InlineData("--profile", "--profile")]
    public void Whatever_the_game_does_not_know_is_named(string arguments, string? unknown) =>
        Assert.Equal(unknown, StartOptions.FindUnknown(arguments.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
}
