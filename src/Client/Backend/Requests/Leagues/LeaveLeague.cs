/*
 * Asks the backend to let the user out, leaving it to judge onlyIfOver; after a Wait answer the
 * base doesn't call Apply, and the league stays among the user's own.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Leagues;

public sealed class LeaveLeague(string leagueID, bool onlyIfOver, VorizaRequest.ResponseHandler? handler, object? fwData)
    : LeagueMembershipRequest(leagueID, handler, fwData)
{
    public override string URL => $"league/leave?leagueId={Uri.EscapeDataString(LeagueID)}&onlyIfOver={onlyIfOver}";

    public override RequestTypes RequestType => RequestTypes.LeaveLeague;

    protected override (string Doing, string Done) Words => ("leave", "Left");

    protected override void Apply(MasterClient client, ServerResponse reply) => client.PrivateLeagues.LeaveLeague(LeagueID);
}
