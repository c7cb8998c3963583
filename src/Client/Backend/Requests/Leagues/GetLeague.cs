using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.Backend.Requests.Leagues;

/// <summary>All about one league. The caller gets it.</summary>
public sealed class GetLeague(string leagueID, VorizaRequest.ResponseHandler? handler, object? fwData) : AwaitedRequest(handler, fwData)
{
    public override string URL => $"league/{Uri.EscapeDataString(leagueID)}";

    public override RequestTypes RequestType => RequestTypes.GetLeague;

    // The user can do nothing meanwhile.
    public override double Timeout => PollTimeout;

    public override int Retries => 1;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.Data["league"] is not { } json)
        {
            client.LogError($"Got no 'league' field in response to GetLeague! ({leagueID})");
            Deny(client, reply, "No 'league' field");
            return;
        }
        var league = RecordJson.Read<VorizaPrivateLeague>(json);
        ResponseData = league;
        client.Log($"Got a private league! {league.LeagueName}");
        client.PrivateLeagues.PutPrivateLeague(league, reply.Timestamp);
        // The end of a league pays its organiser, and nobody tells him.
        if (league.IsFinished && league.CreatedBy?.UserID == client.UserID) client.ReloadWalletAfter(reply.Timestamp);
        Accept(client, reply);
    }
}
