/*
 * Reacts to each change of the match state. handleStateChange sets the deadline for leaving,
 * clears away what the old state showed, moves the HUD and then lets Dress start the new state.
 * That order matters: Undress drops the selection and the hover, and staging may select a player
 * again afterwards. Staging loads the snapshot, sorts the user's players by their distance to the
 * ball and clears _goalSplashStarted, which the playback reads. At the end of the match the turn
 * on screen is applied to the snapshot if it is still missing there.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Control;

// Each state of the match dresses the whole scene anew.
public sealed partial class DoZiriVadeded
{
    private const int LeaveGrace = 3;

    /// <summary>An online match is left at this time by itself.</summary>
    private DateTime _forceLeaveTime = DateTime.MaxValue;

    /// <summary>
    /// Set once the match is over or aborted, when losing the connection is normal. Going back from
    /// MatchOver to staging clears it while the scene is active.
    /// </summary>
    private bool _expectConnectionLoss;
    private bool _goalSplashStarted;

    /// <summary>Scores of the home and the away side as the staging began: a goal is counted once.</summary>
    private int _lastHomeScore;
    private int _lastAwayScore;

    public void handleStateChange(MatchState oldState, MatchState next)
    {
        EngineLog.Info($"MATCH STATE: {oldState} -> {next}");
        // Done even while the scene isn't active: the deadline has to follow the state, and only
        // Undress depends on _active.
        SetLeaveDeadline(next);
        if (_active) Undress(oldState, next);
        UpdateHudChoreography(next);
        if (oldState == MatchState.Intro && ReplayMode) OnReplaySeek();
        postGoal = false;
        Dress(oldState, next);
        cameraController.animInterrupted = false;
    }

    private void SetLeaveDeadline(MatchState next)
    {
        if (next is not (MatchState.MatchOver or MatchState.MatchAborted))
        {
            // Play goes on, perhaps with a shoot-out after MatchOver, so an older deadline must
            // not end it.
            _forceLeaveTime = DateTime.MaxValue;
            return;
        }
        // With 10 seconds left in the state the deadline lies 13 seconds ahead.
        var seconds = Client.StateTimeRemaining + LeaveGrace;
        if (BringLeaveForward(seconds)) EngineLog.Warning($"Leave gameplay deadline set to {seconds} seconds from now!");
    }

    /// <returns>False when the match is left earlier already.</returns>
    private bool BringLeaveForward(int seconds)
    {
        // MaxValue stands for no deadline, so the first candidate is taken; after that only an
        // earlier one is. With 13 seconds to go, a candidate 20 seconds ahead is refused.
        var candidate = App.Clock.UtcNow.AddSeconds(seconds);
        if (candidate >= _forceLeaveTime) return false;
        _forceLeaveTime = candidate;
        return true;
    }

    private void Undress(MatchState oldState, MatchState next)
    {
        connectionProblemsPanel.Hide();
        Tell(gamestateChanged, oldState, next);
        SelectPlayer(null);
        // Told anew of the pointer, everybody shows what fits the new state.
        playerSelection.SetHover(null);
        instantReplayPanel.Hide();
        walkedWays?.Hide();
        prevSelectedPlayer = null;
        timescale = 1;
        // The new state may cut off the goal's replay before its last step, so the turn is stopped
        // here.
        if (oldState == MatchState.PostGoal) _animatingTurn = false;
        // What it waits for won't come any more.
        if (next >= MatchState.MatchOver) tutRunner?.Abandon();
        // The waiting text and its button stay through PreIntroSync. The comparisons with >= rely
        // on the order of the MatchState values.
        if (next == MatchState.PreIntroSync) return;
        waitingText.Hide();
        btnWaitingLeave.Hide();
        if (next >= MatchState.Intro) UIManager.Fader.Open();
    }

    private void UpdateHudChoreography(MatchState next)
    {
        if (next == MatchState.MatchOver)
        {
            // After a shoot-out nothing hides the winners.
            if (!match.PenaltyShootoutMode) ShowStats();
            MoveHud("intro", "stats");
        }
        else
        {
            statsPanel.Hide();
            winnerConfetti.Object.SetActive(false);
            var state = next == MatchState.Intro ? "intro" : "gameplay";
            MoveHud(state, state);
            if (next is MatchState.TurnStaging or MatchState.TurnPlayback or MatchState.PostGoal) announcer.length = 2;
        }
        UpdateSemaphores();
    }

    private void MoveHud(string clockState, string announcerState)
    {
        gameTimePanel.gameTimeChoreo?.TransitionTo(clockState);
        announcer.Object.GetComponent<Choreographer>()?.TransitionTo(announcerState);
    }

    private void Dress(MatchState oldState, MatchState next)
    {
        switch (next)
        {
            case MatchState.Intro: BeginIntro(); break;
            case MatchState.TurnStaging: BeginStaging(oldState); break;
            case MatchState.TurnPlayback: BeginPlayback(); break;
            case MatchState.PostGoal: BeginGoalReplay(); break;
            case MatchState.MatchOver: BeginEnd(); break;
            case MatchState.MatchAborted:
                SwitchToCamera(endCamera);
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
        if (!ReplayMode) return;
        // Only a replay submits here at once, and for the second client, too, if there is one.
        Client.Submit();
        MatchNetwork.GameBootstrapper.otherClient?.Submit();
    }

    private void BeginEnd()
    {
        Client.LoadLatestSnapshot();
        // The snapshot may lag behind the turn on screen. If that is turn 7 and the snapshot still
        // stands at TurnID 7, the turn is missing and gets applied; at TurnID 8 it is contained
        // already.
        if (currentAnim is { } turn && turn.TurnID >= match.TurnID)
        {
            EngineLog.Info("We need to apply the latest turn to match snapshot");
            turn.ApplyTo(match);
            UpdateSemaphores();
        }
        else EngineLog.Info("Match snapshot is up to date.");
        // A replay may have been cut off in the middle, and a goalkeeper may still lie in his corner.
        foreach (var view in Views) view.EndTurn();
        PlaceEndCamera();
        ball.RecheckPosition();
        SwitchToCamera(endCamera);
        _expectConnectionLoss = true;
        ShowEndAnnouncement();
    }

    private void UpdateSemaphores()
    {
        foreach (var board in semaphores) board.PullData();
    }

    // The beginning of a turn: the user plans.

    private bool _wasInSuddenDeath;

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
            // The match lives on, unless the user has just left it.
            _expectConnectionLoss &= !_active;
            (opponentShootoutAnswer, opponentRematchAnswer) = (Answer.Unknown, Answer.Unknown);
        }
        RememberBallPosition();
        // Without a turn, or after one that ended with OK, everybody stays where he is. Any other
        // result, such as a goal, sends the players back to their formation.
        if (currentAnim is { Type: not TurnResultType.OK }) ReturnToFormation();
        if (ActivePlayerMode) StartDirectionArrow();
        if (!_isLastTurn) AnnounceTurn();
        SwitchToCamera(match.PenaltyMode ? penaltyCamera : mainCamera);
        Client.LoadLatestSnapshot();
        if (match.PenaltyShootoutMode) UpdateViewFromMatch(true);
        (_lastHomeScore, _lastAwayScore) = (match.HomeScore, match.AwayScore);
        sortMyPlayers();
        if (GamePrefs.cameraFollowsBall) MoveCameraToBall();
        _goalSplashStarted = false;
        SelectForUser();
        if (_isLastTurn) EndReplay();
    }

    private void PresentKickOff()
    {
        ShowGroundCrests();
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
        BeginTrail(true);
    }

    private void AnnounceTurn()
    {
        if (match.PenaltyMode)
        {
            // PenaltyText reads the side and the phase from the match, and BeginStaging loads the
            // snapshot only after this announcement.
            Client.LoadLatestSnapshot();
            UpdateSemaphores();
        }
        announcer.SetText(
            match.PenaltyMode ? LocMan.Get(PenaltyText()) : LocMan.Format("GAME_TURN_ID", match.TurnID + 1), false);
    }

    private string PenaltyText()
    {
        if (!match.PenaltyShootoutMode) return "GAME_PENALTY_KICK";
        // Sudden death is announced once: the first turn announced in that phase sets the flag,
        // and later ones get the usual shoot-out texts.
        if (match.PenaltyShootoutSuddenDeathPhase && !_wasInSuddenDeath)
        {
            _wasInSuddenDeath = true;
            return "GAME_PENALTY_SUDDEN_DEATH";
        }
        if (SpectatorMode) return "GAME_PENALTY_SHOOTOUT";
        return match.PenaltyShootoutSide == MyTeamID ? "GAME_PENALTY_SHOOT" : "GAME_PENALTY_DEFEND";
    }

    private void SelectForUser()
    {
        if (!ActivePlayerMode) return;
        if (!match.PenaltyMode)
        {
            if (GamePrefs.autoselectPlayer && !TutorialActive) OnNextPlayer();
            return;
        }
        EngineLog.Info("Penalty mode!");
        if (match.PenaltyTeam == MyTeamID)
        {
            EngineLog.Info("I'm kicking, selecting first player");
            SelectPlayer(match.GetPlayer(MyTeamID, 0));
            return;
        }
        EngineLog.Info("I'm defending, selecting a goalkeeper");
        if (PlayersOf(MyTeamID).FirstOrDefault(static player => player.IsGoalkeeper) is { } goalkeeper) SelectPlayer(goalkeeper);
    }

    private void sortMyPlayers() => Array.Sort(myPlayers, distanceToBallComparer);

    /// <summary>
    /// Nearest first: squared distances of 9 and 25 give -16, which puts a before b.
    /// </summary>
    private static int distanceToBallComparer(PlayerInstance a, PlayerInstance b) => DistanceToBall(a) - DistanceToBall(b);

    /// <summary>
    /// The square keeps the order without a root: 3 tiles across and 4 along give 25.
    /// </summary>
    private static int DistanceToBall(PlayerInstance player)
    {
        var (x, y) = (player.PosX - match.BallX, player.PosY - match.BallY);
        return x * x + y * y;
    }

    /// <summary>
    /// The players are looked up only while the result is enumerated, and OfType drops empty slots.
    /// </summary>
    private static IEnumerable<PlayerInstance> PlayersOf(int team) =>
        Enumerable.Range(0, rules.PlayerCount).Select(player => match.GetPlayer(team, player)).OfType<PlayerInstance>();
}
