/*
 * Builds the key and value pairs of one analytics report through chained calls, which return the
 * same object. The steps read the client passed in or the static state of MatchDirector at the
 * moment of the call, so they must run while that still describes the match. Adding a key twice
 * throws, so a step can't be repeated, nor combined with one that already contains it, as
 * AddPractice and AddOwnResult contain AddTime.
 */
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.MatchScene.Control.Analytics;

/// <summary>Collects what one report tells, in the order in which it was added.</summary>
internal sealed class MatchReport(float secondsPlayed)
{
    private readonly OrderedDictionary<string, object> _data = [];

    /// <summary>
    /// The live collection, not a copy: whatever is added later shows up here too.
    /// </summary>
    public IReadOnlyDictionary<string, object> Data => _data;

    private static MatchDirector Scene => MatchDirector.Current;

    private static MatchSnapshot Match => MatchDirector.match;

    public MatchReport Add(string key, object value)
    {
        _data.Add("match." + key, value);
        return this;
    }

    public MatchReport AddUser()
    {
        // These keys go in as they are, without the "match." that Add puts in front.
        foreach (var (key, value) in SignedReport.By(StaticData.masterClient)) _data.Add(key, value);
        return this;
    }

    public MatchReport AddMatchID(GenericNetworkClient client) => Add("matchId", client.MatchID ?? "");

    public MatchReport AddSides(GenericNetworkClient client) => Add("homeId", client.HomeGID).Add("awayId", client.AwayGID);

    public MatchReport AddStadium() =>
        Add("stadium", MatchDirector.HasMatch ? Match.CurrentStadium?.Name ?? "" : "");

    public MatchReport AddTime() => Add("timeElapsed", secondsPlayed);

    public MatchReport AddReason(GenericNetworkClient client) => Add("abortReason", $"{client.AbortState}");

    public MatchReport AddEmotes() => Add("myEmotes", Scene.emotesSent);

    public MatchReport AddChats() => Add("myChats", Scene.chatsSent);

    /// <summary>In practice the user plays the home side.</summary>
    public MatchReport AddPractice() =>
        AddTime().Add("turnCount", Match.TurnID).Add("homeScore", Match.HomeScore).AddStats("home", Match.HomeStats);

    public MatchReport AddOwnResult()
    {
        // Score and statistics are chosen together, so that both belong to the user's side.
        var (goals, stats) = MatchDirector.IsAway ? (Match.AwayScore, Match.AwayStats) : (Match.HomeScore, Match.HomeStats);
        return Add("myGoals", goals).AddTime().Add("turnCount", Match.TurnID).AddEmotes().AddStats("my", stats);
    }

    /// <summary>
    /// The side becomes part of the key: "my" gives "match.myShotsOnTarget", "home" gives
    /// "match.homeShotsOnTarget".
    /// </summary>
    private MatchReport AddStats(string side, MatchSnapshot.TeamStats stats) =>
        Add(side + "ShotsOnTarget", stats.ShotsOnTarget).Add(side + "XP", stats.XPEarned).Add(side + "TurnTime", stats.TurnTime)
            .Add(side + "Passes", stats.Passes).Add(side + "Powerups", stats.PowerupsUsed);
}
