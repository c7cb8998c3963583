using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork.Server;
using Zendria.Client.Ui.Controls;
using Zendria.Core.Simulation.Replays;

namespace Zendria.Client.MatchScene.Control.Recordings;

/// <summary>A match from a file: the user moves between its turns and plays them one by one.</summary>
public sealed class RecordingControls
{
    private readonly ReplayDecoder _replay;
    private readonly Slider _seekBar;
    private readonly CustomButton _playButton;
    private readonly Label? _caption;
    private int _turn;

    /// <summary>To be shown once the match is planned again.</summary>
    private int _next;

    public RecordingControls(ReplayDecoder replay, Slider seekBar, CustomButton playButton)
    {
        (_replay, _seekBar, _playButton) = (replay, seekBar, playButton);
        _caption = playButton.Object.GetComponentInChildren<Label>();
        seekBar.WholeNumbers = true;
        seekBar.SetWithoutNotify(0, replay.TurnCount - 1, 0);
        // The server rewards quick planning, by a clock that stands still.
        GameBootstrapper.netServer?.ServerEvent += (_, happened) =>
        {
            if (happened.type == ServerEventType.TurnSubmitted && GameBootstrapper.netServer?.CurrentMatch is { } match) replay.RestorePoints(match);
        };
    }

    /// <summary>Everybody's match stands at the beginning of another turn.</summary>
    public event Action? TurnShown;

    /// <summary>The last turn was played. No server ends a recorded match.</summary>
    public event Action? Ended;

    /// <summary>On the match clock, in seconds, when the shown turn was planned.</summary>
    public int TimeLeft => _replay.CurrentTurn.MatchTimeRemaining;

    /// <summary>The user has gone elsewhere in the middle of a turn.</summary>
    public bool IsLeavingTurn => _next != _turn + 1;

    /// <summary>Says what a press on the button does now.</summary>
    public void Follow(MatchState state)
    {
        _playButton.Interactable = state is MatchState.TurnStaging or MatchState.PostGoal;
        _caption?.Text = state switch
        {
            MatchState.TurnStaging => LocMan.Format("REPLAY_PLAY_TURN", _turn + 1),
            MatchState.PostGoal => LocMan.Get("GAME_TURN_SKIP"),
            _ => LocMan.Get("GAME_TURN_WATCH"),
        };
    }

    /// <summary>The match waits for the orders of a turn.</summary>
    public void Arrive()
    {
        if (_next < _replay.TurnCount) Show(_next);
        else Ended?.Invoke();
    }

    /// <summary>Goes to the turn that the bar shows.</summary>
    /// <returns>False while another one is played: that has to end first.</returns>
    public bool Seek(MatchState state)
    {
        _next = (int)_seekBar.Value;
        if (state != MatchState.TurnStaging) return false;
        if (_next != _turn) Show(_next);
        return true;
    }

    /// <summary>Lets the local server resolve the recorded orders of this turn.</summary>
    public void PlayTurn()
    {
        if (GameBootstrapper.netClient is not { CurrentMatch: { } match } home || GameBootstrapper.otherClient is not { } away) return;
        // The last turn may be played again.
        if (_next != _turn) Show(_turn);
        SubmitOrders(home, match, 0);
        SubmitOrders(away, match, 1);
        _next = _turn + 1;
    }

    /// <summary>Submits what a team's players are to do. A client sends only what it was told of.</summary>
    public static void SubmitOrders(GenericNetworkClient client, MatchSnapshot orders, int team)
    {
        client.AIEnabled = false;
        for (var i = 0; orders.GetPlayer(team, i) is { } player; i++) client.UpdateActionPreview(player);
        client.Submit();
    }

    private void Show(int turn)
    {
        EngineLog.Info($"SEEK TO {turn} / {_replay.TurnCount - 1}");
        _turn = _next = turn;
        _seekBar.SetWithoutNotify(turn);
        foreach (var copy in GameBootstrapper.MatchCopies)
        {
            _replay.SeekToTurnStart(turn, copy);
            _replay.RestorePoints(copy);
            copy.DeserializeActionsFromJSON(JArray.Parse(_replay.CurrentTurn.HomeTurnSubmission), true, false);
            copy.DeserializeActionsFromJSON(JArray.Parse(_replay.CurrentTurn.AwayTurnSubmission), false, true);
        }
        Follow(MatchState.TurnStaging);
        TurnShown?.Invoke();
    }
}
