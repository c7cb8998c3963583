/*
 * Checks that a data folder admits one running game: while the first claim is held, another
 * TryBegin returns false, and once claim and game are disposed the folder can be claimed again.
 */
namespace Zendria.Client.Tests;

public sealed class OnlyGameTests
{
    [Fact]
    public void A_second_start_gives_way_to_the_running_game_until_that_has_ended()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        using (var game = new CleanGame())
        {
            Assert.True(OnlyGame.TryBegin(folder, out var own));
            using (own)
            {
                OnlyGame.ListenFor(game.App, folder, static () => { });
                Assert.False(OnlyGame.TryBegin(folder, out _));
            }
        }
        Assert.True(OnlyGame.TryBegin(folder, out var next));
        next?.Dispose();
        Directory.Delete(folder, true);
    }
}
