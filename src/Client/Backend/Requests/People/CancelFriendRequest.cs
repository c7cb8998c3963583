/*
 * Tells the backend to drop the request between two users, removes it locally and then answers the
 * caller through Accept.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.People;

/// <summary>Takes the user's own request back, or refuses one to him.</summary>
public sealed class CancelFriendRequest(string senderID, string receiverID, VorizaRequest.ResponseHandler? handler, object? fwData)
    : FriendRequestAnswer("cancel-request", senderID, receiverID, handler, fwData)
{
    public override RequestTypes RequestType => RequestTypes.CancelFriendRequest;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        client.Log($"Friend request cancelled ({SenderID} -> {ReceiverID})");
        // The result is ignored: a request that is already gone from the list still counts as
        // cancelled.
        client.Friends.RemoveRequest(SenderID, ReceiverID);
        Accept(client, reply);
    }
}
