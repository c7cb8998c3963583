using Newtonsoft.Json.Linq;
using Zendria.Client.Backend;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;

namespace Zendria.Client.Metagame;

/// <summary>Every private league seen since the log-in, and which of them the user plays in.</summary>
public sealed class PrivateLeaguesManager : SessionComponent
{
    /// <summary>Whoever is in so many leagues can't create another.</summary>
    public const int PrivateLeaguesLimit = 10;

    public PrivateLeaguesManager(IMetagameSession session, VorizaUser myAccount) : base(session)
    {
        var joined = myAccount.Privateleagues ?? [];
        PutSimpleLeagues(joined);
        MyLeagues.AddRange(joined);
    }

    public HashList<SimplePrivateLeague> PrivateLeagues { get; } = new();
    public HashList<SimplePrivateLeague> MyLeagues { get; } = new();
    public Dictionary<string, TimestampedData<VorizaPrivateLeague>> LeagueDetails { get; } = [];
    public Dictionary<string, TimestampedData<List<VorizaUserScore>>> LeagueScores { get; } = [];

    /// <summary>False until the first list of leagues.</summary>
    public bool LeaguesLoaded { get; private set; }

    /// <summary>Of the last list of leagues.</summary>
    public DateTime Timestamp { get; private set; }

    public bool IsUserIn(string leagueID) => MyLeagues.ContainsKey(leagueID);

    public void ParseLeagues(JObject data, DateTime timestamp)
    {
        var leagues = RecordJson.ReadList<SimplePrivateLeague>(data.ArrayValue("leagues"));
        Log($"Got {leagues.Count} private leagues");
        // One that was opened while the answer was on its way isn't in it yet.
        var newer = PrivateLeagues.Where(league => LeagueDetails.GetValueOrDefault(league.Id)?.NewerThan(timestamp) == true && !leagues.Contains(league)).ToList();
        PrivateLeagues.Clear();
        PutSimpleLeagues([.. newer, .. leagues]);
        foreach (var league in MyLeagues.Where(league => !PrivateLeagues.Contains(league)).ToList()) MyLeagues.Remove(league);
        (Timestamp, LeaguesLoaded) = (timestamp, true);
        Raise(MasterClient.ClientEventType.PrivateLeaguesRefresh);
    }

    public void PutSimpleLeagues(IEnumerable<SimplePrivateLeague> leagues)
    {
        foreach (var league in leagues)
            PutSimpleLeague(league);
    }

    public void PutSimpleLeague(SimplePrivateLeague league)
    {
        PrivateLeagues.Add(league);
        if (MyLeagues.TryGetValue(league.Id, out var mine)) mine.PullFrom(league);
    }

    /// <summary>Older details are dropped, but what lists show is refreshed in any case.</summary>
    public void PutPrivateLeague(VorizaPrivateLeague league, DateTime timestamp)
    {
        LeagueDetails.PutIfNewer(league.Id, league, timestamp);
        if (PrivateLeagues.TryGetValue(league.Id, out var known)) known.PullFrom(league);
        else PrivateLeagues.Add(SimplePrivateLeague.GenerateSimplePrivateLeague(league));
        if (MyLeagues.TryGetValue(league.Id, out var mine)) mine.PullFrom(league);
    }

    /// <summary>All that the user is in, as the backend knows it: the answer to his coming or going may have been lost.</summary>
    public void SetJoined(List<SimplePrivateLeague> joined)
    {
        PutSimpleLeagues(joined);
        var hasChanged = joined.Count != MyLeagues.Count || !joined.TrueForAll(MyLeagues.Contains);
        MyLeagues.Clear();
        MyLeagues.AddRange(joined);
        if (hasChanged) Raise(MasterClient.ClientEventType.PrivateLeaguesRefresh);
    }

    public bool JoinLeague(string id)
    {
        if (!PrivateLeagues.TryGetValue(id, out var league)) return false;
        MyLeagues.Add(league);
        return true;
    }

    public bool LeaveLeague(string id)
    {
        if (!IsUserIn(id)) return false;
        MyLeagues.Remove(id);
        return true;
    }
}
