/*
 * Keeps the list of running matches that can be watched, which stays empty until FillMatches or
 * AddMatch is called. A reload leaves the list alone and queues an event, without calling its
 * handler. Watching a match merely stores its id for the test to read.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client;
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.Metagame;
using Zendria.Core.Foundation;
using Zendria.Core.Records.People;

namespace Zendria.Gallery.Screens.Samples;

// What others play meanwhile.
public sealed partial class SampleSession
{
    public HashList<MatchInProgress> ActiveMatches { get; } = new();

    /// <summary>The match that the user wanted to watch.</summary>
    public string WatchedMatch { get; private set; } = "";

    public void RequestMatchesInProgressReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        StaticData.EnqeueueMasterClientEvent(new(MasterClient.ClientEventType.ActiveMatchesReload));

    public void StartSpectatingMatchClient(string matchID) => WatchedMatch = matchID;

    public void FillMatches()
    {
        // A match with goals, one with long names, and one that has no opponent yet.
        AddMatch("Marina", "Oskar", 2, 1, "03-concrete-stadium");
        AddMatch("captain.underpants", "Bartholomew_Quick-20", 0, 0, "99-x");
        AddMatch("Kim", null, 0, 0, "01-mud-stadium");
    }

    /// <summary>
    /// The id comes from the count before adding, so the first is match-0. Taking matches out in
    /// between could give the same id twice.
    /// </summary>
    public void AddMatch(string home, string? away, int homeScore, int awayScore, string stadium) => ActiveMatches.Add(new MatchInProgress
    {
        matchGID = $"match-{ActiveMatches.Count}",
        homePlayer = new SimpleUser { Username = home }, awayPlayer = away is null ? null : new SimpleUser { Username = away },
        homeTeamScore = homeScore, awayTeamScore = awayScore,
        homeTeamCust = ExhibitionTeams.Create(ServerRules, 0).Team.Customization, awayTeamCust = ExhibitionTeams.Create(ServerRules, 1).Team.Customization,
        stadiumInfo = new JObject { ["customizationData"] = new JArray(new JObject { ["chosenSwitchable"] = stadium }) },
    });
}
