/*
 * Steps a recorded match through its turns on the user's demand. OnReplaySeek and
 * OnReplayPlayOneTurn do nothing without a loaded replay; otherwise RecordingControls does the
 * work and calls back AnnounceRecordedTurn and ShowRecordedTurn to title and draw a turn.
 * PrepareReplay swaps the gameplay interface for the replay one, and EndReplay shows the outcome.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Recordings;

namespace Zendria.Client.MatchScene.Control;

// A match from a file, as the scene shows it.
public sealed partial class DoZiriVadeded
{
    /// <summary>
    /// Built on first use and then kept, so the seek bar must be set before a replay call gets
    /// here.
    /// </summary>
    private RecordingControls Recording => field ??= new(seekBar, AnnounceRecordedTurn, ShowRecordedTurn);

    public void OnReplaySeek()
    {
        if (GameBootstrapper.replay is { } replay) Recording.Seek(replay, match);
    }

    public void OnReplayPlayOneTurn()
    {
        // A request outside the staging state is ignored, so a turn cannot start while another is
        // being shown.
        if (State == MatchState.TurnStaging && GameBootstrapper.replay is { } replay) Recording.PlayTurn(replay, Client, match);
    }

    private void PrepareReplay()
    {
        if (GameBootstrapper.replay is not { } replay) return;
        Log("REPLAY mode");
        Recording.Prepare(replay);
        gameplayUI.SetActive(false);
        replayUI.SetActive(true);
    }

    // After its last turn the viewer learns how it went.
    private void EndReplay()
    {
        Recording.IsEnding = false;
        UpdateSemaphores();
        // A score of 2:1 announces team 0, the home side; 1:2 announces team 1.
        if (match.HomeScore == match.AwayScore) announcer.SetText(LocMan.Get("GAME_END_DRAW"), true);
        else AnnounceWinner(match.HomeScore > match.AwayScore ? 0 : 1);
        ShowStats();
    }

    // Also for those who have seen the end.
    private void AnnounceRecordedTurn(int turn)
    {
        // Turns count from zero, so turn 0 is announced as 1.
        announcer.SetText(LocMan.Format("GAME_TURN_ID", turn + 1), false);
        if (!statsPanel.IsOpen) return;
        statsPanel.Hide();
        MoveHud("gameplay", "gameplay");
        foreach (var board in semaphores) board.PrepForGameplay();
    }

    private void ShowRecordedTurn()
    {
        UpdateViewFromMatch(false);
        BallGlow.ClearTrail();
        // UpdateViewFromMatch redraws only the paths of the user's side; a viewer sees the orders
        // of both.
        foreach (var view in Views)
        {
            view.TimelineAnimating = false;
            if (view.PlayerInstance is { } player) actionPaths.UpdateActionFor(player);
        }
        MoveCameraToBall();
    }
}
