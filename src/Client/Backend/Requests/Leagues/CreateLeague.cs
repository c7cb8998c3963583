using Zendria.Client.Backend.Http;
using Zendria.Core.Records;

namespace Zendria.Client.Backend.Requests.Leagues;

/// <summary>Opens a league of the user's own, which he joins by that.</summary>
public sealed class CreateLeague : VorizaRequest
{
    private readonly string _json;

    public CreateLeague(VorizaPrivateLeague league, ResponseHandler? handler, object? fwData) : base(handler, fwData)
    {
        _json = RecordJson.Write(league);
        RequestData = new() { ["privateLeague"] = _json };
    }

    public override string URL => "league/create-league";

    public override RequestTypes RequestType => RequestTypes.CreateLeague;

    public override double Timeout => 0;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.Data["league"] is { } json)
        {
            var league = RecordJson.Read<VorizaPrivateLeague>(json);
            client.PrivateLeagues.PutPrivateLeague(league, reply.Timestamp);
            client.PrivateLeagues.JoinLeague(league.Id);
            client.ReloadWalletAfter(reply.Timestamp);
            client.InvokeEvent(this, new(MasterClient.ClientEventType.PrivateLeaguesRefresh));
        }
        else client.LogError($"Didn't get the created league:\n{reply.RawText}");
        Accept(client, reply);
    }

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        client.LogError($"Complete JSON:\n{_json}");
        Deny(client, reply);
    }
}
