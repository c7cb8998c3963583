/*
 * Plays one step of the turn. Process calls RunStep with rising step numbers, and the phases work
 * on the same ball slice and player timelines, so a later phase sees what an earlier one decided.
 * Tackles by leaping players come before the ball moves, and a goal cuts the turn short after its
 * step.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation;

// The order of the phases, and of the players within them, is the rule of the game. Recorded matches rely on it.
internal sealed partial class ProcessorContext
{
    private void RunStep(int a)
    {
        if (a >= _ballLine.Length)
            _ballLine.Extend();
        var ball = _ballLine[a];

        // Step 0 has no slice before it, and the tackle compares tiles with ball.Prev.
        if (a >= 1)
            TackleWhileSkipping(ball, a);
        MoveBall(ball, a);
        FindPlayersMet(ball, a);
        DecidePossession(ball, a);
        Kick(ball, a);
        MarkHolder(ball, a);
        FindFouls(a);
        FindGoals(ball, a);
        DelayStarts(ball, a);

        // The scoring step is the last one.
        if (_goal[0] || _goal[1])
            _specualtiveMax = a + 1;
    }

    /// <summary>Whoever covered his way in one leap may have taken the ball on one of the tiles that he leapt over.</summary>
    private void TackleWhileSkipping(BallTimeSlice ball, int a)
    {
        foreach (var actor in _actors)
        {
            if (a >= actor.Line.Length || actor.Line[a].Prev is not { SkipMove: true } leap)
                continue;
            leap.Prev.PowerupActiveID = actor.Player.Action.PowerupID;
            // The last queued tile is left out: with four steps queued, j runs from 0 to 2.
            for (var j = 0; j < actor.Player.MoveQueueLength - 1; j++)
            {
                if (ball.Prev.Position == actor.Player.GetMoveQueueStep(j) && WinsWhileSkipping(actor, ball.Prev.Position, a))
                    TakeWhileSkipping(actor, ball, a);
            }
        }
    }

    /// <summary>
    /// Players standing on the tile in this step contend too, so the leaper wins only if
    /// FindBestContender picks him.
    /// </summary>
    private bool WinsWhileSkipping(Actor actor, FPoint tile, int a) =>
        FindBestContender([.. PlayersOnTile(tile, a), actor.Player], a) == actor.Player;

    private void TakeWhileSkipping(Actor actor, BallTimeSlice ball, int a)
    {
        PutEvent(a, GameplayEvent.Tackle(actor.Player, ball.Position));
        ball.Owner = actor.Player;
        ball.Kicked = ball.HighFly = false;
        ball.Position = actor.Line.PositionAt(a);
    }

    private void FindPlayersMet(BallTimeSlice ball, int a)
    {
        ball.PlayersMet = PlayersOnTile(ball.Position, a);
        foreach (var player in ball.PlayersMet)
            ActorOf(player).Line[a].MeetsBall = true;
    }

    private List<PlayerInstance> PlayersOnTile(FPoint tile, int a)
    {
        List<PlayerInstance> players = [];
        foreach (var actor in _actors)
        {
            if (actor.Line.PositionAt(a) == tile)
                players.Add(actor.Player);
        }
        return players;
    }

    private void MarkHolder(BallTimeSlice ball, int a)
    {
        foreach (var actor in _actors)
        {
            var holds = actor.Player == ball.Owner;
            // A player whose flag is already right keeps his timeline as it is; only a change
            // extends it.
            if (actor.Line.HasBallAt(a) == holds)
                continue;
            actor.Line.ExtendTo(a);
            actor.Line[a].BallPossesion = holds;
        }
    }

    /// <summary>
    /// The home side comes first in _actors: with 6 players a side, away player 2 stands at 1 * 6 +
    /// 2 = 8.
    /// </summary>
    private Actor ActorOf(PlayerInstance player) => _actors[player.MatchTeamID * _rules.PlayerCount + player.MatchPlayerID];
}
