/*
 * Asks once for an opponent within a league and hands the reply to the client's search, with the
 * league's ID and no arena.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Matchmaking;

/// <summary>As <see cref="MatchmakingPoll"/>, among the members of a private league.</summary>
public sealed class FindLeagueMatch(string leagueID, LeaveMatchmaking end) : AwaitedRequest
{
    public override string URL => $"league/find-match/{leagueID}?until={end.Name}";

    public override RequestTypes RequestType => RequestTypes.FindLeagueMatch;

    public override double Timeout => PollTimeout;

    public override int Retries => 0;

    protected override void HandleResponse(MasterClient client, ServerResponse reply) => client.TakeSearchReply(reply, leagueID, null);

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        base.HandleError(client, reply);
        // The rule shared with the other search: it ends on an empty error text or one the user
        // must mend, and goes on after others.
        MatchmakingPoll.EndSearch(this, client, reply);
    }
}
