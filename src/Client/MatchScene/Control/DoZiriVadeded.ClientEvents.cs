/*
 * Turns events from the match client into changes on screen, such as state steps, previews,
 * dialogs, notifications and flying stickers. handleNetClientEvent runs React inside Try and then
 * passes the same event to the gameClientEvent listeners; React chooses the handler by event type.
 * The user's answers, chat and stickers go the other way, out through Client. Between calls the
 * class remembers the last state, the opponent's two answers and how much the user has sent.
 */
using EventType = Zendria.Client.MatchNetwork.Client.GenericNetworkClient.ClientEventType;
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Hud;

namespace Zendria.Client.MatchScene.Control;

// The match client's news. The launcher hands them over once per frame.
public sealed partial class DoZiriVadeded : GameBootstrapper.NetClientEventListener
{
    private MatchState _lastState;

    public void handleNetClientEvent(GenericNetworkClient.ClientEventArgs args)
    {
        // An event can arrive before Init has taken the client, and the handlers read Client,
        // which throws on null.
        netClient ??= GameBootstrapper.netClient;
        // A broken message from outside must not hold back the ones behind it.
        Try(() => React(args));
        Tell(gameClientEvent, args);
    }

    /// <summary>
    /// The arguments are ignored: however the dialog ends, the user leaves the game.
    /// </summary>
    public void ConnectionLostHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData) =>
        OnLeaveGame();

    private void React(GenericNetworkClient.ClientEventArgs args)
    {
        switch (args.type)
        {
            case EventType.StateChanged: FollowState(); break;
            // The guard matters: an accepted submission in any other state matches no case and
            // does nothing here.
            case EventType.SubmissionAccepted when State is MatchState.MatchOver or MatchState.MatchAborted:
                EngineLog.Info($"SubmissionAccepted for {State}!");
                FadeOut();
                break;
            case EventType.GamestateReset or EventType.MatchSnapshotUpdated: RecheckPositions(); break;
            case EventType.TurnPreviewReceived: ShowPreview(args.message); break;
            case EventType.ConnectionLost: LoseConnection(args.message); break;
            case EventType.EmoteReceived: ShowEmote(args.message); break;
            case EventType.ChatReceived: ShowChat(args.message); break;
            case EventType.PenaltyShootoutResponse: ShowShootoutAnswer(args.message); break;
            // Only stored. OfferRematch reads it later and doesn't ask after a No.
            case EventType.RematchResponse: opponentRematchAnswer = ParseAnswer("RematchResponse", args.message); break;
            case EventType.GoToRematch: FadeToFrontEnd(); break;
            case EventType.CriticalCommunicationFailed:
                EngineLog.Warning("We have connection problems!");
                connectionProblemsPanel.Show();
                break;
            case EventType.LeaveGameplay or EventType.MatchTerminated: FadeOut(); break;
        }
    }

    /// <summary>
    /// The new state is stored before the handler runs, so a handler that throws doesn't cause the
    /// old step to be reported again with the next change.
    /// </summary>
    private void FollowState()
    {
        var old = _lastState;
        _lastState = Client.State;
        handleStateChange(old, _lastState);
    }

    private void RecheckPositions()
    {
        foreach (var view in Views) view.RecheckPosition();
        ball.RecheckPosition();
    }

    private void ShowPreview(string code)
    {
        EngineLog.Info("TURN PREVIEW received in gamestate");
        if (match.GetPlayerByMatchCode(code) is { } player) actionPaths.UpdateActionFor(player);
        else EngineLog.Error($"TURN PREVIEW player '{code}' not found.");
    }

    /// <summary>
    /// Both branches end in OnLeaveGame: an expected loss at once, an unexpected one after the user
    /// has closed the message.
    /// </summary>
    private void LoseConnection(string reason)
    {
        EngineLog.Info($"Connection lost (expected = {_expectConnectionLoss}), message = {reason}");
        if (_expectConnectionLoss) OnLeaveGame();
        else UIManager.DialogMgr.ShowMessageBox(LocMan.Get("GAME_CONNECTION_LOST"), LocMan.Get("DLG_OK"), ConnectionLostHandler);
    }

    // After a draw both sides are asked for a shoot-out, or for another match.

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
        // A missing match ID is logged as empty text, since the dictionary's values are declared
        // non-null.
        Qovlytics.Log(
            yes ? QAEv.YesToPenaltyShootout : QAEv.NoToPenaltyShootout, new Dictionary<string, object> { ["matchID"] = Client.MatchID ?? "" });
    }

    private void AnswerRematch(bool yes)
    {
        Client.RespondToRematch(yes);
        rematchConfirmation.Hide();
    }

    /// <summary>
    /// "No" is stored and announced, closes the question and may open the rematch dialog; "Yes"
    /// stops after the notification; "Unknown" only replaces the stored answer.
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

    /// <summary>
    /// Stays quiet outside MatchOver and after the opponent's No. An Unknown answer doesn't prevent
    /// the offer.
    /// </summary>
    private void OfferRematch()
    {
        if (State == MatchState.MatchOver && opponentRematchAnswer != Answer.No) rematchConfirmation.Show();
    }

    /// <summary>
    /// The match is case-sensitive, so "yes" is logged as invalid and counts as Unknown.
    /// </summary>
    private static Answer ParseAnswer(string name, string message)
    {
        if (message is nameof(Answer.Yes) or nameof(Answer.No) or nameof(Answer.Unknown)) return Enum.Parse<Answer>(message);
        EngineLog.Error($"Invalid {name}, should be 'Yes', 'No' or 'Unknown', got '{message}'");
        return Answer.Unknown;
    }

    // Stickers and chat. What comes from the other side is shown as plain text only.

    public const int LongestChat = 160;

    /// <summary>
    /// Received user names and sticker tags are cut to this length.
    /// </summary>
    private const int LongestName = 40;

    /// <summary>How many stickers and messages the user has sent.</summary>
    public int emotesSent { get; private set; }

    public int chatsSent { get; private set; }

    public void SendEmote(string emoteTag)
    {
        Client.SendEmote(emoteTag);
        emotesSent++;
    }

    /// <summary>
    /// Clearing first means that a draft refused earlier doesn't come back when the box is opened
    /// again.
    /// </summary>
    public void OnChatShow()
    {
        EngineLog.Info("ON CHAT SHOW");
        chatBoxInput.ClearText(false);
        chatBoxShutter.Show();
        FocusChat();
    }

    public void OnChatHide() => chatBoxShutter.Hide();

    public void OnChatBoxSend()
    {
        // Trimmed before measuring: spaces alone count as 0 and are refused, 160 characters pass,
        // 161 don't. A refused text stays in the box so that the user can shorten it.
        var text = chatBoxInput.Text.Trim();
        if (text.Length is 0 or > LongestChat)
        {
            chatBoxPoke.Poke();
            FocusChat();
            return;
        }
        Client.SendChatMessage(text);
        chatsSent++;
        // Or a second press would repeat it.
        chatBoxInput.ClearText(false);
        OnChatHide();
    }

    private void FocusChat()
    {
        EventSystem.Of(App).Select(chatBoxInput);
        chatBoxInput.Focus();
    }

    /// <summary>
    /// Name and text are cut on arrival too, because the check in OnChatBoxSend covers only what
    /// this user types.
    /// </summary>
    private void ShowChat(string message)
    {
        var chat = JsonText.ParseObject(message);
        var (name, text) = (Read(chat, "sender-username", LongestName), Read(chat, "message", LongestChat));
        EngineLog.Info("CHAT RECEIVED: " + text);
        gameAudioSource.PlayOnce(sounds.gameChatReceive);
        UIManager.Notifications.ShowNotification(name, text, icoChat);
    }

    private void ShowEmote(string message)
    {
        if (flyingEmoTemplate is not { } template) return;
        var emote = JsonText.ParseObject(message);
        var (tag, name, side) = (Read(emote, "emote", LongestName), Read(emote, "sender-username", LongestName), Read(emote, "sender-type", 8));
        var flying = template.Instantiate<FlyingEmoticonController>(myCanvas.Object);
        // An unknown tag gives no sticker; the icon then falls back to emoUnknown and still flies
        // with the sender's name.
        flying.mySticker = runtimeStickers.Get(tag);
        flying.myIcon?.Texture = flying.mySticker?.AnimationSheet?.Texture ?? emoUnknown;
        flying.myText?.Text = name;
        // Only a sticker from the other side makes a sound: a home user hears "away" but not
        // "home", and spectators hear none.
        if (!SpectatorMode && (side == "home" && !IsHome || side == "away" && !IsAway)) gameAudioSource.PlayOnce(sounds.emoticonReceive);
        EngineLog.Info($"EMOTE [{name}|{side}] : {tag}");
        // On a canvas of 1200 by 500, an unflipped "home" lands at x -400 and y 200, "away" at x
        // 400, and an unrecognised side in the middle at x 0.
        flying.Transform.LocalPosition = new Vector3(DirectionOf(side) * myCanvas.Size.X / 3, myCanvas.Size.Y / 2.5f, 0);
    }

    // Above the scoreboard of the sender's side.
    private int DirectionOf(string side) => side switch
    {
        "home" => flippedSides ? 1 : -1,
        "away" => flippedSides ? -1 : 1,
        _ => 0,
    };

    /// <summary>
    /// A missing or null value becomes empty text, and longer text is cut rather than refused. A
    /// nested object or array makes the cast throw, which ends the handler inside Try.
    /// </summary>
    private static string Read(JObject message, string key, int longest)
    {
        var text = (string?)message[key] ?? "";
        return text.Length <= longest ? text : text[..longest];
    }
}
