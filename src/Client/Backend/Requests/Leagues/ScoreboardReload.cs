/*
 * Fetches the top scores together with the user's own score and position, and hands the client one
 * list in which the user surely appears. The position comes from the backend, as the list may not
 * reach down to him.
 */
using System.Globalization;
using Zendria.Client.Backend.Failures;
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.Backend.Requests.Leagues;

/// <summary>The best of all users, and where the own one stands.</summary>
public sealed class ScoreboardReload(VorizaRequest.ResponseHandler? handler, object? fwData) : VorizaRequest(handler, fwData)
{
    public override string URL => "game/score";

    public override RequestTypes RequestType => RequestTypes.ScoreboardReload;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        var scores = RecordJson.ReadList<VorizaUserScore>(reply.Data.ArrayValue("top-scores"));
        var mine = RecordJson.Read<VorizaUserScore>(reply.Data.ObjectValue("user-score"));
        // Parsed before the client is touched: a position that is no number leaves the old
        // scoreboard standing.
        if (!int.TryParse(reply.Data.StrValue("user-position"), CultureInfo.InvariantCulture, out var position))
            throw new ResponseProcessingException(this, "Couldn't parse user position.");
        VorizaUserScore.Rank(scores);
        client.Metagame.MyGlobalOrdinal = position;
        // With three top scores and position 57, the user becomes the fourth entry with ordinal
        // 57. Rank has already run, so it can't renumber him.
        if (!scores.Exists(score => score.UserId == client.UserID))
        {
            client.Log("I'm not on the list! Adding scoreboard entry.");
            mine.Ordinal = position;
            scores.Add(mine);
        }
        client.TakeScoreboard(scores);
        client.InvokeEvent(this, new(MasterClient.ClientEventType.ScoreboardReload));
    }
}
