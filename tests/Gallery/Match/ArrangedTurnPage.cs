using Zendria.Client.MatchNetwork;
using Zendria.Core.Simulation.Results;
using Zendria.Gallery.Turns;

namespace Zendria.Gallery.Match;

/// <summary>One turn that bots hardly ever play.</summary>
internal abstract class ArrangedTurnPage(string name) : PlayedTurnsPage(name, 1, 1, static _ => true)
{
    private protected sealed override TurnResult Prepare(SampleMatch sample)
    {
        var match = sample.Match;
        match.ResetQueues();
        (match.HomePts, match.AwayPts) = (match.Rules.PowerupPtsMax, match.Rules.PowerupPtsMax);
        Arrange(match);
        return TurnProcessor.Process(match, null, false);
    }

    /// <summary>Moves some players, and tells them what to do.</summary>
    private protected abstract void Arrange(MatchSnapshot match);

    private protected static PlayerInstance Place(MatchSnapshot match, int side, int player, int x, int y)
    {
        var placed = match.GetPlayer(side, player)!;
        placed.Position = new FPoint(x, y);
        return placed;
    }

    private protected static void GiveBall(MatchSnapshot match, PlayerInstance owner) =>
        (match.BallPosition, match.PlayerWithBall) = (owner.Position, owner);
}

/// <summary>A goalkeeper keeps the ball until somebody takes it from him in his goal.</summary>
internal sealed class RobbedKeeperPage() : ArrangedTurnPage("Robbed goalkeeper, played")
{
    private protected override void Arrange(MatchSnapshot match)
    {
        GiveBall(match, Place(match, 0, 4, 4, 15));
        Place(match, 1, 3, 5, 15).EnqueueMoveTo(4, 15);
    }
}

/// <summary>A shot from beside the goal, past the goalkeeper who stays in its middle.</summary>
internal sealed class NearPostPage() : ArrangedTurnPage("Near post, played")
{
    private protected override void Arrange(MatchSnapshot match)
    {
        Place(match, 1, 4, 4, 0);
        var shooter = Place(match, 0, 2, 6, 0);
        GiveBall(match, shooter);
        shooter.EnqueueKickTo(5, 0);
    }
}

/// <summary>An iron tackle crosses the ball without meeting it, and the goalkeeper has to mend that.</summary>
internal sealed class IronTackleInVainPage() : ArrangedTurnPage("Iron tackle in vain, played")
{
    private protected override void Arrange(MatchSnapshot match)
    {
        var runner = Place(match, 1, 0, 4, 12);
        GiveBall(match, runner);
        runner.EnqueueMoveTo(4, 15);
        var defender = Place(match, 0, 3, 4, 13);
        defender.EnqueueMoveTo(4, 11);
        defender.ActivatePowerup();
    }
}

/// <summary>Somebody runs to where a high ball is kicked, and is flown over.</summary>
internal sealed class FlownOverPage() : ArrangedTurnPage("Flown over, played")
{
    private protected override void Arrange(MatchSnapshot match)
    {
        var kicker = Place(match, 1, 3, 4, 5);
        GiveBall(match, kicker);
        Place(match, 1, 0, 4, 10);
        kicker.EnqueueKickTo(4, 10);
        Place(match, 0, 0, 5, 7).EnqueueMoveTo(4, 6);
    }
}

/// <summary>Somebody kicks the ball on before his feet, where an opponent stands.</summary>
internal sealed class OwnKickLostPage() : ArrangedTurnPage("Own kick lost, played")
{
    private protected override void Arrange(MatchSnapshot match)
    {
        var kicker = Place(match, 1, 0, 4, 8);
        GiveBall(match, kicker);
        kicker.EnqueueKickTo(4, 10);
        kicker.EnqueueMoveTo(4, 10);
        Place(match, 0, 3, 4, 10);
    }
}

/// <summary>Somebody waits for a penalty where no defender is.</summary>
internal sealed class WastedPowerupPage() : ArrangedTurnPage("Wasted power-up, played")
{
    private protected override void Arrange(MatchSnapshot match)
    {
        GiveBall(match, Place(match, 0, 2, 6, 6));
        foreach (var copy in GameBootstrapper.MatchCopies.Append(match))
            copy.GetPlayer(0, 1)!.BasePlayer.Type = copy.Rules.GetPlayerType("atk2-0-0");
        var hunter = Place(match, 0, 1, 3, 4);
        hunter.ActivatePowerup();
        hunter.EnqueueMoveTo(3, 1);
    }
}
