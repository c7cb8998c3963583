using Newtonsoft.Json.Linq;
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Social;

/// <summary>
/// Lets the next start log in with the game account that belongs to the user of the social network. This session goes on
/// as it is. The caller gets what was saved.
/// </summary>
public sealed class FacebookRelogin : AwaitedRequest
{
    public FacebookRelogin(string accessToken, string pushToken, ResponseHandler? handler, object? fwData) : base(handler, fwData) =>
        RequestData = new() { ["facebook_access_token"] = accessToken, ["fcm"] = pushToken };

    public override string URL => $"auth/f-relogin?client-v={MasterClient.PROTOCOL_VERSION}";

    public override RequestTypes RequestType => RequestTypes.FacebookRelogin;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        var tokens = reply.Data["tokens"] as JObject;
        if (tokens == null) client.LogError("We didn't get any tokens");
        if (tokens?.StrOrEmpty("access_token") is { Length: > 0 } access && tokens.StrOrEmpty("refresh_token") is { Length: > 0 } refresh)
        {
            client.SaveTokens(access, refresh);
            ResponseData = client.StoredLoginInfo;
            Accept(client, reply, "");
        }
        else Deny(client, reply, "No tokens sent");
    }
}
