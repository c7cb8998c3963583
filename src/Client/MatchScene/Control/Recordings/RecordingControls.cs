using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Simulation.Replays;

namespace Zendria.Client.MatchScene.Control.Recordings;

/// <summary>A match from a file: the user moves between its turns and plays them one by one.</summary>
/// <param name="announce">Tells the turn that begins.</param>
/// <param name="show">Puts the picture in line with the match, which stands at the turn's beginning now.</param>
public sealed class RecordingControls(Slider seekBar, Action<int> announce, Action show)
{
    private int _turn;

    /// <summary>The last turn is being played. No server ends a recorded match.</summary>
    public bool IsEnding { get; set; }

    public void Prepare(ReplayDecoder replay) => seekBar.SetWithoutNotify(0, replay.TurnCount - 1, 0);

    /// <summary>Goes to the turn that the bar shows.</summary>
    public void Seek(ReplayDecoder replay, MatchSnapshot match)
    {
        var turn = (int)MathF.Round(seekBar.Value);
        if (turn == _turn) return;
        _turn = turn;
        EngineLog.Info($"SEEK TO {turn} / {replay.TurnCount - 1}");
        announce(turn);
        GoToTurn(replay);
        ApplySubmissions(replay, match, match);
        show();
    }

    /// <summary>Lets the local server resolve the recorded orders of this turn.</summary>
    public void PlayTurn(ReplayDecoder replay, GenericNetworkClient client, MatchSnapshot match)
    {
        announce(_turn);
        GoToTurn(replay);
        if (GameBootstrapper.otherClient is not { CurrentMatch: { } others } other) return;
        ApplySubmissions(replay, match, others);
        show();
        SubmitOrders(client, match, 0);
        SubmitOrders(other, others, 1);
        IsEnding = _turn >= replay.TurnCount - 1;
        if (IsEnding) return;
        _turn++;
        seekBar.Value = _turn;
    }

    /// <summary>Submits what a team's players are to do. A client sends only what it was told of.</summary>
    public static void SubmitOrders(GenericNetworkClient client, MatchSnapshot orders, int team)
    {
        client.AIEnabled = false;
        for (var i = 0; orders.GetPlayer(team, i) is { } player; i++) client.UpdateActionPreview(player);
        client.Submit();
    }

    private void GoToTurn(ReplayDecoder replay)
    {
        foreach (var copy in GameBootstrapper.MatchCopies) replay.SeekToTurnStart(_turn, copy);
        replay.SeekToTurnStart(_turn, null);
    }

    private static void ApplySubmissions(ReplayDecoder replay, MatchSnapshot home, MatchSnapshot away)
    {
        home.DeserializeActionsFromJSON(JArray.Parse(replay.CurrentTurn.HomeTurnSubmission), true, false);
        away.DeserializeActionsFromJSON(JArray.Parse(replay.CurrentTurn.AwayTurnSubmission), false, true);
    }
}
