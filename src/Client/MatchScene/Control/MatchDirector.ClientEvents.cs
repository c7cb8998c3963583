/*
 * Reacts to what the match client reports and passes on what the user says and answers. Each event
 * goes through handleNetClientEvent to React, which picks the reaction by type, and after that to
 * the listeners of gameClientEvent. Questions after a draw, received talk and the chat box are
 * each kept by a helper made on first use, which the events and the buttons share.
 */
using EventType = Zendria.Client.MatchNetwork.Client.GenericNetworkClient.ClientEventType;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Ending;
using Zendria.Client.MatchScene.Control.Talk;
using static Zendria.Client.MatchScene.Control.SceneNews;

namespace Zendria.Client.MatchScene.Control;

// The match client's news. The launcher hands them over once per frame.
public sealed partial class MatchDirector : GameBootstrapper.NetClientEventListener
{
    public void handleNetClientEvent(GenericNetworkClient.ClientEventArgs args)
    {
        // An event may arrive before Init has taken the client over, and the reactions below need
        // one.
        netClient ??= GameBootstrapper.netClient;
        // A broken message from outside must not hold back the ones behind it.
        Try(() => React(args));
        // Outside the Try and after it, so listeners find the scene already changed by its own
        // reaction.
        Tell(gameClientEvent, args);
    }

    /// <summary>
    /// Whatever is pressed in the box, the game is left: the connection is gone either way.
    /// </summary>
    public void ConnectionLostHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData) =>
        OnLeaveGame();

    private void React(GenericNetworkClient.ClientEventArgs args)
    {
        // Types without a case need nothing from the scene itself, and neither does an accepted
        // submission while the match goes on. They still reach the listeners.
        switch (args.type)
        {
            // The new state is read from the client, not from the event.
            case EventType.StateChanged: handleStateChange(_lastState, Client.State); break;
            // By now the match may be over although what was accepted is the last turn.
            case EventType.SubmissionAccepted when args.data is MatchState.MatchOver or MatchState.MatchAborted:
                EngineLog.Info($"SubmissionAccepted for {args.data}!");
                Exit.FadeOut();
                break;
            case EventType.GamestateReset or EventType.MatchSnapshotUpdated: RecheckPositions(); break;
            case EventType.TurnPreviewReceived: ShowPreview(args.message); break;
            case EventType.ConnectionLost: LoseConnection(args.message); break;
            case EventType.EmoteReceived: ShowEmote(args.message); break;
            case EventType.ChatReceived: Talk.ShowChat(args.message, icoChat); break;
            case EventType.PenaltyShootoutResponse: Prompts.TakeShootoutAnswer(args.message); break;
            case EventType.RematchResponse: Prompts.TakeRematchAnswer(args.message); break;
            case EventType.GoToRematch: Exit.FadeToFrontEnd(); break;
            case EventType.CriticalCommunicationFailed:
                EngineLog.Warning("We have connection problems!");
                connectionProblemsPanel.Show();
                break;
            case EventType.LeaveGameplay or EventType.MatchTerminated: Exit.FadeOut(); break;
        }
    }

    private void RecheckPositions()
    {
        foreach (var view in Views) view.RecheckPosition();
        ball.RecheckPosition();
    }

    /// <summary>
    /// The message is a player's match code, and only his path is drawn anew. A code that no player
    /// has is logged and otherwise passed over.
    /// </summary>
    private void ShowPreview(string code)
    {
        EngineLog.Info("TURN PREVIEW received in gamestate");
        if (match.GetPlayerByMatchCode(code) is { } player)
        {
            EngineLog.Info("TURN PREVIEW updating in gamestate");
            actionPaths.UpdateActionFor(player);
        }
        else EngineLog.Error($"TURN PREVIEW player '{code}' not found.");
    }

    private void LoseConnection(string reason)
    {
        EngineLog.Info($"Connection lost (expected = {_expectConnectionLoss}), message = {reason}");
        // Depart sets the flag. A user who is on his way out isn't bothered with a message; anyone
        // else reads it first and leaves through its handler.
        if (_expectConnectionLoss) OnLeaveGame();
        else UIManager.DialogMgr.ShowMessageBox(LocMan.Get("GAME_CONNECTION_LOST"), LocMan.Get("DLG_OK"), ConnectionLostHandler);
    }

    /// <summary>
    /// Holds the other side's answers as well as the questions, so both the network events and the
    /// buttons must go through this one object.
    /// </summary>
    private DrawPrompts Prompts => field ??= new(shootoutConfirmation, rematchConfirmation, othersAnswer);

    public Answer opponentShootoutAnswer => Prompts.OthersShootout;

    public Answer opponentRematchAnswer => Prompts.OthersRematch;

    /// <summary>The statistics stay: only the other side's yes brings the match back.</summary>
    public void OnShootoutYes() => Prompts.AnswerShootout(Client, true);

    public void OnShootoutNo() => Prompts.AnswerShootout(Client, false);

    public void OnRematchYes() => Prompts.AnswerRematch(Client, true);

    public void OnRematchtNo() => Prompts.AnswerRematch(Client, false);

    // Stickers and chat.

    private ChatBox Chat => field ??= new(chatBoxShutter, chatBoxInput);

    private ReceivedTalk Talk => field ??= new(gameAudioSource, sounds);

    /// <summary>How many stickers and messages the user has sent.</summary>
    public int emotesSent { get; private set; }

    public int chatsSent => Chat.Sent;

    public void SendEmote(string emoteTag)
    {
        // Sent first and counted afterwards, so a call that throws isn't counted.
        Client.SendEmote(emoteTag);
        emotesSent++;
    }

    public void OnChatShow() => Chat.Show();

    public void OnChatHide() => Chat.Hide();

    public void OnChatBoxSend() => Chat.Send(Client);

    private void ShowEmote(string message)
    {
        // Without a template there is nothing to copy a sticker from, and the message is dropped.
        if (flyingEmoTemplate is { } template) Talk.ShowSticker(message, template, myCanvas, runtimeStickers, emoUnknown);
    }
}
