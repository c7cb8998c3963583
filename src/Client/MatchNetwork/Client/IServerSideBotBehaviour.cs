namespace Zendria.Client.MatchNetwork.Client;

/// <summary>Gives a bot that the backend plays human-like timing. Times are seconds left in the state.</summary>
public interface IServerSideBotBehaviour
{
    void Init(GenericNetworkClient client, UserSide botSide);

    void Update();

    void OnSubmit(MatchState state, int remainingTime);

    void OnLeave();

    void OnEmoteSend(string emote);

    void OnChatSend(string text);

    void OnStateChange(MatchState state, int remainingTime);

    void OnPenaltyResponse(bool response);

    void OnRematchResponse(bool response);
}
