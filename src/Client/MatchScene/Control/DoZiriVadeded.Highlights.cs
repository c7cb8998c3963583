using Zendria.Client.MatchScene.Visuals.Effects;
using Zendria.Client.MatchScene.Visuals.Paths;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Control;

// The moments that decide a turn are given their time.
public sealed partial class DoZiriVadeded
{
    private const float HighlightPace = 0.42f;

    /// <summary>Between two duels everybody draws breath, up to this share of the step.</summary>
    private const float BreathPace = 0.14f, BreathEnd = 0.7f;

    /// <summary>Seconds for the joy and the grief after a goal, and after a saved penalty.</summary>
    private const float GoalSeconds = 1.7f, SaveSeconds = 2.3f;

    /// <summary>For whoever has just lost the ball to fall, before everybody plans again.</summary>
    private const float FightSeconds = 1.1f;

    /// <summary>How far into the step the pace is normal again: the ball arrives in its middle.</summary>
    private const float HighlightEnd = 0.72f;

    /// <summary>For steps in which everybody already stands, and has been told why.</summary>
    private const float RestPace = 3;

    internal ImpactEffects? impacts { get; set; }

    internal WalkedWays? walkedWays { get; set; }

    internal GoalPaper? goalPaper { get; set; }

    /// <summary>The turn that is played, if its events don't tell what came of it.</summary>
    internal QuietTurn? Quiet { get; private set; }

    private void BeginTelling(TurnResult turn)
    {
        Quiet = match.PenaltyMode ? null : QuietTurn.Find(turn);
        if (!match.PenaltyMode) walkedWays?.Begin(this, turn, Quiet);
    }

    private void PaceStep(TurnResult turn)
    {
        if (Client.State == MatchState.TurnPlayback && !match.PenaltyMode) SetPace(ChoosePace(turn));
    }

    /// <summary>A fight for the ball is seen a little slower, from just before the contact.</summary>
    private float ChoosePace(TurnResult turn)
    {
        var isFollowed = Cast?.IsFollowed(turnVis) == true;
        if (isFollowed && _turnPhase is >= 0.5f and < BreathEnd) return BreathPace;
        if (IsFight(turn, turnVis) && (isFollowed || _turnPhase < HighlightEnd)) return HighlightPace;
        return Quiet is { ToldIn: 0 } quiet && turnVis > quiet.LastStep ? RestPace : 1;
    }

    private TurnCast? Cast => playerWrangler.teamMgrs[0] is [{ } view, ..] ? view.Cast : null;

    /// <summary>The duel that is told at this moment of the turn.</summary>
    internal Duel? FindDuel() => playerWrangler.teamMgrs[0] is [{ } view, ..] ? view.Duel : null;

    private static bool IsFight(TurnResult turn, int step) => step < turn.Events.Count && turn.Events[step].Exists(static happened => AnimationSetup.IsFight(happened.EventType));

    private void SetPace(float pace)
    {
        if (timescale == pace) return;
        timescale = pace;
        foreach (var view in Views) view.SetPace(pace);
        ball.SetPace(pace);
    }

    /// <summary>In the middle of its step the ball is where the step brings it.</summary>
    private void ReachStep(TurnResult turn)
    {
        impacts?.Show(turn, turnVis);
        if (IsFight(turn, turnVis)) walkedWays?.Hide();
        if (!match.PenaltyMode && turnVis == _currentTurnSteps - 1 && IsFight(turn, turnVis)) _turnAfterglow = FightSeconds;
        if (turn.BallLine[turnVis] is { HomeGoalReached: false, AwayGoalReached: false } || _goalSplashStarted) return;
        _turnAfterglow = GoalSeconds;
        StartGoalSplash("turn animation", turn);
    }
}
