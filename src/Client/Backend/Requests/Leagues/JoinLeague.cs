/*
 * Sends the wish to join; LeagueMembershipRequest calls Apply only if the backend didn't answer
 * with Wait, so a denied user isn't entered.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Leagues;

public sealed class JoinLeague : LeagueMembershipRequest
{
    public JoinLeague(string leagueID, string leagueToken, ResponseHandler? handler, object? fwData) : base(leagueID, handler, fwData)
    {
        RequestData = new() { ["leagueId"] = leagueID };
        // For an empty token the key is left out altogether, not sent empty.
        if (leagueToken.Length > 0) RequestData["leagueToken"] = leagueToken;
    }

    public override string URL => "league/join";

    public override RequestTypes RequestType => RequestTypes.JoinLeague;

    protected override (string Doing, string Done) Words => ("join", "Joined");

    protected override void Apply(MasterClient client, ServerResponse reply)
    {
        client.ReloadWalletAfter(reply.Timestamp);
        client.PrivateLeagues.JoinLeague(LeagueID);
    }
}
