/*
 * Sends the challenger's final yes, with the user's own ID as the sender, and starts the match
 * whose ID the reply brings.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Matchmaking;

/// <summary>The challenger is still there: the match begins.</summary>
public sealed class ConfirmMatchRequest(string myGID, string requestGID, VorizaRequest.ResponseHandler? handler, object? fwData)
    : MatchRequestAnswer(myGID, requestGID, true, handler, fwData)
{
    public override RequestTypes RequestType => RequestTypes.ConfirmMatchRequest;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        // A withdrawn request brings no match to start, so this check comes before the ID is read.
        if (IsTooLate(client, reply)) return;
        client.Log("Got a match ID!");
        client.StartMatchFromConfirm(reply.Data.StrValue("matchId"));
    }

    // The friend still waits: the user is asked again.
    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        base.HandleError(client, reply);
        // Asks again only when the backend gave no verdict; after a refusal another try is not
        // offered. ReceiverID is the friend here.
        if (!reply.IsJudged) client.InvokeEvent(this, new(MasterClient.ClientEventType.ConfirmMatch, data: client.Users.GetSimpleUser(ReceiverID)));
    }
}
