/*
 * Sends the user's yes or no through the match client and keeps the opponent's latest reply to
 * each question. The button handlers lead into one method per question, which sends first and then
 * hides its dialog. An incoming shoot-out reply is parsed, stored and announced, and a No leads on
 * to the rematch question, which depends on the stored rematch reply.
 */
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Ui;
using Zendria.Core.Foundation;
using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Engine;

namespace Zendria.Client.MatchScene.Control;

// After a draw both sides are asked for a shoot-out, or for another match.
public sealed partial class DoZiriVadeded
{
    public Answer opponentShootoutAnswer { get; private set; }

    public Answer opponentRematchAnswer { get; private set; }

    public void OnShootoutYes()
    {
        AnswerShootout(true);
        statsPanel.Hide();
        MoveHud("gameplay", "gameplay");
    }

    public void OnShootoutNo() => AnswerShootout(false);

    public void OnRematchYes() => AnswerRematch(true);

    public void OnRematchtNo() => AnswerRematch(false);

    private void AnswerShootout(bool yes)
    {
        Client.RespondToPenaltyShootout(yes);
        shootoutConfirmation.Hide();
        analytics?.Log(
            yes ? QAEv.YesToPenaltyShootout : QAEv.NoToPenaltyShootout, new Dictionary<string, object> { ["matchID"] = Client.MatchID ?? "" });
    }

    private void AnswerRematch(bool yes)
    {
        Client.RespondToRematch(yes);
        rematchConfirmation.Hide();
    }

    /// <summary>
    /// Yes only notifies, Unknown is stored without a word, and No closes the question and goes on
    /// to the rematch.
    /// </summary>
    private void ShowShootoutAnswer(string message)
    {
        opponentShootoutAnswer = ParseAnswer("PenaltyShootoutResponse", message);
        if (opponentShootoutAnswer == Answer.Yes) UIManager.Notifications.ShowNotification(LocMan.Get("GAME_PENALTY_YES_RESPONSE"));
        if (opponentShootoutAnswer != Answer.No) return;
        UIManager.Notifications.ShowNotification(LocMan.Get("GAME_PENALTY_NO_RESPONSE"));
        shootoutConfirmation.Hide();
        OfferRematch();
    }

    private void OfferRematch()
    {
        if (State == MatchState.MatchOver && opponentRematchAnswer != Answer.No) rematchConfirmation.Show();
    }

    /// <summary>
    /// The exact names are checked first because Enum.Parse alone would also take numeric text such
    /// as "1"; other text is logged and becomes Unknown instead of throwing.
    /// </summary>
    private static Answer ParseAnswer(string name, string message)
    {
        if (message is nameof(Answer.Yes) or nameof(Answer.No) or nameof(Answer.Unknown)) return Enum.Parse<Answer>(message);
        EngineLog.Error($"Invalid {name}, should be 'Yes', 'No' or 'Unknown', got '{message}'");
        return Answer.Unknown;
    }
}
