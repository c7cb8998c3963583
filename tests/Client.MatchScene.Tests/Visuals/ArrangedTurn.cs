using Zendria.Client.MatchScene.Tests.Hud;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Tests.Visuals;

/// <summary>
/// Turns of a few players, each written as his tile, and where he runs (>) or kicks (*) to, column and row. An exclamation mark
/// is his power-up.
/// </summary>
internal static class ArrangedTurn
{
    /// <summary>The first one has the ball, the third is his mate.</summary>
    public static TurnResult Play(string owner, string rival, string? mate, string? second = null)
    {
        var match = HudFixture.Match;
        Scatter(match);
        match.HomePts = match.AwayPts = match.Rules.PowerupPtsMax;
        match.BallPosition = Tile(owner);
        match.PlayerWithBall = Defender(0);
        Place(Defender(0), owner);
        Place(Defender(1), rival);
        if (mate != null) Place(match.GetPlayer(0, 2)!, mate);
        if (second != null) Place(match.GetPlayer(1, 2)!, second);
        return TurnProcessor.Process(match, null, false);
    }

    /// <summary>Everybody to the side lines, without orders.</summary>
    public static void Scatter(MatchSnapshot match)
    {
        for (var i = 0; i < match.Rules.PlayerCount; i++)
            for (var side = 0; side < 2; side++) match.GetPlayer(side, i)!.Position = new FPoint(8 * side, i);
        match.ResetQueues();
    }

    /// <summary>He can make an iron tackle.</summary>
    public static PlayerInstance Defender(int side) =>
        Enumerable.Range(0, HudFixture.Match.Rules.PlayerCount).Select(i => HudFixture.Match.GetPlayer(side, i)!).First(static player => player.BasePlayer.Type.Powerup.BallImmunity);

    public static FPoint Tile(string plan) => new(plan[0] - '0', plan[1] - '0');

    public static void Place(PlayerInstance player, string plan)
    {
        player.Position = Tile(plan);
        if (plan.EndsWith('!')) player.ActivatePowerup();
        for (var order = 2; order + 2 < plan.Length; order += 3)
        {
            var target = Tile(plan[(order + 1)..]);
            Assert.True(plan[order] == '>' ? player.EnqueueMoveTo(target.X, target.Y) : player.EnqueueKickTo(target.X, target.Y));
        }
    }
}
