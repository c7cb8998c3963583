using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Leagues;

/// <summary>The user comes to a league or goes. The backend may say that it isn't possible now.</summary>
public abstract class LeagueMembershipRequest(string leagueID, VorizaRequest.ResponseHandler? handler, object? fwData) : AwaitedRequest(handler, fwData)
{
    public override bool ChangesPossessions => true;

    protected string LeagueID => leagueID;

    /// <summary>For the log: what the user does, and what he has done then.</summary>
    protected abstract (string Doing, string Done) Words { get; }

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.statusCode == ServerStatusCode.Wait)
        {
            client.Log($"Couldn't {Words.Doing} the league! ({leagueID})");
            Deny(client, reply, "Denied");
            return;
        }
        client.Log($"{Words.Done} a league! ({leagueID})");
        Apply(client, reply);
        Accept(client, reply, leagueID);
    }

    protected abstract void Apply(MasterClient client, ServerResponse reply);
}
