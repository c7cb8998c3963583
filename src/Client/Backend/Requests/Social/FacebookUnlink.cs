/*
 * Posts without a form to undo the link with the social network, then clears the flag on the
 * account that the client holds.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Social;

public sealed class FacebookUnlink(VorizaRequest.ResponseHandler? handler, object? fwData) : AwaitedRequest(handler, fwData)
{
    public override string URL => "user/disconnect-fb";

    public override HttpMethod Method => HttpMethod.POST;

    public override RequestTypes RequestType => RequestTypes.FacebookUnlink;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        client.Log($"FBUNLINK RESPONSE ({reply.statusCode}):\n{reply.RawText}");
        // Without a loaded account there is no flag to clear, and the assignment is skipped.
        client.MyAccount?.LinkedWithFacebook = false;
    }
}
