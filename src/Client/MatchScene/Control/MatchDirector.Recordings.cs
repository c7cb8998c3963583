/*
 * Shows a recorded match through the same states as a live one, steered by a seek bar and a
 * button. PrepareReplay builds _recording if GameBootstrapper holds a replay, and swaps the live
 * controls for those of the replay. From then on the recording follows the state changes it is
 * told of, and its TurnShown and Ended events lead to ShowRecordedTurn and EndReplay.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Recordings;

namespace Zendria.Client.MatchScene.Control;

// A match from a file, as the scene shows it.
public sealed partial class MatchDirector
{
    /// <summary>None in a live match.</summary>
    private RecordingControls? _recording;

    /// <summary>On the match clock, in seconds.</summary>
    public int GameTimeLeft => _recording?.TimeLeft ?? Client.GameTimeRemaining;

    public void OnReplaySeek()
    {
        // Without a recording this compares null with false, so no turn is left.
        if (_recording?.Seek(State) == false) LeaveRecordedTurn();
    }

    public void OnReplayPlayOneTurn()
    {
        if (State == MatchState.TurnStaging) _recording?.PlayTurn();
        else if (State == MatchState.PostGoal) LeaveRecordedTurn();
    }

    private void PrepareReplay()
    {
        if (GameBootstrapper.replay is not { } replay) return;
        Log("REPLAY mode");
        _recording = new RecordingControls(replay, seekBar, playTurnButton);
        _recording.TurnShown += ShowRecordedTurn;
        _recording.Ended += EndReplay;
        // Undress tells this before Dress runs, so the recording has heard of the new state when
        // Dress asks for IsLeavingTurn.
        gamestateChanged += (_, state) => _recording.Follow(state);
        gameplayUI.SetActive(false);
        replayUI.SetActive(true);
    }

    private void LeaveRecordedTurn()
    {
        Player.Stop();
        Client.Submit();
    }

    // After its last turn the viewer learns how it went.
    private void EndReplay()
    {
        UpdateSemaphores();
        if (match.HomeScore == match.AwayScore) announcer.SetText(LocMan.Get("GAME_END_DRAW"), true);
        else AnnounceWinner(match.HomeScore > match.AwayScore ? 0 : 1);
        ShowStats();
    }

    private void ShowRecordedTurn()
    {
        announcer.SetText(Title.Write(match), false);
        if (statsPanel.IsOpen) HideStats();
        SwitchToCamera(match.PenaltyMode ? penaltyCamera : mainCamera);
        Goal.RememberScore(match);
        foreach (var board in semaphores) board.PullXP();
        UpdateViewFromMatch(false);
        BallGlow.ClearTrail();
        foreach (var view in Views)
        {
            // A view caught in the middle of a turn must not go on moving along its old timeline.
            view.TimelineAnimating = false;
            if (view.PlayerInstance is { } player) actionPaths.UpdateActionFor(player);
        }
        MoveCameraToBall();
    }

    // Also for those who have seen the end.
    private void HideStats()
    {
        statsPanel.Hide();
        MoveHud("gameplay", "gameplay");
        foreach (var board in semaphores) board.PrepForGameplay();
    }
}
