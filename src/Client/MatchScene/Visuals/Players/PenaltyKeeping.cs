using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>What a goalkeeper does at a penalty: he dives to the corner that he chose, or stays and catches or ducks.</summary>
/// <param name="State">Of his animator.</param>
/// <param name="Start">Seconds into the turn at which the movement begins.</param>
/// <param name="Meets">Seconds into the turn at which his hands reach the ball's way.</param>
/// <param name="Dives">He ends on the ground and stays there.</param>
/// <param name="Saves">The ball ends in his hands.</param>
public sealed record PenaltyKeeping(string State, float Start, float Meets, bool Dives, bool Saves)
{
    /// <summary>The share of the ball's flight after which it is low before the line.</summary>
    private const float Reach = 0.75f;

    /// <summary>For a ball through the middle, where his legs would be: he leaves it sooner by so much, and gets further.</summary>
    private const float Sooner = 0.3f, Room = 0.6f;

    /// <summary>Of the dive.</summary>
    private const float Flight = 0.4f;

    /// <summary>To which side he makes room for the ball: -1 or 1, or 0 where it goes elsewhere.</summary>
    private int Way { get; init; }

    /// <returns>None for everybody but the goalkeeper who faces a penalty.</returns>
    public static PenaltyKeeping? Find(PlayerManager view, TurnResult turn)
    {
        if (view.Match is not { PenaltyMode: true } match || match.PenaltyTeam == view.MatchTeamID) return null;
        if (view.PlayerInstance is not { IsGoalkeeper: true }) return null;
        var kick = Enumerable.Range(0, turn.BallLine.Length).FirstOrDefault(step => turn.BallLine[step].Kicked, -1);
        if (kick < 0) return null;
        var line = turn.LineOf(view.MatchCode);
        var way = line.Last.Position.X - line[0].Position.X;
        var saves = turn.Events.Any(static step => step.Exists(static happened => happened.EventType == GameplayEventType.Save));
        var meets = (kick + 0.5f + Reach * turn.BallLine[kick].KickLength) * TurnResult.SecondsPerStep;
        // The away side looks down the pitch, where the columns count to the left.
        var keeping = Choose(view.MatchTeamID == 0 ? way : -way, meets, saves);
        var isBehindHim = way != 0 && turn.BallLine.FindGoalStep() is { } goal && turn.BallLine[goal].Position.X == line[0].Position.X;
        return isBehindHim ? keeping with { Start = keeping.Start - Sooner, Way = Math.Sign(way) } : keeping;
    }

    /// <summary>From where he stands in the match to where he is seen.</summary>
    public Vector3 Shift(float time) => new(Way * Room * Theme.Motions.Smooth((time - Start) / Flight), 0, 0);

    private static PenaltyKeeping Choose(int toTheRight, float meets, bool saves) => (toTheRight, saves) switch
    {
        (not 0, _) => new($"Penalty{(saves ? "Save" : "Dive")}{(toTheRight < 0 ? "Left" : "Right")}", meets - Flight, meets, true, saves),
        (_, true) => new("Steal Ball", meets - 0.1f, meets, false, true),
        _ => new("LobDuck", meets - 0.25f, meets, false, false),
    };
}
