using Zendria.Client.Backend.Http;
using Zendria.Client.Metagame;
using Zendria.Core.Records;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend.Requests.People;

/// <summary>The caller gets the request that now waits for its answer.</summary>
public sealed class SendFriendRequest(string userID, VorizaRequest.ResponseHandler? handler, object? fwData) : AwaitedRequest(handler, fwData)
{
    public override string URL => $"user/friends/add/{Uri.EscapeDataString(userID)}";

    public override RequestTypes RequestType => RequestTypes.SendFriendRequest;

    public override bool IsOnce => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        client.Log($"Friend request sent to '{userID}', full response:\n{reply.RawText}");
        if (reply.Data["user"] is { } json) Note(client, RecordJson.Read<SimpleUser>(json));
        else client.Log("Didn't get peer info.");
        Accept(client, reply);
    }

    private void Note(MasterClient client, SimpleUser receiver)
    {
        var request = new FriendsList.Request(client.Users[client.UserID], receiver);
        ResponseData = request;
        // Two who ask each other are friends at once, and the news of that may come first.
        if (!client.Friends.ContainsFriend(receiver.UserID)) client.Friends.OutgoingFriendRequests.Add(request);
        client.Log($"Got peer info : {receiver.Username} ({receiver.UserID})");
    }
}
