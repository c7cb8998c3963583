/*
 * Settles who has the ball at a step and reports how he got it. DecidePossession picks the holder,
 * and ChangeHands turns a new one into events and statistics. Relay only writes a kick into the
 * holder's slice; Kick has to read that slice afterwards to start the flight. _lastBallPossesion,
 * set here, also steers later contests and the search for goals.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation;

internal sealed partial class ProcessorContext
{
    /// <summary>Kicks that reach further than this, squared, are long passes.</summary>
    private const int ShortPassDistance = 8;

    private void DecidePossession(BallTimeSlice ball, int a)
    {
        // At step 0 the match's own holder keeps the ball without a contest. If nobody is found,
        // the ball stays as it is.
        var holder = (a == 0 ? _match.PlayerWithBall : null) ?? FindBestContender(ball.PlayersMet, a);
        if (holder == null)
            return;
        var actor = ActorOf(holder);
        // Relay writes into this step's slice. Beyond the end of the list the indexer returns a
        // shared spare, and the kick would be lost.
        actor.Line.ExtendTo(a);
        if (holder != ball.Owner)
            ChangeHands(ball, a, holder);

        ball.Owner = holder;
        // This has to come after ChangeHands, which still needs HighFly to tell a caught lob from
        // a low ball.
        ball.Kicked = ball.HighFly = false;
        ball.Possesion = true;
        if (actor.Powerup.RelayBall && holder is { IsKicking: true, KickQueueLength: > 0 })
            Relay(actor, a);
    }

    private void ChangeHands(BallTimeSlice ball, int a, PlayerInstance holder)
    {
        _lastBallPossesion = holder;
        if (ball.Owner is { } loser)
            LoseBall(loser, a);

        var tile = ActorOf(holder).Line.PositionAt(a);
        var previous = _ballLine.PreviousOwner(a);
        // No previous owner counts as a turnover too. A kicker who gets his own ball back has made
        // no pass.
        if (previous?.MatchTeamID != holder.MatchTeamID)
            PutEvent(a, DescribeTurnover(ball, holder, tile, previous));
        else if (holder != _lastKicker)
            ReceivePass(ball, a, holder, tile);
    }

    private void LoseBall(PlayerInstance loser, int a)
    {
        var line = ActorOf(loser).Line;
        line.ExtendTo(a);
        PutEvent(a, GameplayEvent.LoseBall(loser, line[a].Position));
        // Being stopped with the ball inside the opponents' goal area counts as a shot on target.
        if (_rules.IsPositionInGoalArea(line[a].Position, 1 - loser.MatchTeamID))
            _stats[loser.MatchTeamID].ShotsOnTarget++;
    }

    private void ReceivePass(BallTimeSlice ball, int a, PlayerInstance receiver, FPoint tile)
    {
        // Measured from kick to catch: 2 tiles across and 2 along give 8, still short; 3 straight
        // give 9, a long pass.
        var (dx, dy) = (ball.Position.X - _kickStart.X, ball.Position.Y - _kickStart.Y);
        PutEvent(a, dx * dx + dy * dy <= ShortPassDistance
            ? GameplayEvent.ShortPass(receiver, tile)
            : GameplayEvent.LongPass(receiver, tile));
        _stats[receiver.MatchTeamID].Passes++;
    }

    private static GameplayEvent DescribeTurnover(BallTimeSlice ball, PlayerInstance winner, FPoint tile, PlayerInstance? previous)
    {
        var saves = winner is { IsGoalkeeper: true, IsInOwnPenaltyArea: true };
        var contested = previous != null && ball.PlayersMet.Any(player => player.MatchTeamID == previous.MatchTeamID);
        // The order decides: a keeper who takes a resting ball unchallenged picks it up, and one
        // who wins it from an opponent in his penalty area saves rather than steals.
        if (!contested && ball.Position == ball.Prev.Position)
            return GameplayEvent.PickUp(winner, tile);
        if (saves)
            return GameplayEvent.Save(winner, tile);
        if (contested)
            return GameplayEvent.Steal(winner, tile);
        return ball.HighFly ? GameplayEvent.InterceptLob(winner, tile) : GameplayEvent.Intercept(winner, tile);
    }

    /// <summary>
    /// Plays the ball on at once. While nobody moves any more, the same player does so only once: two who relay to
    /// each other would never end.
    /// </summary>
    private void Relay(Actor actor, int a)
    {
        if (IsStill(a))
        {
            if (actor.Line.RelayedWhileStill)
                return;
            actor.Line.RelayedWhileStill = true;
        }

        var slice = actor.Line[a];
        slice.Kicking = actor.Player.IsHighKicking ? KickMode.High : KickMode.Low;
        slice.KickTarget = actor.Player.KickTarget;
        slice.PowerupActiveID = actor.Player.Action.PowerupID;
        PutEvent(a, GameplayEvent.Relay(actor.Player, slice.Position));
    }

    /// <summary>
    /// A step before _maxTimeline is not still, even if nobody moves in it.
    /// </summary>
    private bool IsStill(int a) => a >= _maxTimeline && !Array.Exists(_actors, actor => actor.Line.MovesAt(a));
}
