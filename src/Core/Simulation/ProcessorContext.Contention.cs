using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation;

internal sealed partial class ProcessorContext
{
    private const int Never = -10000;

    /// <summary>Who gets the ball. Ties go to the earlier player; the holder keeps it unless somebody scores for it.</summary>
    private PlayerInstance? FindBestContender(IReadOnlyList<PlayerInstance> contenders, int s)
    {
        var best = -1;
        PlayerInstance? chosen = null;
        foreach (var player in contenders)
        {
            var priority = CalculateBallPriority(ActorOf(player), s);
            if (priority > best)
                (best, chosen) = (priority, player);
        }
        return best < 1 && _ballLine[s].Owner is { } owner ? owner : chosen;
    }

    private int CalculateBallPriority(Actor actor, int s)
    {
        var ball = _ballLine[s];
        var player = actor.Player;
        var priority = 0;
        if (player.MatchTeamID != _lastBallPossesion?.MatchTeamID && IsInMotion(actor, ball, s))
            priority += 100;
        if (actor.Powerup.BallImmunity)
            priority += 200;
        if (player is { IsGoalkeeper: true, IsInOwnGoalArea: true } && player != _ballLine.First.Owner)
            priority += 1000;

        // A team-mate never takes the ball from its holder.
        if (ball.Owner is { } owner && owner.MatchTeamID == player.MatchTeamID && owner != player)
            priority += Never;
        if (ball is { HighFly: true, SkipKick: false })
            priority += JudgeLob(actor, s);

        if (player == _lastKicker && s >= 1 && player != ball.Owner)
            return 0;
        return priority < 1 ? priority : priority + _rules.PlayerCount - player.MatchPlayerID;
    }

    private bool IsInMotion(Actor actor, BallTimeSlice ball, int s) =>
        ball.Kicked || ball.Prev.Kicked
        || actor.Line.MovesAt(s)
        || (ball.Owner is { } owner && ActorOf(owner).Line.MovesAt(s));

    // A lob can be taken only in its first step, by an opponent of the kicker who stands still.
    private int JudgeLob(Actor actor, int s)
    {
        if (s > _lastKickTime + 1)
            return Never;
        var slice = actor.Line[s];
        return (actor.Side == _lastKicker?.MatchTeamID ? Never : 0) + (slice.Movement || slice.Prev.Movement ? Never : 0);
    }
}
