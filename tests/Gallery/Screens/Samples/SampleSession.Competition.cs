/*
 * Offers a scoreboard that is made on first read and then kept, and counts the requests for a new
 * one.
 */
using Zendria.Client.Backend;
using Zendria.Core.Records.Competition;

namespace Zendria.Gallery.Screens.Samples;

public sealed partial class SampleSession
{
    public List<VorizaUserScore> Scoreboard => field ??= SampleGroup.Best(this);

    /// <summary>How often the best of the world were asked for.</summary>
    public int ScoreboardRequests { get; private set; }

    public void RequestScoreboardReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        // Shares its place with team saves and catalogue requests, so the latest of them gets the
        // Answer.
        _waiting = handler;
        ScoreboardRequests++;
    }

    public int RefreshGroup(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => 0;
}
