using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Control;

// A resolved turn is shown step by step, and a goal's turn once more, slowly.
public sealed partial class DoZiriVadeded
{
    private const float ReplaySpeed = 0.33f;

    private bool _animatingTurn;
    private bool _turnHalfStep;
    private float _turnPhase;
    private int _currentTurnSteps;

    internal IEnumerable<PlayerManager> Views => playerWrangler.teamMgrs.SelectMany(static team => team);

    private void BeginPlayback()
    {
        // Whoever comes back in the middle of a turn has seen nothing yet.
        if (currentCamera == null) SwitchToCamera(match.PenaltyMode ? penaltyCamera : mainCamera);
        ball.Mark();
        foreach (var view in Views) view.Mark();
        audienceController.Mark();
        _goalSplashStarted = false;
        currentAnim = Client.LatestTurnResult;
        if (currentAnim is not { } turn)
        {
            Client.Submit();
            return;
        }
        (match.HomePts, match.AwayPts) = (turn.StartPowerupPts[0], turn.StartPowerupPts[1]);
        UpdateSemaphores();
        if (turn.Length < 2)
        {
            // Nothing to see.
            Client.Submit();
            return;
        }
        ApplyActions(turn);
        StartSteps(turn);
        AnimationSetup.PreparePlayerTimelines(turn, rules, match, playerWrangler.teamMgrs, playerAnimationLines, playerAngles);
        PlayViews(1);
        RememberAngles();
        var ballLine = new BallAnimationTimeline(turn, turn.BallLine, playerAnimationLines, lastBallPos);
        (ball.AnimationTimeline, lastBallPos) = (ballLine, ballLine.LastPosition);
        ball.PlayTurn(0, 1);
        BeginTelling(turn);
    }

    // The paths on the pitch are those that are played.
    private static void ApplyActions(TurnResult turn)
    {
        for (var team = 0; team < 2; team++)
        for (var player = 0; player < rules.PlayerCount; player++)
            match.GetPlayer(team, player)?.ApplyAction(turn.Actions[team][player]);
    }

    private void StartSteps(TurnResult turn)
    {
        (_currentTurnSteps, turnVis, _turnPhase, _turnHalfStep, _animatingTurn) = (turn.Length, 0, 0, false, true);
        _turnAfterglow = 0;
        SetUpStep(turn);
    }

    private void SetUpStep(TurnResult turn) => AnimationSetup.setupAnimationStep(
        turnVis, turn, rules, match, playerWrangler.teamMgrs, ball, MyTeamID, timescale, goodPossesion, badPossesion);

    private void PlayViews(float speed)
    {
        foreach (var view in Views) view.PlayTurn(0, speed);
    }

    private void RememberAngles()
    {
        foreach (var view in Views)
            if (view.AnimationTimeline is { } line) playerAngles[view.MatchCode.T][view.MatchCode.P] = line.LastAngle;
    }

    private void BeginGoalReplay()
    {
        StartGoalSplash("state change", Client.LatestTurnResult);
        if (currentAnim is { } turn) Replay(turn);
        SwitchToCamera(replayCamera);
        if (currentAnim != null) instantReplayPanel.Show();
    }

    private void Replay(TurnResult turn)
    {
        ResetAnimations();
        audienceController.Recall();
        ball.Recall();
        foreach (var view in Views) view.Recall();
        UIManager.GUIAudio?.PlayOnce(sounds.replayStart);
        if (turn.Length < 2) return;
        timescale = ReplaySpeed;
        StartSteps(turn);
        PlayViews(ReplaySpeed);
        ball.PlayTurn(0, ReplaySpeed);
    }

    private void StartGoalSplash(string reason, TurnResult? goal)
    {
        if (_goalSplashStarted)
        {
            EngineLog.Warning($"GOAL SPLASH ALREADY STARTED, from {reason}, state = {Client.State}");
            return;
        }
        EngineLog.Info($"STARTING GOAL SPLASH from {reason}, state = {Client.State}");
        _goalSplashStarted = true;
        goalSplash.StartAnimation();
        CheckScoreIncrement(goal);
    }

    private void CheckScoreIncrement(TurnResult? turn)
    {
        if (turn?.Type == TurnResultType.HomeGoal && match.HomeScore == _lastHomeScore) match.HomeScore = ++_lastHomeScore;
        else if (turn?.Type == TurnResultType.AwayGoal && match.AwayScore == _lastAwayScore) match.AwayScore = ++_lastAwayScore;
        else return;
        UpdateSemaphores();
    }

    // The turn that is played back, for everybody who shows a part of it. None before the first turn.

    public static PlayerTimeline? GetTimeline(PlayerInstance player) =>
        Instance?.currentAnim?.PlayerLines[player.MatchTeamID][player.MatchPlayerID];

    public static PlayerTimeSlice? GetPlayerTimeslice(PlayerInstance? player) =>
        player != null && Instance is { } scene ? GetTimeline(player)?[scene.turnVis] : null;

    public static BallTimeline? GetBallTimeline() => Instance?.currentAnim?.BallLine;

    public static BallTimeSlice? GetBallTimeslice() => Instance is { } scene ? GetBallTimeline()?[scene.turnVis] : null;

    /// <summary>The scene is set up.</summary>
    public event Action? gameInit;

    /// <summary>From the old state to the new one.</summary>
    public event Action<MatchState, MatchState>? gamestateChanged;

    /// <summary>Seconds of the match left.</summary>
    public event Action<int>? matchTimeChanged;

    /// <summary>Seconds of the state left.</summary>
    public event Action<int>? turnTimeChanged;

    public event Action<PlayerManager?>? playerSelectionChanged;

    public event Action<PlayerManager?>? playerHoverChanged;

    /// <summary>A player's queued order has changed.</summary>
    public event Action<PlayerManager?>? playerActionUpdated;

    public event Action<CameraMode>? cameraChanged;

    public event Action<UserSide>? sideChanged;

    /// <summary>Every event of the match client, after the scene's own reaction.</summary>
    public event Action<GenericNetworkClient.ClientEventArgs>? gameClientEvent;

// Offered to the scene's parts, but nothing raises them yet.
#pragma warning disable CS0067
    public event Action? gamePaused;

    public event Action? gameResumed;

    public event Action? turnSubmitted;

    /// <summary>Goals of the home and the away side.</summary>
    public event Action<int, int>? scoreChanged;

    public event Action<IReadOnlyList<SettingsManager.Preference>>? settingsChanged;
#pragma warning restore CS0067

    // One panel that fails must not keep the news from the others, nor stop the match.
    private static void Tell(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Try(listener);
    }

    private static void Tell<T>(Action<T>? listeners, T news)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Try(() => listener(news));
    }

    private static void Tell<T1, T2>(Action<T1, T2>? listeners, T1 first, T2 second)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Try(() => listener(first, second));
    }

    private static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }
}
