/*
 * Sends a no to a match request, whichever side the user is on, and then clears the matching flag
 * on the friend.
 */
using Zendria.Client.Backend.Failures;
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Matchmaking;

/// <summary>Takes a match request back, or refuses one.</summary>
public sealed class CancelMatchRequest(string senderID, string receiverID, VorizaRequest.ResponseHandler? handler, object? fwData)
    : MatchRequestAnswer(senderID, receiverID, false, handler, fwData)
{
    public override RequestTypes RequestType => RequestTypes.CancelMatchRequest;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        // The backend's state differs from what was assumed, so the requests are fetched anew and
        // no flag is touched.
        if (reply.statusCode == ServerStatusCode.Wait)
        {
            client.RequestMatchRequestsReload();
            return;
        }
        // For a request from A to B, A gets (true, B) and clears the outgoing flag of B; B gets
        // (false, A) and clears the incoming flag of A. Anybody else also gets false, which the
        // next check catches.
        var (isMine, other) = SenderID == client.UserID ? (true, ReceiverID) : (false, SenderID);
        if (!isMine && ReceiverID != client.UserID)
            client.LogError($"Canceling a match request that current user is not involved in? {SenderID} -> {ReceiverID}");
        else if (!client.Friends.ContainsFriend(other))
            client.LogError($"We canceled match request {(isMine ? "sent to" : "received from")} '{other}', but that user isn't a friend?");
        else if (isMine) client.Friends[other].OutgoingMatchRequest = false;
        else client.Friends[other].IncomingMatchRequest = false;
        // Raised even when one of the errors above was logged and no flag changed.
        client.InvokeEvent(this, new(MasterClient.ClientEventType.MatchRequestCanceled));
    }

    protected override void HandleError(MasterClient client, ServerResponse reply) => throw new ServerErrorException(this, reply.firstError);
}
