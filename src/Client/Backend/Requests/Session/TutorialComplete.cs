/*
 * Reports the finished tutorial with a POST that has no form, and books the rewards that come
 * back. HandleResponse keeps them on the client, has them processed under the user's own id as an
 * arena match, and then asks for the scoreboard anew.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.Backend.Requests.Session;

/// <summary>The user has been through the introduction, for which there is a reward, once.</summary>
public sealed class TutorialComplete(VorizaRequest.ResponseHandler? handler, object? fwData) : VorizaRequest(handler, fwData)
{
    public override string URL => "user/finish-tutorial";

    public override HttpMethod Method => HttpMethod.POST;

    public override RequestTypes RequestType => RequestTypes.MarkTutorialComplete;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    /// <summary>
    /// This also turns IsOnce on, and makes PutResponse reload the possessions when no valid reply
    /// came.
    /// </summary>
    public override bool ChangesPossessions => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        // Without rewards the error is only logged: nothing is thrown, so the caller is still told
        // of success.
        if (reply.Data["match-rewards"] is { } json)
        {
            client.TutorialRewards = RecordJson.Read<VorizaMatchRewards>(json);
            client.ProcessRewards(client.UserID, client.TutorialRewards, MatchMakingOrigin.Arena, reply.Timestamp, tutorial: true);
            client.Log("Got tutorial rewards!");
            // With the table, screens show his first win.
            client.RequestScoreboardReload();
        }
        else client.LogError("Didn't get match rewards for tutorial match!");
        client.Log("Tutorial complete ACK");
    }
}
