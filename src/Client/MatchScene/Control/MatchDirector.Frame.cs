/*
 * Drives the match scene once per frame. OnFrame waits until Init is done, then sets the frame
 * rate, checks whether the match is to be left, and moves crowd, players, replay, signs and
 * prompts on by the time passed. ReportTimes turns the remaining seconds into events, but only
 * when one of them has changed. IsMoving tells the power saver whether anything on the screen
 * needs a high frame rate.
 */
using Zendria.Client.DevTools;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Pitchside;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Simulation.Results;
using Zendria.Engine.Input;
using static Zendria.Client.MatchScene.Control.SceneNews;

namespace Zendria.Client.MatchScene.Control;

// The scene's one clock.
public sealed partial class MatchDirector
{
    /// <summary>
    /// No time left is expected to be -1, so the first reading differs from it and is told.
    /// </summary>
    private int _lastGameTime = -1;
    private int _lastStateTime = -1;

    protected override void OnFrame()
    {
        // Enabled by the launcher before there is a match to follow.
        if (!_initDone) return;
        Power.SwitchRate();
        LeaveWhenOver();
        Crowd.Advance(App.Clock.Delta);
        Steps.Play(App.Clock.RealTime, playerWrangler.teamMgrs);
        Overlay.Measure();
        if (Overlay.IsShown) Overlay.Write(Client, HighFramerateNeeded, audienceExcitement);
        Player.Advance(App.Clock.Delta);
        Replay.Advance(App.Clock.Delta, Client.StateTimeRemaining);
        // Set anew in each frame, so the camera can be steered again as soon as the tutorial ends
        // or the menu no longer covers it.
        cameraController.controlsEnabled = !TutorialActive && !Menu.IsCovering;
        Keys.Read(App, tutRunner);
        if (Client.State == MatchState.TurnStaging) PreviewOrder();
        ReportTimes();
        Signs.Advance(App.Clock.Delta, _grid, cameraController.cameraAngle);
        Prompts.Advance(App.Clock.Delta);
        // Only while a turn is played. The winner of a duel is handed to the camera if there is
        // one, otherwise null.
        if (Client.State == MatchState.TurnPlayback && GamePrefs.cameraFollowsBall) PlayCamera.FollowPlay(FindDuel() is { } duel ? playerWrangler.Get(duel.Winner) : null);
    }

    private static bool IsOnline => GameBootstrapper.launchMode == GameBootstrapper.LaunchMode.InfrastructureNetwork;

    /// <summary>
    /// Closes an online match that has no running client, or whose deadline has passed. A match
    /// still undecided or awaiting its result survives the deadline as long as _active holds; once
    /// the user has left, the same match is closed. Offline matches are left to the other ways out.
    /// </summary>
    private void LeaveWhenOver()
    {
        if (!IsOnline) return;
        var client = StaticData.masterClient?.CurrentMatchClient;
        // His time to answer was up before this scene could hear of it.
        if (Deadline.HasPassed && client is { IsUndecided: true, CanStillSubmit: true, StateTimeRemaining: 0 }) client.InitiateLeave();
        // Only the user himself gives up a match that may go on.
        if (client is not { IsRunning: true } || Deadline.HasPassed && !((client.IsUndecided || client.IsResultDue) && _active)) Exit.FadeOut();
    }

    /// <summary>
    /// Runs in every frame but works in whole seconds: if neither time has changed, nobody is told.
    /// If only one has, both events are raised.
    /// </summary>
    private void ReportTimes()
    {
        var (game, state) = (GameTimeLeft, Client.StateTimeRemaining);
        if (game == _lastGameTime && state == _lastStateTime) return;
        // One from a file ends when the file does.
        if (game < 1 && State == MatchState.TurnStaging && !ReplayMode && Title.WriteLast(match) is { } last) announcer.SetText(last, false);
        (_lastGameTime, _lastStateTime) = (game, state);
        // In the last seconds of MatchOver, from 2 down, an answer would come too late to be worth
        // asking for.
        if (State == MatchState.MatchOver && state < 3) Prompts.Hide();
        Tell(matchTimeChanged, game);
        Tell(turnTimeChanged, state);
        // The number changes with each report: 75 seconds of the match and 12 of the state give
        // 7512. Players who have lost are left out.
        Fidgets.Play(Views.Where(HasSpirit), rules.PlayerCount, game * 100 + state);
    }

    // Who has lost neither waves nor dances.
    private static bool HasSpirit(PlayerManager view) => Client.EndState != (view.MatchTeamID == 0 ? EndStateType.AwayWon : EndStateType.HomeWon);

    private PowerSaver Power => field ??= new(App, () => IsMoving);

    public bool HighFramerateNeeded => Power.IsHighRateNeeded;

    public void BumpHighFPS(float seconds) => Power.KeepSmooth(seconds);

    public void UpdatePowersave() => Power.ReadMode();

    public void UpdateOrientation() => Power.TurnScreen();

    /// <summary>
    /// Decides by the first rule that fits. Pointing signs, a text or the tutorial need smooth
    /// pictures in any state; before the intro nothing else does. Later states always count as
    /// moving, except TurnStaging, where the user may think for long and only a moving curtain,
    /// menu or view counts.
    /// </summary>
    private bool IsMoving
    {
        get
        {
            if (TutorialActive || Signs.IsPointing || announcer.HasText) return true;
            if (State is MatchState.NotStarted or MatchState.PreIntroSync) return false;
            return State != MatchState.TurnStaging || UIManager.Fader.IsAnimating || Menu.IsMoving || IsViewMoving;
        }
    }

    // A mouse that moves shows what a click would do.
    private bool IsViewMoving =>
        App.Input.PointerDelta != Vector2.Zero || cameraController.IsZooming || cameraController.HasInertia || viewScroller.IsScrolling
        || App.Input.IsHeld(MouseButton.Left) || App.Input.IsHeld(MouseButton.Right) || App.Input.Touches.Count > 0;

    // What developers see and do.

    private DebugOverlay Overlay => field ??= new(App, lblMenuDebug, lblFPSDebug, lblDebug1, lblDebug2, lblDebug3);

    public void OnToggleDebugInfo() => Overlay.Toggle();

    /// <summary>
    /// Both teams in one list, home before away.
    /// </summary>
    public void dumpPlayerPositions() => DebugOverlay.DumpPositions([.. PlayersOf(0), .. PlayersOf(1)]);
}
