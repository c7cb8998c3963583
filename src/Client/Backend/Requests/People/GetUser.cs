/*
 * Loads one user's profile and stores what comes with it: the account and score in Users, the
 * group in Metagame. The user's own account goes through RefreshMyAccount, and his squad and
 * leagues are rechecked. A missing score or group is only logged, but a missing account denies the
 * request.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend.Requests.People;

/// <summary>All that may be known of a user. The caller gets his account.</summary>
public sealed class GetUser(string userID, VorizaRequest.ResponseHandler? handler, object? fwData) : AwaitedRequest(handler, fwData)
{
    public override string URL => $"user/{Uri.EscapeDataString(userID)}";

    public override RequestTypes RequestType => RequestTypes.GetUser;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.Data["user"] is not { } json)
        {
            client.Log($"Got no 'user' field in response to GetUser! ({userID})\nFull response:\n{reply.RawText}");
            Deny(client, reply, "No 'user' field");
            return;
        }
        var user = userID == client.UserID ? client.RefreshMyAccount(json) : RecordJson.Read<VorizaUser>(json);
        client.Log($"Got a user! {user.Username}");
        client.Users.Put(user, reply.Timestamp);
        if (userID == client.UserID)
        {
            client.RecheckSquad(reply.Timestamp);
            client.RecheckLeagues(reply.Timestamp);
        }
        // Set before Accept, so that the account is in place when the caller is answered.
        ResponseData = user;
        if (Find(client, reply, "user-score", "score", user) is { } score) client.Users.Put(RecordJson.Read<VorizaUserScore>(score), reply.Timestamp);
        if (Find(client, reply, "group", "group", user) is { } group) client.Metagame.PutGroup(RecordJson.Read<Group>(group), reply.Timestamp);
        Accept(client, reply);
    }

    /// <summary>
    /// Returns null for a missing field, after logging it, so the caller's pattern skips that part.
    /// The key is the reply's field and the name is for the log: 'user-score' is logged as 'score'.
    /// </summary>
    private static JToken? Find(MasterClient client, ServerResponse reply, string key, string name, VorizaUser user)
    {
        var found = reply.Data[key];
        if (found == null) client.Log($"No {name} for user '{user.Username}'!");
        return found;
    }
}
