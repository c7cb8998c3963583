/*
 * Fetches the friends list, feeds it to Friends and raises FriendsListStatusRefresh only if
 * something shown has changed. To find out, it compares a snapshot from before Populate with one
 * from after it.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend.Requests.People;

/// <summary>Asked again and again while friends are shown, so only what is new is told.</summary>
public sealed class FriendListReload(VorizaRequest.ResponseHandler? handler, object? fwData) : VorizaRequest(handler, fwData)
{
    public override string URL => "user/friends";

    public override RequestTypes RequestType => RequestTypes.FriendListReload;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    public override bool Important => false;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        // AcceptFriendRequest moves LastNews forward, so an older answer may lack the newest
        // friend. It is dropped and the list is asked for again.
        if (reply.Timestamp < client.LastNews)
        {
            client.RequestFriendsListReload();
            return;
        }
        var before = Shown(client);
        client.Friends.Populate(RecordJson.ReadMap<FriendSimpleUser>(reply.Data.ObjectValue("friends")), reply.Timestamp);
        if (!before.SequenceEqual(Shown(client))) client.InvokeEvent(this, new(MasterClient.ClientEventType.FriendsListStatusRefresh));
    }

    /// <summary>
    /// Copies the values into new tuples, so Populate can't alter an earlier snapshot. The order
    /// counts too: the same friends in another order also raise the event.
    /// </summary>
    private static List<(string, bool, string, string, int)> Shown(MasterClient client) => [.. client.Friends.Select(static friend =>
        (friend.UserID, friend.IsOnline, friend.SimpleAccount.TeamName, friend.SimpleAccount.Customizations, friend.SimpleAccount.Rating))];
}
