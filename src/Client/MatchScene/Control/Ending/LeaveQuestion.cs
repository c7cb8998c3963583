using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.MatchScene.Control.Ending;

/// <summary>What whoever wants to leave a running match is asked: he reads what it costs. The match goes on meanwhile, and the question with it.</summary>
public sealed class LeaveQuestion(DialogManager boxes)
{
    private int _box = -1;
    private string _text = "";
    private Action _leave = static () => { };

    public bool IsOpen => _box >= 0 && boxes.HasDialog(_box);

    private static string Text => LocMan.Get(GameBootstrapper.netClient switch
    {
        _ when GameBootstrapper.tutorial => "GAME_LEAVE_TRAINING",
        _ when GameBootstrapper.launchMode == GameBootstrapper.LaunchMode.LocalPractice => "GAME_LEAVE_PRACTICE",
        // Only a match in which a turn was played counts. With his own turn on its way, that may have happened already.
        VorizaNetworkClient { State: MatchState.TurnStaging, SubmittedThisTurn: true, CurrentMatch: { TurnID: 0 } } => "GAME_LEAVE_FIRST_TURN",
        VorizaNetworkClient { State: <= MatchState.TurnStaging, CurrentMatch: null or { TurnID: 0 } } => "GAME_LEAVE_EARLY",
        // A stopped server forgets the match, and nobody here can tell that from a broken connection.
        _ when StaticData.masterClient is { IsCutOff: true } => "GAME_LEAVE_SILENT",
        _ => "GAME_LEAVE_CONFIRM",
    });

    /// <param name="leave">For whoever still wants to.</param>
    public void Ask(Action leave)
    {
        (_text, _leave) = (Text, leave);
        _box = boxes.ShowQuestionBox(_text, OnAnswer);
    }

    /// <summary>Nobody agrees to what isn't true any more: asks anew, or not at all once the match has ended.</summary>
    public void Follow()
    {
        if (!IsOpen) return;
        var isOver = GameBootstrapper.netClient is { State: >= MatchState.MatchOver };
        if (!isOver && _text == Text) return;
        boxes.CancelDialog(_box);
        if (!isOver) Ask(_leave);
    }

    private void OnAnswer(int dialogID, DialogManager.DialogResult answer, object? forwardedData, object? resultData)
    {
        _box = -1;
        if (answer == DialogManager.DialogResult.Yes) _leave();
    }
}
