/*
 * Removes a friend on the backend and then from the local list, raising FriendsListReload only if
 * he was still on it. On an error the list stays as it is and RequestDenied is raised.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.People;

public sealed class RemoveFriend(string userID, VorizaRequest.ResponseHandler? handler, object? fwData) : VorizaRequest(handler, fwData)
{
    public override string URL => $"user/friends/remove/{Uri.EscapeDataString(userID)}";

    public override RequestTypes RequestType => RequestTypes.RemoveFriend;

    public override bool IsOnce => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (client.Friends.RemoveFriend(userID))
        {
            client.Log("Removed a friend from list.");
            client.InvokeEvent(this, new(MasterClient.ClientEventType.FriendsListReload));
        }
        else client.Log("Removed friend wasn't on the list?");
        client.Log($"Friend succesfully removed, request ID = {reply.RequestID}");
        // Accepted even if the list didn't hold him, since the backend has done its part.
        Accept(client, reply, "");
    }

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        client.Log($"Couldn't remove friend because (reqID = {reply.RequestID}) : {reply.firstError}");
        // The event carries the request's ID but an empty text; the reason goes to the log.
        client.InvokeEvent(this, new(MasterClient.ClientEventType.RequestDenied, "", reply.RequestID));
    }
}
