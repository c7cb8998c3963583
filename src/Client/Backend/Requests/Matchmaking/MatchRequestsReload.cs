/*
 * Fetches the open match requests and puts them on the friends, then tells the listeners.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Matchmaking;

public sealed class MatchRequestsReload : VorizaRequest
{
    public override string URL => "game/match-requests";

    public override RequestTypes RequestType => RequestTypes.MatchRequestsReload;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        // An older reply would overwrite what the news has already brought: with news at 105, a
        // reply of 100 is dropped and asked for again, one of 105 is taken.
        if (reply.Timestamp < client.LastNews)
        {
            client.RequestMatchRequestsReload();
            return;
        }
        client.Friends.ParseMatchRequests(reply.Data);
        client.InvokeEvent(this, new(MasterClient.ClientEventType.MatchRequestsReload));
    }
}
