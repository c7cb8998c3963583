/*
 * Sends the new league to the backend and, from the reply, stores it, marks whether it is
 * protected, joins it and asks for the wallet. Listeners hear of it after all that, so they find
 * the league complete. A reply without a league is denied before anything is stored.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.Backend.Requests.Leagues;

/// <summary>Opens a league of the user's own, which he joins by that.</summary>
public sealed class CreateLeague : AwaitedRequest
{
    private readonly bool _isProtected;

    public CreateLeague(VorizaPrivateLeague league, ResponseHandler? handler, object? fwData) : base(handler, fwData)
    {
        RequestData = new() { ["privateLeague"] = RecordJson.Write(league) };
        // Kept from what the user entered; a null or empty token means an open league.
        _isProtected = !string.IsNullOrEmpty(league.RegistrationToken);
    }

    public override string URL => "league/create-league";

    public override RequestTypes RequestType => RequestTypes.CreateLeague;

    public override bool ChangesPossessions => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.Data["league"] is not { } json)
        {
            client.LogError($"Didn't get the created league:\n{reply.RawText}");
            Deny(client, reply, "No 'league' field");
            return;
        }
        var league = RecordJson.Read<VorizaPrivateLeague>(json);
        // Has to come first: the next step looks the league up by its id to mark it.
        client.PrivateLeagues.PutPrivateLeague(league, reply.Timestamp);
        // The reply keeps the passcode to itself.
        client.PrivateLeagues.PrivateLeagues[league.Id].Protected = _isProtected;
        client.PrivateLeagues.JoinLeague(league.Id);
        client.ReloadWalletAfter(reply.Timestamp);
        client.InvokeEvent(this, new(MasterClient.ClientEventType.PrivateLeaguesRefresh));
        Accept(client, reply);
    }
}
