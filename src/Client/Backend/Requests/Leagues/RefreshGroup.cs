/*
 * Fetches the user's group and enters it even if its id is the known one, since the table may have
 * changed. Another id raises GroupChanged first; RefreshGroup follows in both cases. Without a
 * group in the reply neither is raised.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.Backend.Requests.Leagues;

/// <summary>Asks for the table of the user's group as it is now.</summary>
public sealed class RefreshGroup(VorizaRequest.ResponseHandler? handler, object? fwData) : AwaitedRequest(handler, fwData)
{
    public override string URL => "user/group";

    public override RequestTypes RequestType => RequestTypes.RefreshGroup;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.Data["group"] is not { } json)
        {
            client.Log("Got no 'group' field in response to RefreshGroup!");
            return;
        }
        var group = RecordJson.Read<Group>(json);
        client.Log("Refreshing group");
        // Compared before EnterGroup takes the group over; afterwards the ids could already match,
        // and the change would go unnoticed.
        var isNew = group.Id != client.MyGroup?.Id;
        client.EnterGroup(group, reply.Timestamp);
        if (isNew) client.InvokeEvent(this, new(MasterClient.ClientEventType.GroupChanged, data: group));
        client.InvokeEvent(this, new(MasterClient.ClientEventType.RefreshGroup, data: group));
    }
}
