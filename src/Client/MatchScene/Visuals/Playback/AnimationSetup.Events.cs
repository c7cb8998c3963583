using Zendria.Client.MatchScene.Control;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Playback;

public static partial class AnimationSetup
{
    /// <summary>Shows what happened in a step, and lets players and crowd react.</summary>
    public static void displayEvents(int step, TurnResult? turn)
    {
        Display(step, turn, contacts: false);
        Display(step, turn, contacts: true);
    }

    private static void Display(int step, TurnResult? turn, bool contacts)
    {
        if (turn == null || MatchDirector.Instance is not { } scene || step >= turn.Events.Count) return;
        foreach (var happened in turn.Events[step])
            if (happened.Visible && IsContact(happened.EventType) == contacts && !IsDribble(turn, step, happened)) Show(scene, turn, step, happened);
    }

    // The end of the turn tells it, and "kick" would look wrong above somebody who runs with the ball.
    private static bool IsDribble(TurnResult turn, int step, GameplayEvent happened) =>
        happened.EventType == GameplayEventType.Kick && turn.BallLine.IsDribbled(step);

    /// <summary>Told of when it is seen; everything else a little before.</summary>
    internal static bool IsContact(GameplayEventType kind) => kind == GameplayEventType.Goal || IsFight(kind);

    /// <summary>Somebody stops the other side, with his feet or his hands.</summary>
    internal static bool IsFight(GameplayEventType kind) => kind == GameplayEventType.Save || TurnDuels.IsDuel(kind);

    private static void Show(MatchDirector scene, TurnResult turn, int step, GameplayEvent happened)
    {
        var plays = MatchDirector.State == MatchState.TurnPlayback;
        if (!plays && MatchDirector.State != MatchState.PostGoal) return;
        var isGoal = happened.EventType == GameplayEventType.Goal;
        // Why it fell is best understood in slow motion.
        if (plays || isGoal) TurnWords.Announce(scene, turn, step, happened, plays);
        if (isGoal) Celebrations.Celebrate(scene, happened, plays);
        else if (IsTouch(happened.EventType)) scene.ball.PlayKickSound(0.3f);
        if (plays) Celebrations.LetCrowdReact(scene, happened);
    }

    private static bool IsTouch(GameplayEventType kind) => kind is GameplayEventType.Intercept
        or GameplayEventType.ShortPass or GameplayEventType.LongPass or GameplayEventType.Steal;
}
