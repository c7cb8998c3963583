/*
 * Compares the group in the reply with the one the client knows, and enters it only if the id
 * differs. A reply without a group or without an id changes nothing.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.Backend.Requests.Leagues;

/// <summary>Asks whether the user plays in another group since the last round has ended.</summary>
public sealed class CheckForNewGroup(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) : AwaitedRequest(handler, fwData)
{
    public override string URL => "user/group";

    public override RequestTypes RequestType => RequestTypes.CheckForNewGroup;

    /// <summary>
    /// A second check is dropped while one waits. RefreshGroup asks the same path but is another
    /// type, so neither drops the other.
    /// </summary>
    public override OverlapMode Overlapping => OverlapMode.Discard;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.Data["group"] is not { } json)
        {
            client.Log("Got no 'group' field in response to CheckForNewGroup!");
            return;
        }
        // While the client knows no group, any id that isn't empty counts as a change.
        if (json["id"]?.StrValue() is not { Length: > 0 } id || id == client.MyGroup?.Id)
        {
            client.Log("Group is still the same");
            return;
        }
        var group = RecordJson.Read<Group>(json);
        client.Log("Group changed!");
        client.EnterGroup(group, reply.Timestamp);
        client.InvokeEvent(this, new(MasterClient.ClientEventType.GroupChanged, data: group));
    }
}
