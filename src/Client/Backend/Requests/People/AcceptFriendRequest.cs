/*
 * Approves a friend request and carries the result into the local state: the friend's record goes
 * into Users, his ID into Friends, and both lists are told to reload. If the backend has judged
 * and refused it, the local request is dropped instead.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend.Requests.People;

public sealed class AcceptFriendRequest(string senderID, string receiverID, VorizaRequest.ResponseHandler? handler, object? fwData)
    : FriendRequestAnswer("approve-request", senderID, receiverID, handler, fwData)
{
    public override RequestTypes RequestType => RequestTypes.AcceptFriendRequest;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        var friend = RecordJson.Read<SimpleUser>(reply.Data.ObjectValue("user"));
        client.Users.Put(friend, reply.Timestamp);
        client.Friends.AddNewFriend(friend.UserID);
        // FriendListReload discards answers older than this moment, so a list made before the
        // approval can't be taken over and lose the new friend.
        client.LastNews = client.Moment;
        client.Log($"{RequestType} request successful.");
        Accept(client, reply);
        client.InvokeEvent(this, new(MasterClient.ClientEventType.FriendsListReload));
        client.InvokeEvent(this, new(MasterClient.ClientEventType.FriendRequestsReload));
    }

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        // He has taken it back.
        if (reply.IsJudged && client.Friends.RemoveRequest(SenderID, ReceiverID)) client.InvokeEvent(this, new(MasterClient.ClientEventType.FriendsListReload));
        base.HandleError(client, reply);
    }
}
