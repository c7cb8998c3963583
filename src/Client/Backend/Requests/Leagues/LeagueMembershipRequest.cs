using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Leagues;

/// <summary>The user comes to a league or goes. The backend may say that it isn't possible now.</summary>
public abstract class LeagueMembershipRequest(string leagueID, VorizaRequest.ResponseHandler? handler, object? fwData) : AwaitedRequest(handler, fwData)
{
    public override double Timeout => 0;

    public override bool ChangesPossessions => true;

    protected string LeagueID => leagueID;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.statusCode == ServerStatusCode.Wait)
        {
            client.Log($"{RequestType} isn't possible! ({leagueID})");
            Deny(client, reply, "Denied");
            return;
        }
        client.Log($"{RequestType} successful! ({leagueID})\nFull response : {reply.RawText}");
        Change(client, reply);
        Accept(client, reply, leagueID);
    }

    protected abstract void Change(MasterClient client, ServerResponse reply);
}
