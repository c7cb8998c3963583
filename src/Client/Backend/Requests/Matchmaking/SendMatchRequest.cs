/*
 * Sends a match request to a friend and keeps that friend's outgoing flag in step with the result.
 * When the reply is older than the latest news, or the call was lost on its way, the flag can't be
 * trusted and the requests are fetched anew.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Matchmaking;

/// <summary>Challenges a friend.</summary>
public sealed class SendMatchRequest : VorizaRequest
{
    private readonly string _userID;

    public SendMatchRequest(string userID, ResponseHandler? handler, object? fwData) : base(handler, fwData)
    {
        _userID = userID;
        RequestData = new() { ["userId"] = userID };
    }

    public override string URL => "game/send-match-request";

    public override RequestTypes RequestType => RequestTypes.SendMatchRequest;

    public override bool IsOnce => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        // He may have answered already.
        if (reply.Timestamp < client.LastNews) client.RequestMatchRequestsReload();
        else Mark(client, open: true);
    }

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        Mark(client, open: false);
        // Sent but without a verdict: the backend may hold the request although the flag was just
        // cleared, and the reload shows it. A call that was never sent needs none.
        if (!reply.IsJudged && !reply.wasNeverSent) client.RequestMatchRequestsReload();
        client.InvokeEvent(this, new(MasterClient.ClientEventType.MatchRequestCanceled, reply.firstError));
        base.HandleError(client, reply);
    }

    private void Mark(MasterClient client, bool open)
    {
        // The user may no longer be a friend when the reply comes, so the entry is looked up only
        // after this check.
        if (client.Friends.ContainsFriend(_userID)) client.Friends[_userID].OutgoingMatchRequest = open;
    }
}
