/*
 * Fetches the leagues and hands the whole reply to the client's PrivateLeagues to parse.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Leagues;

public sealed class GetLeagues(VorizaRequest.ResponseHandler? handler, object? fwData) : AwaitedRequest(handler, fwData)
{
    public override string URL => "league/get-leagues";

    public override RequestTypes RequestType => RequestTypes.GetLeagues;

    /// <summary>
    /// A call made while another waits is dropped, so its handler gets no answer.
    /// </summary>
    public override OverlapMode Overlapping => OverlapMode.Discard;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        // Leaving here keeps the known leagues as they are and asks for no wallet.
        if (reply.Data["leagues"] is null)
        {
            client.LogError("Got no 'leagues' field in response to GetLeagues!");
            return;
        }
        client.PrivateLeagues.ParseLeagues(reply.Data, reply.Timestamp);
        // A league that has ended pays its organiser, and nobody tells him.
        client.ReloadWalletAfter(reply.Timestamp);
    }
}
