using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation;

namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    /// <summary>Steps per second.</summary>
    private const float TurnAnimSpeed = 2;

    private void AdvanceTurn()
    {
        if (currentAnim is not { } turn) return;
        _turnPhase += TurnAnimSpeed * App.Clock.Delta * timescale;
        if (_turnPhase >= 0.5f && !_turnHalfStep)
        {
            _turnHalfStep = true;
            AnimationSetup.setupHalfStep(
                turnVis, turn, rules, match, playerWrangler.teamMgrs, ball, MyTeamID, timescale, goodPossesion, badPossesion);
        }
        if (_turnPhase < 1) return;
        (_turnHalfStep, _turnPhase) = (false, 0);
        turnVis++;
        if (turn.Type is TurnResultType.HomeGoal or TurnResultType.AwayGoal && turnVis >= _currentTurnSteps - 2 && !_goalSplashStarted)
            StartGoalSplash("turn animation", turn);
        if (turnVis < _currentTurnSteps) SetUpStep(turn);
        UpdatePossesionColors();
        if (turnVis >= _currentTurnSteps) EndPlayback(turn);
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
        var last = turn.BallLine[_currentTurnSteps - 1];
        if ((last.HomeGoalReached || last.AwayGoalReached) && !_goalSplashStarted) StartGoalSplash("turn animation", null);
    }
}
