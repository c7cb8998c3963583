using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.Backend.Requests.MatchPlay;

/// <summary>Says something in a match, or shows a sticker.</summary>
public sealed class SendChatMessage : MatchPlayRequest
{
    private readonly string _message;
    private readonly bool _isEmote;

    public SendChatMessage(string matchID, string message, bool isEmote) : base(matchID)
    {
        (_message, _isEmote) = (message, isEmote);
        RequestData = new() { ["message"] = message, ["emote"] = $"{isEmote}" };
    }

    public override string URL => $"match/send-message/{MatchID}";

    public override RequestTypes RequestType => RequestTypes.ChatMessageSend;

    public override double Timeout => 5;

    public override int Retries => 2;

    public override bool IsOnce => true;

    public override bool MatchRelated => false;

    protected override void Take(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        match.EchoTalk(_message, _isEmote);
        if (!_isEmote) return;
        // Not at the match's end: nobody may hear of that.
        client.Inventory.UpdateAvailableStickers(match.StickerCounts);
        client.NoteBooking(reply.Timestamp);
    }

    protected override void Fail(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        CountStickers(client);
        base.Fail(match, client, reply);
    }

    protected override void TakeLate(MasterClient client, ServerResponse reply) => CountStickers(client);

    /// <summary>Nothing was counted here, but the backend may have taken one. Only that is asked: a profile may know the match's end, which is then booked twice.</summary>
    private void CountStickers(MasterClient client)
    {
        if (_isEmote) client.RequestItems();
    }
}
