using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.MatchScene.Control.Ending;

/// <summary>After a draw both sides are asked for a shoot-out, or for another match.</summary>
internal sealed class DrawPrompts(Shutter shootout, Shutter rematch)
{
    private bool _wantsRematch;

    public Answer OthersShootout { get; private set; }

    public Answer OthersRematch { get; private set; }

    public void Forget() => (OthersShootout, OthersRematch) = (Answer.Unknown, Answer.Unknown);

    public void Ask()
    {
        // An opponent who has said yes already still waits for the user's answer.
        if (OthersShootout == Answer.No) OfferRematch();
        else shootout.Show();
    }

    /// <summary>The time to answer is over.</summary>
    public void Hide()
    {
        rematch.Hide();
        shootout.Hide();
    }

    public void AnswerShootout(GenericNetworkClient client, bool yes)
    {
        client.RespondToPenaltyShootout(yes);
        shootout.Hide();
        if (yes) TellWaiting(OthersShootout);
        Qovlytics.Log(
            yes ? QAEv.YesToPenaltyShootout : QAEv.NoToPenaltyShootout, new Dictionary<string, object> { ["matchID"] = client.MatchID ?? "" });
    }

    public void AnswerRematch(GenericNetworkClient client, bool yes)
    {
        client.RespondToRematch(yes);
        rematch.Hide();
        _wantsRematch = yes;
        if (yes) TellWaiting(OthersRematch);
    }

    public void TakeShootoutAnswer(string message)
    {
        OthersShootout = Parse("PenaltyShootoutResponse", message);
        if (OthersShootout == Answer.Yes) UIManager.Notifications.ShowNotification(LocMan.Get("GAME_PENALTY_YES_RESPONSE"));
        if (OthersShootout != Answer.No) return;
        UIManager.Notifications.ShowNotification("", LocMan.Get("GAME_PENALTY_NO_RESPONSE"), timeout: 5);
        shootout.Hide();
        OfferRematch();
    }

    public void TakeRematchAnswer(string message)
    {
        OthersRematch = Parse("RematchResponse", message);
        if (OthersRematch == Answer.No && _wantsRematch) UIManager.Notifications.ShowNotification(LocMan.Get("POST_OTHER_PLAYER_SAID_NO"));
    }

    /// <summary>The prompt is gone: something has to show that the yes was heard.</summary>
    private static void TellWaiting(Answer others)
    {
        if (others != Answer.Yes) UIManager.Notifications.ShowNotification(LocMan.Get("GAME_WAITING"));
    }

    private void OfferRematch()
    {
        if (DoZiriVadeded.State == MatchState.MatchOver && OthersRematch != Answer.No) rematch.Show();
    }

    private static Answer Parse(string name, string message)
    {
        if (message is nameof(Answer.Yes) or nameof(Answer.No) or nameof(Answer.Unknown)) return Enum.Parse<Answer>(message);
        EngineLog.Error($"Invalid {name}, should be 'Yes', 'No' or 'Unknown', got '{message}'");
        return Answer.Unknown;
    }
}
