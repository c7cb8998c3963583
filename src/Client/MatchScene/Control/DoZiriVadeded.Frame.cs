/*
 * Drives the scene frame by frame once _initDone is set. OnFrame sees to frame rate, leaving,
 * sound, playback, input, clocks and ground marks in a fixed order. In playback AdvanceTurn lets
 * _turnPhase run from 0 to 1 for each step and counts the steps in turnVis; when the steps and
 * _turnAfterglow are used up, EndPlayback answers the client. ReportTimes passes the client's
 * clocks on to the listeners when they change. The frame rate follows HighFramerateNeeded, which
 * judges whether something moves.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation.Results;
using Zendria.Engine.Input;
using Zendria.Engine.Platform;

namespace Zendria.Client.MatchScene.Control;

// The scene's one clock.
public sealed partial class DoZiriVadeded
{
    /// <summary>
    /// The three start at -1, apart from ordinary clock readings and turn numbers, so that the
    /// first real value counts as new.
    /// </summary>
    private int _lastGameTime = -1;
    private int _lastTurnTold = -1;
    private int _lastStateTime = -1;

    protected override void OnFrame()
    {
        // Enabled by the launcher before there is a match to follow.
        if (!_initDone) return;
        SwitchFrameRate();
        LeaveWhenOver();
        FadeCrowdLoops();
        PlayFootsteps();
        UpdateTiming();
        if (_debuggingInfo) UpdateDebugInfo();
        if (Client.State is MatchState.MatchOver or MatchState.MatchAborted) SwayEndCamera();
        if (_animatingTurn) AdvanceTurn();
        // Worked out afresh each frame, so the controls come back by themselves once neither
        // condition holds.
        cameraController.controlsEnabled = !TutorialActive && !IsCovered;
        ReadKeys();
        if (Client.State == MatchState.TurnStaging) PreviewOrder();
        ReportTimes();
        FadeGroundCrests();
        MoveDirectionArrow();
        if (Client.State == MatchState.TurnPlayback && GamePrefs.cameraFollowsBall) MoveCameraTo(FindPlay(), 0.1f);
    }

    private static bool IsOnline => GameBootstrapper.launchMode == GameBootstrapper.LaunchMode.InfrastructureNetwork;

    private void LeaveWhenOver()
    {
        if (!IsOnline) return;
        var client = StaticData.masterClient?.CurrentMatchClient;
        // The pattern fails on null too: a missing client ends the scene just as a stopped one
        // does, and so does the deadline.
        if (client is not { IsRunning: true } || App.Clock.UtcNow > _forceLeaveTime) FadeOut();
    }

    private void ReportTimes()
    {
        var (game, state) = (Client.GameTimeRemaining, Client.StateTimeRemaining);
        // The clocks are whole seconds, so what follows runs on a change of second, not on each
        // frame. If one clock has changed, both are told.
        if (game == _lastGameTime && state == _lastStateTime) return;
        if (game < 1) TellLastTurn();
        (_lastGameTime, _lastStateTime) = (game, state);
        if (State == MatchState.MatchOver && state < 3)
        {
            rematchConfirmation.Hide();
            shootoutConfirmation.Hide();
        }
        Tell(matchTimeChanged, game);
        Tell(turnTimeChanged, state);
        // The salt comes from the clocks alone, not from frames: 125 seconds of match and 7 of the
        // state give 12507.
        PlayGag(game * 100 + state);
    }

    // The clock may run out long before the turn does. One from a file ends when the file does.
    private void TellLastTurn()
    {
        if (State != MatchState.TurnStaging || match.PenaltyMode || GameBootstrapper.replay is not null || _lastTurnTold == match.TurnID) return;
        _lastTurnTold = match.TurnID;
        announcer.SetText(LocMan.Get("GAME_TURN_LAST"), false);
    }

    // Players who stand about fidget now and then; both users see the same.
    private void PlayGag(int salt)
    {
        // Each draw is seeded by the one before, so the whole choice rests on the salt. A roll
        // below 61 ends it.
        var roll = DetRandomRange(0, 100, salt);
        if (roll < 61) return;
        var chosen = DetRandomRange(0, 2 * rules.PlayerCount, roll);
        // With a PlayerCount of 6, T 1 and P 2 make number 8. If no view has the chosen number, or
        // it is a goalkeeper's, nobody fidgets.
        var view = Views.FirstOrDefault(view => view.MatchCode.T * rules.PlayerCount + view.MatchCode.P == chosen);
        if (view?.PlayerInstance is { IsGoalkeeper: false }) view.PlayGag(DetRandomRange(0, 100, 2 * roll));
    }

    /// <summary>Steps per second.</summary>
    private const float TurnAnimSpeed = 2;

    /// <summary>
    /// Seconds that playback still waits, counted down during the steps as well. A goal sets 1.7 in
    /// the middle of a step; at timescale 1 the other half takes 0.25, so about 1.45 remain after
    /// it.
    /// </summary>
    private float _turnAfterglow;

    private void AdvanceTurn()
    {
        if (currentAnim is not { } turn) return;
        _turnAfterglow -= App.Clock.Delta;
        if (turnVis < _currentTurnSteps) AdvanceStep(turn);
        if (turnVis >= _currentTurnSteps && _turnAfterglow <= 0) EndPlayback(turn);
    }

    private void AdvanceStep(TurnResult turn)
    {
        // Comes first, because it may change the timescale that the next line uses.
        PaceStep(turn);
        // At timescale 1 a step takes half a second; at 0.42 the phase grows by 0.84 a second, and
        // a full step would take about 1.2.
        _turnPhase += TurnAnimSpeed * App.Clock.Delta * timescale;
        // A frame seldom hits 0.5 exactly, so the flag keeps this to once a step. A long frame
        // from 0.4 to 1.1 still passes here before the step ends.
        if (_turnPhase >= 0.5f && !_turnHalfStep)
        {
            _turnHalfStep = true;
            AnimationSetup.setupHalfStep(
                turnVis, turn, rules, match, playerWrangler.teamMgrs, ball, MyTeamID, timescale, goodPossesion, badPossesion);
            ReachStep(turn);
        }
        if (_turnPhase < 1) return;
        (_turnHalfStep, _turnPhase) = (false, 0);
        turnVis++;
        if (turnVis < _currentTurnSteps) SetUpStep(turn);
        // For a penalty turn of 6 steps this goes on when turnVis becomes 5, with one step left.
        // The side that celebrates is the one opposite PenaltyTeam.
        if (!match.PenaltyMode || turn.Type != TurnResultType.OK || _currentTurnSteps - turnVis != 1) return;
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
        // turnVis already stands one past the last step here, hence the count less one. The flag
        // prevents a second splash when ReachStep has started one.
        var last = turn.BallLine[_currentTurnSteps - 1];
        if ((last.HomeGoalReached || last.AwayGoalReached) && !_goalSplashStarted) StartGoalSplash("turn animation", null);
    }

    // A phone draws slowly while nothing moves.

    private const int HighRate = 60;
    private const int LowRate = 20;

    private readonly float[] _frameTimes = new float[30];
    private int _frameID;
    private float _frameStart;
    private float _highFramerateSpan;
    private bool _autoPowersave = true;
    private bool _lastPowersaveHigh = true;

    public bool HighFramerateNeeded
    {
        get
        {
            if (App.Clock.RealTime < _highFramerateSpan || TutorialActive || _directionActive || announcer.HasText) return true;
            if (State is MatchState.NotStarted or MatchState.PreIntroSync) return false;
            // States other than staging count as moving; in staging, a fade, a shutter or the view
            // has to be in motion.
            return State != MatchState.TurnStaging || UIManager.Fader.IsAnimating || menuShutter.IsTransitioning
                || optionsShutter.IsTransitioning || reportShutter.IsTransitioning || IsViewMoving;
        }
    }

    private bool IsViewMoving =>
        cameraController.IsZooming || cameraController.HasInertia || viewScroller.IsScrolling
        || App.Input.IsHeld(MouseButton.Left) || App.Input.IsHeld(MouseButton.Right) || App.Input.Touches.Count > 0;

    /// <summary>Something moves for some seconds: the picture must not be drawn at the saving rate meanwhile.</summary>
    public void BumpHighFPS(float seconds) => _highFramerateSpan = Math.Max(_highFramerateSpan, App.Clock.RealTime + seconds);

    public void UpdatePowersave()
    {
        var mode = App.Platform.IsPhone ? GamePrefs.powersaveMode : Settings.PowersaveMode.MaxPerformance;
        _autoPowersave = mode == Settings.PowersaveMode.Auto;
        App.Graphics.VerticalSync = !_autoPowersave;
        App.Graphics.TargetFrameRate = mode == Settings.PowersaveMode.MaxBattery ? HighRate / 2 : HighRate;
    }

    public void UpdateOrientation() => App.Platform.Orientation = GamePrefs.screenOrientation switch
    {
        Settings.ScreenOrientation.AutoRotate => ScreenOrientation.Automatic,
        Settings.ScreenOrientation.Portrait => ScreenOrientation.Portrait,
        Settings.ScreenOrientation.Landscape => ScreenOrientation.LandscapeLeft,
        _ => App.Platform.Orientation,
    };

    private void SwitchFrameRate()
    {
        if (!_autoPowersave || HighFramerateNeeded == _lastPowersaveHigh) return;
        _lastPowersaveHigh = !_lastPowersaveHigh;
        App.Graphics.VerticalSync = false;
        App.Graphics.TargetFrameRate = _lastPowersaveHigh ? HighRate : LowRate;
    }

    private void UpdateTiming()
    {
        var now = App.Clock.RealTime;
        // Filled even with the labels off, so that the average has recent frames to draw on once
        // they are shown.
        _frameTimes[_frameID] = now - _frameStart;
        (_frameStart, _frameID) = (now, (_frameID + 1) % _frameTimes.Length);
        if (!_debuggingInfo) return;
        var target = App.Graphics.TargetFrameRate;
        var rate = (int)MathF.Round(_frameTimes.Length / Math.Max(0.001f, _frameTimes.Sum()));
        lblFPSDebug.Text = $"FPS: {rate} / {target}";
        lblFPSDebug.Color = rate >= target - 1 ? new Color(0, 1, 0) : rate >= target / 2 ? new Color(1, 0.92f, 0) : new Color(1, 0, 0);
    }
}
