using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Simulation.Replays;

namespace Zendria.Client.MatchScene.Control;

// A match from a file: the user moves between its turns and plays them one by one.
public sealed partial class DoZiriVadeded
{
    private int _lastSeekedTurn;
    private bool _isLastTurn;

    public void OnReplaySeek()
    {
        if (GameBootstrapper.replay is not { } replay) return;
        var turn = (int)MathF.Round(seekBar.Value);
        if (turn == _lastSeekedTurn) return;
        _lastSeekedTurn = turn;
        EngineLog.Info($"SEEK TO {turn} / {replay.TurnCount - 1}");
        PresentTurn();
        SeekClients(replay, turn);
        replay.SeekToTurnStart(turn, null);
        ApplySubmissions(replay, match, match);
        ShowSeekedTurn();
    }

    /// <summary>Lets the local server resolve the recorded orders of this turn.</summary>
    public void OnReplayPlayOneTurn()
    {
        if (State != MatchState.TurnStaging || GameBootstrapper.replay is not { } replay) return;
        PresentTurn();
        SeekClients(replay, _lastSeekedTurn);
        replay.SeekToTurnStart(_lastSeekedTurn, null);
        if (GameBootstrapper.otherClient is not { CurrentMatch: { } others } other) return;
        ApplySubmissions(replay, match, others);
        ShowSeekedTurn();
        SubmitOrders(Client, match, 0);
        SubmitOrders(other, others, 1);
        _isLastTurn = _lastSeekedTurn >= replay.TurnCount - 1;
        if (_isLastTurn) return;
        _lastSeekedTurn++;
        seekBar.Value = _lastSeekedTurn;
    }

    private void PrepareReplay()
    {
        if (GameBootstrapper.replay is not { } replay) return;
        Log("REPLAY mode");
        seekBar.SetWithoutNotify(0, replay.TurnCount - 1, 0);
        gameplayUI.SetActive(false);
        replayUI.SetActive(true);
    }

    // No server ends a recorded match: after its last turn the viewer learns how it went.
    private void EndReplay()
    {
        _isLastTurn = false;
        if (match.HomeScore == match.AwayScore) Announce(LocMan.Get("GAME_END_DRAW"));
        else AnnounceWinner(match.HomeScore > match.AwayScore ? 0 : 1);
        ShowStats();
    }

    // Also for those who have seen the end.
    private void PresentTurn()
    {
        announcer.SetText(LocMan.Format("GAME_TURN_ID", _lastSeekedTurn + 1), false);
        if (!statsPanel.IsOpen) return;
        statsPanel.Hide();
        MoveHud("gameplay", "gameplay");
        foreach (var board in semaphores) board.PrepForGameplay();
    }

    private static void SeekClients(ReplayDecoder replay, int turn)
    {
        foreach (var copy in GameBootstrapper.MatchCopies) replay.SeekToTurnStart(turn, copy);
    }

    private static void ApplySubmissions(ReplayDecoder replay, MatchSnapshot home, MatchSnapshot away)
    {
        home.DeserializeActionsFromJSON(JArray.Parse(replay.CurrentTurn.HomeTurnSubmission), true, false);
        away.DeserializeActionsFromJSON(JArray.Parse(replay.CurrentTurn.AwayTurnSubmission), false, true);
    }

    /// <summary>Submits what a team's players are to do. A client sends only what it was told of.</summary>
    public static void SubmitOrders(GenericNetworkClient client, MatchSnapshot orders, int team)
    {
        client.AIEnabled = false;
        for (var i = 0; orders.GetPlayer(team, i) is { } player; i++) client.UpdateActionPreview(player);
        client.Submit();
    }

    private void ShowSeekedTurn()
    {
        UpdateViewFromMatch(false);
        BallTrail?.Clear();
        foreach (var view in Views)
        {
            view.TimelineAnimating = false;
            if (view.PlayerInstance is { } player) actionPaths.UpdateActionFor(player);
        }
        MoveCameraToBall();
    }
}
