using Zendria.Client.MatchNetwork;
using Zendria.Client.Services;
using Zendria.Core.Simulation;

namespace Zendria.Client.MatchScene.Control;

// The scene's one clock.
public sealed partial class DoZiriVadeded
{
    private int _lastGameTime = -1;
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
        cameraController.controlsEnabled = !TutorialActive;
        ReadKeys();
        if (Client.State == MatchState.TurnStaging) PreviewOrder();
        ReportTimes();
        FadeGroundCrests();
        MoveDirectionArrow();
        if (Client.State == MatchState.TurnPlayback && GamePrefs.cameraFollowsBall) MoveCameraTo(ball.Transform.Position, 0.1f);
    }

    private static bool IsOnline => GameBootstrapper.launchMode == GameBootstrapper.LaunchMode.InfrastructureNetwork;

    private void LeaveWhenOver()
    {
        if (!IsOnline) return;
        var client = (StaticData.masterClient as IOnlineMatches)?.CurrentMatchClient;
        if (client is not { IsRunning: true } || App.Clock.UtcNow > _forceLeaveTime) FadeOut();
    }

    private void ReportTimes()
    {
        var (game, state) = (Client.GameTimeRemaining, Client.StateTimeRemaining);
        if (game == _lastGameTime && state == _lastStateTime) return;
        (_lastGameTime, _lastStateTime) = (game, state);
        if (State == MatchState.MatchOver && state < 3)
        {
            rematchConfirmation.Hide();
            shootoutConfirmation.Hide();
        }
        Tell(matchTimeChanged, game);
        Tell(turnTimeChanged, state);
        PlayGag(game * 100 + state);
    }

    // Players who stand about fidget now and then; both users see the same.
    private void PlayGag(int salt)
    {
        var roll = DetRandomRange(0, 100, salt);
        if (roll < 61) return;
        var chosen = DetRandomRange(0, 2 * rules.PlayerCount, roll);
        var view = Views.FirstOrDefault(view => view.MatchCode.T * rules.PlayerCount + view.MatchCode.P == chosen);
        if (view?.PlayerInstance is { IsGoalkeeper: false }) view.PlayGag(DetRandomRange(0, 100, 2 * roll));
    }
}
