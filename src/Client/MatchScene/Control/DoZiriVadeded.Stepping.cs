/*
 * Plays a turn back step by step. AdvanceTurn moves the phase on until turnVis reaches
 * _currentTurnSteps, lets the afterglow run out and then calls EndPlayback, which submits if the
 * match is still in TurnPlayback. ShowOutcome starts the splash or the joy over a save shortly
 * before the end.
 */
using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation;

namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    /// <summary>Steps per second.</summary>
    private const float TurnAnimSpeed = 2;

    /// <summary>Seconds for the joy and the grief after a saved penalty.</summary>
    private const float SaveSeconds = 1.8f;

    /// <summary>
    /// Seconds still to wait after the last step. It runs down only then, and timescale doesn't
    /// touch it.
    /// </summary>
    private float _turnAfterglow;

    private void AdvanceTurn()
    {
        if (currentAnim is not { } turn) return;
        if (turnVis < _currentTurnSteps) AdvanceStep(turn);
        else _turnAfterglow -= App.Clock.Delta;
        if (turnVis >= _currentTurnSteps && _turnAfterglow <= 0) EndPlayback(turn);
    }

    private void AdvanceStep(TurnResult turn)
    {
        _turnPhase += TurnAnimSpeed * App.Clock.Delta * timescale;
        if (_turnPhase >= 0.5f && !_turnHalfStep)
        {
            _turnHalfStep = true;
            AnimationSetup.setupHalfStep(
                turnVis, turn, rules, match, playerWrangler.teamMgrs, ball, MyTeamID, timescale, goodPossesion, badPossesion);
        }
        // What exceeds 1 is dropped, so a frame finishes one step at most: a phase of 1.4 becomes
        // 0, not 0.4.
        if (_turnPhase < 1) return;
        (_turnHalfStep, _turnPhase) = (false, 0);
        turnVis++;
        if (turnVis < _currentTurnSteps) SetUpStep(turn);
        UpdatePossesionColors();
        ShowOutcome(turn, _currentTurnSteps - turnVis);
    }

    private void ShowOutcome(TurnResult turn, int stepsLeft)
    {
        // A penalty is worth waiting for.
        var isSure = stepsLeft <= (match.PenaltyMode ? 1 : 2);
        if (turn.Type is TurnResultType.HomeGoal or TurnResultType.AwayGoal && isSure && !_goalSplashStarted)
            StartGoalSplash("turn animation", turn);
        // Exactly one step left, so the save is celebrated once; 1 - PenaltyTeam turns 0 into 1
        // and 1 into 0, the defending side.
        if (!match.PenaltyMode || turn.Type != TurnResultType.OK || stepsLeft != 1) return;
        _turnAfterglow = SaveSeconds;
        AnimationSetup.CelebrateSave(this, 1 - match.PenaltyTeam);
    }

    private void EndPlayback(TurnResult turn)
    {
        _animatingTurn = false;
        // A replay ends in a later state, which has its own answer.
        if (Client.State == MatchState.TurnPlayback)
        {
            Client.Submit();
            if (turn.Type == TurnResultType.OK && IsOnline) Client.PredictStaging();
        }
        // Needs a turn of at least one step.
        var last = turn.BallLine[_currentTurnSteps - 1];
        if ((last.HomeGoalReached || last.AwayGoalReached) && !_goalSplashStarted) StartGoalSplash("turn animation", null);
    }
}
