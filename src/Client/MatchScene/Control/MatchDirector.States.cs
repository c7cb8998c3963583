/*
 * Brings the scene from one match state to the next. handleStateChange first lets Undress clear
 * what the old state left, then moves the HUD, and then Dress starts the new state's own method,
 * such as BeginStaging or BeginEnd. Order counts within these methods, since they share the
 * camera, the selection and the announcer, and LoadLatestSnapshot refreshes match along the way.
 * Undress runs while _active is set; the HUD and Dress run either way.
 */
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Control.Ending;
using Zendria.Client.MatchScene.Control.Turns;
using Zendria.Core.Simulation.Results;
using static Zendria.Client.MatchScene.Control.SceneNews;

namespace Zendria.Client.MatchScene.Control;

// Each state of the match dresses the whole scene anew.
public sealed partial class MatchDirector
{
    private LeaveDeadline Deadline => field ??= new(App.Clock);

    /// <summary>
    /// Set when a match ends or is aborted, and cleared if play comes back for a shoot-out.
    /// </summary>
    private bool _expectConnectionLoss;

    /// <summary>The one that is shown.</summary>
    private MatchState _lastState;

    public void handleStateChange(MatchState oldState, MatchState next)
    {
        EngineLog.Info($"MATCH STATE: {oldState} -> {next}");
        _lastState = next;
        // Whoever has just left a draw is needed for the penalties that he has wanted.
        _active |= oldState == MatchState.MatchOver;
        Deadline.Follow(next, Client.StateTimeRemaining);
        if (_active) Undress(oldState, next);
        UpdateHudChoreography(next);
        postGoal = false;
        Dress(oldState, next);
        cameraController.animInterrupted = false;
    }

    private void Undress(MatchState oldState, MatchState next)
    {
        connectionProblemsPanel.Hide();
        // Listeners hear of the change before the selection is cleared and before the new state is
        // dressed.
        Tell(gamestateChanged, oldState, next);
        SelectPlayer(null);
        // Told anew of the pointer, everybody shows what fits the new state.
        playerSelection.SetHover(null);
        instantReplayPanel.Hide();
        walkedWays?.Hide();
        Own.Last = null;
        timescale = 1;
        // The goal's replay runs on the same Player as a normal turn, so it is stopped before the
        // next state uses it.
        if (oldState == MatchState.PostGoal) Player.Stop();
        // What it waits for won't come any more.
        if (next >= MatchState.MatchOver) tutRunner?.Abandon();
        if (next != MatchState.PreIntroSync) KickOff.Hide();
    }

    private void Dress(MatchState oldState, MatchState next)
    {
        switch (next)
        {
            case MatchState.Intro: BeginIntro(); break;
            case MatchState.TurnStaging: BeginStaging(oldState); break;
            case MatchState.TurnPlayback: BeginPlayback(oldState); break;
            // A viewer who is leaving the recorded turn skips the goal's replay.
            case MatchState.PostGoal when _recording is { IsLeavingTurn: true }: Client.Submit(); break;
            case MatchState.PostGoal: BeginGoalReplay(); break;
            case MatchState.MatchOver: BeginEnd(); break;
            case MatchState.MatchAborted:
                ShowTeam();
                _expectConnectionLoss = true;
                ShowAbortAnnouncement();
                break;
        }
    }

    private void BeginIntro()
    {
        SwitchToCamera(introCamera);
        announcer.length = rules.IntroTime;
        announcer.SetText(LocMan.Get("GAME_VS"), false);
        tileManager.KillHover();
        // A recording doesn't wait for the intro to end: this client, and the other one if it
        // exists, submit at once.
        if (!ReplayMode) return;
        Client.Submit();
        MatchNetwork.GameBootstrapper.otherClient?.Submit();
    }

    private void BeginEnd()
    {
        Client.LoadLatestSnapshot();
        // The snapshot may lag behind the turn last shown. With match.TurnID 7 and turn.TurnID 7
        // the turn is still to be applied; with match.TurnID 8 it counts as already contained.
        if (currentAnim is { } turn && turn.TurnID >= match.TurnID)
        {
            EngineLog.Info("We need to apply the latest turn to match snapshot");
            turn.ApplyTo(match);
            UpdateSemaphores();
        }
        else EngineLog.Info("Match snapshot is up to date.");
        // The last goal may just have fallen.
        goalSplash.StopAnimation();
        ShowTeam();
        _expectConnectionLoss = true;
        ShowEndAnnouncement();
    }

    /// <summary>The user's, or else the winners.</summary>
    private void ShowTeam()
    {
        // A replay may have been cut off in the middle, and a goalkeeper may still lie in his corner.
        foreach (var view in Views) view.EndTurn();
        ball.RecheckPosition();
        SwitchToCamera(endCamera);
        var winner = Client.EndState switch { EndStateType.HomeWon => 0, EndStateType.AwayWon => 1, _ => -1 };
        // A spectator of an away win gets winner 1 and shown 1, so the shot is a winner's. A draw
        // gives winner -1 and shown 0: the home side, but not as the winner.
        var shown = ActivePlayerMode ? MyTeamID : Math.Max(winner, 0);
        endCamera.Object.GetComponent<EndShot>()?.Begin(this, shown, shown == winner, () => Prompts.AreOpen);
    }

    // The beginning of a turn: the user plans.

    private TurnTitle Title => field ??= new();

    private void BeginStaging(MatchState oldState)
    {
        if (oldState is MatchState.PostGoal or MatchState.Intro) PresentKickOff();
        else
        {
            UIManager.GUIAudio?.PlayOnce(sounds.turnStart);
            UpdateSemaphores();
        }
        if (oldState == MatchState.MatchOver)
        {
            EngineLog.Info("Coming back to penalty shootout!");
            announcer.HideText();
            _expectConnectionLoss = false;
            Prompts.Forget();
        }
        RememberBallPosition();
        if (currentAnim is { Type: not TurnResultType.OK }) ReturnToFormation();
        if (ActivePlayerMode) Signs.PointWay(IsHome);
        // A recording's title is written by ShowRecordedTurn.
        if (_recording == null) AnnounceTurn();
        // Read before SwitchToCamera changes the current camera; the lens's Arrive below is for a
        // real cut.
        var isCut = currentCamera != mainCamera;
        SwitchToCamera(match.PenaltyMode ? penaltyCamera : mainCamera);
        if (match.PenaltyMode) viewScroller.AskAnew();
        Client.LoadLatestSnapshot();
        if (match.PenaltyShootoutMode) UpdateViewFromMatch(true);
        Goal.RememberScore(match);
        // Sorted before SelectForUser, whose OnNextPlayer steps through the user's players.
        Own.SortByBall(match);
        if (GamePrefs.cameraFollowsBall) PlayCamera.ShowBall(PlayLens.ArrivalSeconds);
        SelectForUser();
        if (isCut && GamePrefs.cameraFollowsBall) mainCamera.Object.GetComponent<PlayLens>()?.Arrive();
        _recording?.Arrive();
    }

    private void PresentKickOff()
    {
        Signs.ShowCrests();
        UpdateViewFromMatch(true);
        gameAudioSource.PlayOnce(sounds.whistle);
        audienceController.ResetToIdle(true, true);
        ResetAnimations();
    }

    private void ResetAnimations()
    {
        foreach (var view in Views) view.custController?.ResetAnimations();
    }

    private void ReturnToFormation()
    {
        cameraController.Transform.LocalPosition = Vector3.Zero;
        UpdateViewFromMatch(true);
        BallGlow.BeginTrail(true);
    }

    private void AnnounceTurn()
    {
        // The title is written from match, so for penalties the snapshot is loaded first.
        if (match.PenaltyMode)
        {
            Client.LoadLatestSnapshot();
            UpdateSemaphores();
        }
        announcer.SetText(Title.Write(match), false);
    }

    private void SelectForUser()
    {
        if (!ActivePlayerMode) return;
        // A penalty has its own choice, whatever the autoselect preference says; in open play a
        // lesson gets none.
        if (match.PenaltyMode) Own.SelectForPenalty(match);
        else if (GamePrefs.autoselectPlayer && !TutorialActive) OnNextPlayer();
    }

    /// <summary>
    /// Empty places are dropped: with a PlayerCount of 11 and one null from GetPlayer, ten players
    /// come out. The lookups run as the result is enumerated, not at the call.
    /// </summary>
    private static IEnumerable<PlayerInstance> PlayersOf(int team) =>
        Enumerable.Range(0, rules.PlayerCount).Select(player => match.GetPlayer(team, player)).OfType<PlayerInstance>();
}
