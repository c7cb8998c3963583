/*
 * Refills the client's list of matches in progress from the backend's reply and tells the
 * listeners if there is something to redraw.
 */
using Zendria.Client.Backend.Http;
using Zendria.Client.Metagame;
using Zendria.Core.Records;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.Backend.Requests.Matchmaking;

/// <summary>Asks which matches can be watched.</summary>
public sealed class ReloadActiveMatches(VorizaRequest.ResponseHandler? handler, object? fwData) : VorizaRequest(handler, fwData)
{
    public override string URL => "game/active-matches";

    public override RequestTypes RequestType => RequestTypes.ReloadActiveMatches;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    public override bool Important => false;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        // Leaves before the list is cleared, so the matches known so far stay.
        if (reply.Data["matches"] is not { } list)
        {
            client.LogError("No 'matches' in active-matches response?");
            return;
        }
        var known = client.ActiveMatches;
        // Must be read before the list is cleared.
        var hadMatches = known.Count > 0;
        known.Clear();
        // The same list that is filled on the next line, so the caller's handler finds the new
        // matches in it.
        ResponseData = known;
        known.AddRange(RecordJson.ReadList<VorizaMatch>(list).Select(match => MatchInProgress.From(match, client.CustomizationMgr)));
        // Going from 3 matches to 0 is told, as the old ones must vanish; from 0 to 0 is not.
        if (hadMatches || known.Count > 0) client.InvokeEvent(this, new(MasterClient.ClientEventType.ActiveMatchesReload));
    }
}
