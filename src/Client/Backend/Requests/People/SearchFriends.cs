/*
 * Sends a part of a name to the backend and hands the caller the users it finds. A reply without
 * 'users' is denied, while an empty list is accepted as a search without results.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend.Requests.People;

/// <summary>Finds users by a part of their name. The caller gets the list.</summary>
public sealed class SearchFriends : AwaitedRequest
{
    /// <summary>
    /// Kept for the log lines; the backend gets the term from RequestData.
    /// </summary>
    private readonly string _term;

    public SearchFriends(string term, ResponseHandler? handler, object? fwData) : base(handler, fwData)
    {
        _term = term;
        RequestData = new() { ["username"] = term };
    }

    public override string URL => "user/search";

    public override RequestTypes RequestType => RequestTypes.SearchFriends;

    // The user can do nothing meanwhile.
    public override double Timeout => PollTimeout;

    /// <summary>
    /// One only, for the same reason: each further try would make the user wait longer.
    /// </summary>
    public override int Retries => 1;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.Data["users"] is not { } json)
        {
            client.Log($"Got no 'users' field in response to SearchFriends! ({_term})\nFull response:\n{reply.RawText}");
            Deny(client, reply, "No 'users' field");
            return;
        }
        var users = RecordJson.ReadList<SimpleUser>(json);
        client.Log($"Search for '{_term}' yielded {users.Count} results.");
        foreach (var user in users) client.Log($"User result: {user.Username}");
        // The caller gets the whole list, but the users found aren't put into client.Users here.
        ResponseData = users;
        Accept(client, reply);
    }
}
