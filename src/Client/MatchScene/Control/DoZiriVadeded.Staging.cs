/*
 * Opens a turn in which the user plans. BeginStaging tidies up after the state before it,
 * announces the turn, picks the camera, loads the newest snapshot, and only then sorts the user's
 * players and selects one, since both depend on where the ball and the match now stand. Penalties
 * take their own path through the announcement, the camera and the selection.
 */
using System.Numerics;
using Zendria.Client.Services;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Ui;
using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Engine;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control;

// The beginning of a turn: the user plans.
public sealed partial class DoZiriVadeded
{
    /// <summary>
    /// Raised once sudden death has been announced, so later kicks get the shoot or defend text.
    /// </summary>
    private bool _wasInSuddenDeath;

    private void BeginStaging(MatchState oldState)
    {
        // A kick-off rebuilds the view, which refreshes the scoreboards too; an ordinary turn has
        // to refresh them itself.
        if (oldState is MatchState.PostGoal or MatchState.Intro) PresentKickOff();
        else
        {
            UIManager.GUIAudio?.PlayOnce(sounds.turnStart);
            UpdateSemaphores();
        }
        // A finished match can go on into a shootout, so the closing text has to go.
        if (oldState == MatchState.MatchOver)
        {
            EngineLog.Info("Coming back to penalty shootout!");
            announcer.HideText();
        }
        RememberBallPosition();
        // A last turn that ended in anything but OK leaves players out of place. Before the first
        // turn there is no result, and the pattern fails on null.
        if (currentAnim is { Type: not TurnResultType.OK }) ReturnToFormation();
        if (ActivePlayerMode) StartDirectionArrow();
        AnnounceTurn();
        SwitchToCamera(match.PenaltyMode ? penaltyCamera : mainCamera);
        Client.LoadLatestSnapshot();
        // Must follow the load, or the shootout would be drawn from the previous snapshot.
        if (match.PenaltyShootoutMode) UpdateViewFromMatch(true);
        (_lastHomeScore, _lastAwayScore) = (match.HomeScore, match.AwayScore);
        // Distances are measured to the snapshot's ball, so the sort waits for the load.
        sortMyPlayers();
        if (GamePrefs.cameraFollowsBall) MoveCameraToBall();
        _goalSplashStarted = false;
        SelectForUser();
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
        // PenaltyText reads the phase and the shooting side, so the snapshot has to be fresh
        // before the text is chosen.
        if (match.PenaltyMode)
        {
            Client.LoadLatestSnapshot();
            UpdateSemaphores();
        }
        announcer.SetText(
            match.PenaltyMode ? LocMan.Get(PenaltyText()) : LocMan.Format("GAME_TURN_ID", match.TurnID + 1), false);
    }

    /// <summary>
    /// Choosing a text can change state: the first call in sudden death raises the flag. That case
    /// comes before the spectator's, so spectators see the announcement too.
    /// </summary>
    private string PenaltyText()
    {
        if (!match.PenaltyShootoutMode) return "GAME_PENALTY_KICK";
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
            // A running tutorial leads the player, so nothing is selected for the user.
            if (GamePrefs.autoselectPlayer && !TutorialActive) OnNextPlayer();
            return;
        }
        EngineLog.Info("Penalty mode!");
        // The kicking side gets its player 0, the defending side its first goalkeeper. If it has
        // none, the selection stays as it was.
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
    /// Negative when a is nearer, which puts the nearest first. With the ball at (5, 5), a at (7,
    /// 6) gives 4 + 1 = 5 and b at (5, 8) gives 9; 5 - 9 = -4, so a leads.
    /// </summary>
    private static int distanceToBallComparer(PlayerInstance a, PlayerInstance b) => DistanceToBall(a) - DistanceToBall(b);

    /// <summary>
    /// Left squared, since the order is the same without the root.
    /// </summary>
    private static int DistanceToBall(PlayerInstance player)
    {
        var (x, y) = (player.PosX - match.BallX, player.PosY - match.BallY);
        return x * x + y * y;
    }

    /// <summary>
    /// Evaluated anew on each enumeration, so it reads the match of that moment. Slots without a
    /// player are left out.
    /// </summary>
    private static IEnumerable<PlayerInstance> PlayersOf(int team) =>
        Enumerable.Range(0, rules.PlayerCount).Select(player => match.GetPlayer(team, player)).OfType<PlayerInstance>();
}
