/*
 * Asks the backend for a match to watch and hands the record in the reply to client.Watch, which
 * takes over from there. A reply without a match is only logged, while a failed request raises
 * AbortJoin.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.Backend.Requests.Matchmaking;

public sealed class StartSpectating : VorizaRequest
{
    public StartSpectating(string matchID) => RequestData = new() { ["matchId"] = matchID };

    public override string URL => "match/spectate";

    public override RequestTypes RequestType => RequestTypes.StartSpectating;

    public override OverlapMode Overlapping => OverlapMode.ThrowException;

    public override double Timeout => PollTimeout;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.Data["match"] is not { } json)
        {
            client.LogError("We didn't get a match? (SPECTATE)");
            return;
        }
        var match = RecordJson.Read<VorizaMatch>(json);
        client.Log("Parsed match, creating client... (SPECTATE)");
        client.Watch(match);
    }

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        client.Log($"Couldn't start spectating : {reply.firstError}");
        // The first error travels with the event, so listeners get the same reason that the log
        // holds.
        client.InvokeEvent(this, new(MasterClient.ClientEventType.AbortJoin, reply.firstError));
    }
}
