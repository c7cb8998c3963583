using Zendria.Client.Backend.Requests.Matchmaking;
using Zendria.Client.Backend.Requests.MatchPlay;

namespace Zendria.Client.Backend;

// What screens ask of the backend about matches with friends, and about matches of others.
public sealed partial class MasterClient
{
    public bool IsMatchesReady => Friends.MatchRequestsLoaded;

    public int RequestMatchRequestsReload() => Submit(new MatchRequestsReload());

    /// <summary>Challenges a friend. He accepts, then this user confirms, then both begin.</summary>
    public int SendMatchRequest(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new SendMatchRequest(userID, handler, fwData));

    /// <param name="userID">The other one of the two.</param>
    /// <param name="outgoing">Whether this user has sent the request.</param>
    public int CancelMatchRequest(string userID, bool outgoing, VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        var (sender, receiver) = outgoing ? (UserID, userID) : (userID, UserID);
        return Submit(new CancelMatchRequest(sender, receiver, handler, fwData));
    }

    public int CancelMatch(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        CancelMatchRequest(userID, outgoing: true, handler, fwData);

    public int AcceptMatchRequest(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new AcceptMatchRequest(userID, UserID, handler, fwData));

    public int ConfirmMatch(string userID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new ConfirmMatchRequest(UserID, userID, handler, fwData));

    public void RequestMatchesInProgressReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new ReloadActiveMatches(handler, fwData));

    public void LeaveForGood(string matchID)
    {
        Submit(new RespondToRematch(matchID, yes: false, routeToMatchClient: false));
        Submit(new LeaveMatch(matchID, routeToMatchClient: false));
    }

    public void StartSpectatingMatchClient(string matchID)
    {
        Log($"SPECTATING MATCHID = '{matchID}'");
        Submit(new StartSpectating(matchID));
    }
}
