/*
 * Says yes to a friend's match request and reports the acceptance, with the ID from the reply, to
 * the waiting caller and to the client's listeners.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Matchmaking;

/// <summary>The challenged friend wants to play. The challenger still has to confirm.</summary>
public sealed class AcceptMatchRequest(string senderID, string receiverID, VorizaRequest.ResponseHandler? handler, object? fwData)
    : MatchRequestAnswer(senderID, receiverID, true, handler, fwData)
{
    public override RequestTypes RequestType => RequestTypes.AcceptMatchRequest;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        // When the request was withdrawn, IsTooLate has already denied the caller and asked for a
        // reload, so no acceptance may follow.
        if (IsTooLate(client, reply)) return;
        client.Log($"{RequestType} request successful.");
        Accept(client, reply);
        var id = reply.Data.StrOrEmpty("id");
        client.InvokeEvent(this, new(MasterClient.ClientEventType.MatchRequestAccepted, id, 0, id));
    }
}
