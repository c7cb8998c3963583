using Zendria.Client.MatchScene.Tests.Hud;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Tests.Visuals;

public sealed class KeeperDiveTests
{
    // Columns and rows in which the ball and the goalkeeper begin and end; the goal has the columns 3 to 5.
    [Theory]
    [InlineData(6, 0, 5, 4, 4, 1)]
    [InlineData(3, 3, 3, 4, 4, -1)]
    [InlineData(5, 1, 5, 4, 3, -1)] // He is still on his way to the wrong corner.
    [InlineData(5, 3, 5, 3, 4, 1)]
    public void Whoever_is_beaten_dives_after_the_ball_unless_he_ran_the_other_way(int x, int y, int aim, int keeperX, int keeperEnd, int way)
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var match = HudFixture.Match;
        ArrangedTurn.Scatter(match);
        var (shooter, keeper) = (match.GetPlayer(0, 2)!, match.GetPlayer(1, 4)!);
        (shooter.Position, match.BallPosition, match.PlayerWithBall) = (new FPoint(x, y), new FPoint(x, y), shooter);
        keeper.Position = new FPoint(keeperX, 0);
        Assert.True(shooter.EnqueueKickTo(aim, 0));
        if (keeperEnd != keeperX) Assert.True(keeper.EnqueueMoveTo(keeperEnd, 0));
        var turn = TurnProcessor.Process(match, null, false);
        Assert.Equal(way, KeeperSave.Find(HudFixture.Scene.playerWrangler.Get(keeper)!, turn)?.Way);
    }
}
