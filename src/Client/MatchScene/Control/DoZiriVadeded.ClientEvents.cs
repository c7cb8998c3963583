using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Ui;
using Zendria.Core.Simulation;
using Zendria.Engine;
using EventType = Zendria.Client.MatchNetwork.Client.GenericNetworkClient.ClientEventType;

namespace Zendria.Client.MatchScene.Control;

// The match client's news. The launcher hands them over once per frame.
public sealed partial class DoZiriVadeded : GameBootstrapper.NetClientEventListener
{
    private MatchState _lastState;

    public void handleNetClientEvent(GenericNetworkClient.ClientEventArgs args)
    {
        netClient ??= GameBootstrapper.netClient;
        // A broken message from outside must not hold back the ones behind it.
        Try(() => React(args));
        Tell(gameClientEvent, args);
    }

    public void ConnectionLostHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData) =>
        OnLeaveGame();

    private void React(GenericNetworkClient.ClientEventArgs args)
    {
        switch (args.type)
        {
            case EventType.StateChanged: FollowState(); break;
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
            case EventType.RematchResponse: opponentRematchAnswer = ParseAnswer("RematchResponse", args.message); break;
            case EventType.GoToRematch: FadeToFrontEnd(); break;
            case EventType.CriticalCommunicationFailed:
                EngineLog.Warning("We have connection problems!");
                connectionProblemsPanel.Show();
                break;
            case EventType.LeaveGameplay or EventType.MatchTerminated: FadeOut(); break;
        }
    }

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

    private void LoseConnection(string reason)
    {
        EngineLog.Info($"Connection lost (expected = {_expectConnectionLoss}), message = {reason}");
        if (_expectConnectionLoss) OnLeaveGame();
        else UIManager.DialogMgr.ShowMessageBox(LocMan.Get("GAME_CONNECTION_LOST"), LocMan.Get("DLG_OK"), ConnectionLostHandler);
    }
}
