using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control.Hud;

namespace Zendria.Client.MatchScene.Control.Ending;

/// <summary>
/// After a draw both sides are asked for a shoot-out, and for another match if there is none. Whoever wants one hears what the
/// other side says, and whoever is still thinking hears why the question goes.
/// </summary>
internal sealed class DrawPrompts(Shutter shootout, Shutter rematch, AnnouncerController news)
{
    // Seconds without any question: whoever was about to answer the first one sees that it has gone.
    private const float Pause = 0.6f;

    private bool _wantsRematch;
    private bool _isRematchOffered;
    private float _untilRematch;

    public Answer OthersShootout { get; private set; }

    public Answer OthersRematch { get; private set; }

    /// <summary>One is shown, or the next one is about to be.</summary>
    public bool AreOpen => shootout.IsOpen || rematch.IsOpen || _untilRematch > 0;

    /// <summary>The match goes on with a shoot-out.</summary>
    public void Forget()
    {
        news.Clear();
        (OthersShootout, OthersRematch, _wantsRematch, _isRematchOffered, _untilRematch) = (Answer.Unknown, Answer.Unknown, false, false, 0);
    }

    public void Advance(float seconds)
    {
        if (_untilRematch <= 0) return;
        _untilRematch -= seconds;
        if (_untilRematch <= 0) rematch.Show();
    }

    public void Ask(GenericNetworkClient client)
    {
        // Whoever has just come back into the match heard none of the answers, and may have given his own.
        if (OthersShootout == Answer.Unknown) OthersShootout = client.PenaltyResponses.Others;
        if (OthersRematch == Answer.Unknown) OthersRematch = client.RematchResponses.Others;
        (_wantsRematch, _isRematchOffered) = (client.RematchResponses.Own == Answer.Yes, client.RematchResponses.Own != Answer.Unknown);
        // An opponent who has said yes already still waits for the user's answer. A shoot-out that nobody wins has no second one.
        var isRefused = OthersShootout == Answer.No || client.PenaltyResponses.Own == Answer.No || MatchDirector.match.PenaltyShootoutMode;
        if (_wantsRematch || !isRefused && client.PenaltyResponses.Own == Answer.Yes) ShowWaiting();
        else if (isRefused) OfferRematch();
        else
        {
            shootout.Show();
            if (OthersShootout == Answer.Yes) Tell("GAME_PENALTY_YES_RESPONSE");
        }
    }

    /// <summary>The time to answer is over.</summary>
    public void Hide()
    {
        HideRematch();
        shootout.Hide();
        news.Clear();
    }

    public void AnswerShootout(GenericNetworkClient client, bool yes)
    {
        client.RespondToPenaltyShootout(yes);
        shootout.Hide();
        if (!yes)
        {
            // That the other one wanted it would stand below the next question.
            news.Clear();
            OfferRematch();
        }
        else if (OthersShootout == Answer.Unknown) ShowWaiting();
        Qovlytics.Log(
            yes ? QAEv.YesToPenaltyShootout : QAEv.NoToPenaltyShootout, new Dictionary<string, object> { ["matchID"] = client.MatchID ?? "" });
    }

    public void AnswerRematch(GenericNetworkClient client, bool yes)
    {
        client.RespondToRematch(yes);
        rematch.Hide();
        _wantsRematch = yes;
        if (yes && OthersRematch == Answer.Unknown) ShowWaiting();
    }

    public void TakeShootoutAnswer(string message)
    {
        OthersShootout = Parse("PenaltyShootoutResponse", message);
        if (OthersShootout == Answer.Yes) Tell("GAME_PENALTY_YES_RESPONSE");
        if (OthersShootout != Answer.No) return;
        // Whoever goes on to the result counts as refusing, whatever he has wanted.
        TellRefusal(MatchDirector.netClient is { IsOpponentLate: true } ? "GAME_PENALTY_TIME_UP" : "GAME_PENALTY_NO_RESPONSE");
        shootout.Hide();
        OfferRematch();
    }

    public void TakeRematchAnswer(string message)
    {
        // A bot's refusal comes twice: from itself and from the backend.
        var isKnown = OthersRematch == Answer.No;
        OthersRematch = Parse("RematchResponse", message);
        if (OthersRematch != Answer.No || isKnown) return;
        if (_wantsRematch || _untilRematch > 0 || rematch.IsOpen) Tell(MatchDirector.netClient?.RematchRefusal ?? "POST_OTHER_PLAYER_SAID_NO");
        HideRematch();
    }

    private void TellRefusal(string key) => Tell(MatchDirector.netClient is { HasOpponentLeft: true } ? "POST_REMATCH_GONE" : key);

    /// <summary>The prompt is gone: something has to show that the yes was heard.</summary>
    private void ShowWaiting() => Tell("GAME_WAITING", true);

    private void Tell(string key, bool lasts = false)
    {
        UIManager.PlayMessage();
        news.SetText(LocMan.Get(key), lasts);
    }

    private void OfferRematch()
    {
        if (_isRematchOffered || MatchDirector.State != MatchState.MatchOver || OthersRematch == Answer.No) return;
        if (MatchDirector.netClient is { HasOpponentLeft: true } or { IsLastMeeting: true }) return;
        (_isRematchOffered, _untilRematch) = (true, Pause);
    }

    private void HideRematch()
    {
        _untilRematch = 0;
        rematch.Hide();
    }

    private static Answer Parse(string name, string message)
    {
        if (message is nameof(Answer.Yes) or nameof(Answer.No) or nameof(Answer.Unknown)) return Enum.Parse<Answer>(message);
        EngineLog.Error($"Invalid {name}, should be 'Yes', 'No' or 'Unknown', got '{message}'");
        return Answer.Unknown;
    }
}
