using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Control.Turns;

/// <summary>The moments that decide a turn are given their time.</summary>
internal static class TurnPace
{
    private const float Highlight = 0.42f;

    /// <summary>How far into the step the pace is normal again: the ball arrives in its middle.</summary>
    private const float HighlightEnd = 0.72f;

    /// <summary>Between two duels everybody draws breath, up to this share of the step.</summary>
    private const float Breath = 0.14f, BreathEnd = 0.7f;

    /// <summary>For steps in which everybody already stands, and has been told why.</summary>
    private const float Rest = 3;

    /// <summary>A fight for the ball is seen a little slower, from just before the contact.</summary>
    /// <param name="phase">How far into the step.</param>
    /// <param name="isFollowed">Another duel comes right after this one.</param>
    public static float Choose(TurnResult turn, int step, float phase, bool isFollowed, QuietTurn? quiet)
    {
        if (isFollowed && phase is >= 0.5f and < BreathEnd) return Breath;
        if (IsFight(turn, step) && (isFollowed || phase < HighlightEnd)) return Highlight;
        return quiet is { ToldIn: 0 } && step > quiet.LastStep ? Rest : 1;
    }

    public static bool IsFight(TurnResult turn, int step) =>
        step < turn.Events.Count && turn.Events[step].Exists(static happened => AnimationSetup.IsFight(happened.EventType));
}
