/*
 * Sends the social network's access token to link it with the user's account, and brings the
 * client up to date from the reply. On success HandleResponse sets the flag, refreshes the
 * account, then has TakeFriendsAndTeam reload what hangs on it, and raises SocialLinked last. On
 * refusal HandleError looks for the id of another account and gives it to the caller and to the
 * event.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend.Requests.Social;

/// <summary>
/// Ties the user's account to his one in the social network. When that one belongs to another game account already, the
/// caller gets its id.
/// </summary>
public sealed class FacebookLink : VorizaRequest
{
    public FacebookLink(string accessToken, string deepLink, ResponseHandler? handler, object? fwData) : base(handler, fwData)
    {
        RequestData = new() { ["facebook_access_token"] = accessToken };
        // The key is left out altogether when there is no link.
        if (deepLink.Length > 0) RequestData["facebook_deep_link_url"] = deepLink;
    }

    public override string URL => "user/link-fb";

    public override RequestTypes RequestType => RequestTypes.FacebookLink;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        // Not the reply itself: it holds the user's e-mail address, and logs are sent in.
        client.Log($"FBLINK RESPONSE ({reply.statusCode})");
        // Set before the user object is looked at, so the link shows even when the reply brings
        // none. Without an account nothing happens.
        client.MyAccount?.LinkedWithFacebook = true;
        if (reply.Data["user"] is not { } json)
        {
            client.LogWarning("Didn't get any user object update after FB link.");
            return;
        }
        client.Log("Got updated user object after FB link.");
        var account = client.RefreshMyAccount(json);
        if (!account.LinkedWithFacebook) client.LogError("Link with Facebook returned success, but server says LinkedWithFacebook is false");
        // The granted request outweighs the field in the user object, which the refresh has just
        // read.
        account.LinkedWithFacebook = true;
        TakeFriendsAndTeam(client, account, reply.Timestamp);
        client.InvokeEvent(this, new(MasterClient.ClientEventType.SocialLinked, data: MasterClient.ExternalAuthType.Facebook));
    }

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        // When no entry matches, Find gives a default one whose Text is null, hence the fallback
        // to an empty string.
        var other = reply.Errors.Find(static error => error is { Name: "account-id", Text.Length: > 0 }).Text ?? "";
        if (other.Length > 0)
        {
            client.Log($"Account already exists, ID = {other} (my current is {client.UserID})");
            // Reaches the caller's handler, since Tell runs after this method.
            ResponseData = other;
        }
        else client.LogError($"{RequestType} request failed");
        client.InvokeEvent(this, new(MasterClient.ClientEventType.RequestDenied, reply.firstError, reply.RequestID, other));
    }

    private void TakeFriendsAndTeam(MasterClient client, VorizaUser account, DateTime moment)
    {
        // A missing friends list counts as an empty one. Each event follows its own data, so that
        // listeners read the new state.
        client.Friends.Populate(account.Friends ?? [], moment);
        client.InvokeEvent(this, new(MasterClient.ClientEventType.FriendsListReload));
        client.TeamManager.Reload(account);
        client.Users.UpdateUser(SimpleUser.GenerateSimpleUser(account, true), moment);
        client.Log($"Team name is now '{client.Team.Name}'");
        client.InvokeEvent(this, new(MasterClient.ClientEventType.TeamReload));
    }
}
