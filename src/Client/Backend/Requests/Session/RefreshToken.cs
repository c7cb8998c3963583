/*
 * Trades the old access token and the refresh token for a new access token. HandleResponse hands a
 * usable token to the client and saves, while HandleError turns a judged refusal into one client
 * event and leaves an unjudged one at a log line.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;

namespace Zendria.Client.Backend.Requests.Session;

public sealed class RefreshToken : VorizaRequest
{
    public RefreshToken(string oldToken, string refreshToken) =>
        RequestData = new() { ["old_token"] = oldToken, ["refresh_token"] = refreshToken };

    public override string URL => $"auth/token/refresh?client-v={MasterClient.PROTOCOL_VERSION}";

    public override RequestTypes RequestType => RequestTypes.RefreshToken;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.Data["access_token"] is not { } token)
        {
            client.LogError("No access token found in response!");
            return;
        }
        client.Log("Got new access token! (manual refresh)");
        // Takes only a text of 1 to LongestToken - 1 characters. With any other, nothing is taken
        // or saved.
        if (token.StrValue() is not { Length: > 0 and < MasterClient.LongestToken } text) return;
        // Comes before SaveTokens, which gets no token passed and relies on what the client holds.
        client.TakeAccessToken(text);
        client.SaveTokens();
    }

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        client.LogError($"{RequestType} request failed, error : {reply.firstError}");
        // Nobody has refused it: the session tries again while the token is due.
        if (!reply.IsJudged) return;
        // The code is read from the marked text, so marking has to come first.
        var error = MasterClient.MarkOutdated(reply.firstError);
        var type = MasterClient.GetErrorCodeFrom(error) == RefusalCode.Outdated
            ? MasterClient.ClientEventType.RuntimeClientOutdated
            : MasterClient.ClientEventType.RuntimeAuthFailed;
        client.InvokeEvent(this, new(type, error, reply.RequestID));
    }
}
