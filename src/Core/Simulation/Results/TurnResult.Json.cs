/*
 * Turns a result into JSON and back under the same keys. The constructor keeps the match, which
 * reading needs for the ball's timeline and for missing scores, and leaves the rest to
 * DeserializeFromJSON. ReadSides and ReadList build the nested lists that WriteLists and WriteList
 * put out. Length is taken as written, and awards aren't totalled again.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Simulation.Results;

public sealed partial class TurnResult
{
    public TurnResult(MatchSnapshot match, JObject node)
    {
        _match = match;
        BallLine = new BallTimeline(match);
        DeserializeFromJSON(node);
    }

    /// <summary>
    /// Overwrites the result in place, property by property, so a failure halfway leaves the
    /// earlier ones already replaced.
    /// </summary>
    public void DeserializeFromJSON(JObject node)
    {
        TurnID = node.IntValue("turnID");
        Type = node.EnumValue<TurnResultType>("type");
        Length = node.IntValue("length");
        Actions = ReadSides(node.ArrayValue("actions"), item => new PlayerAction(item));
        PlayerLines = ReadSides(node.ArrayValue("player-timelines"), item => new PlayerTimeline(item));
        BallLine = new BallTimeline(_match, node.ObjectValue("ball-timeline"));
        // Events has no setter, so its list is emptied and refilled. Without the key it stays as
        // it was, which is empty for a new result.
        if (node.HasKey("events"))
        {
            Events.Clear();
            Events.AddRange(node.ArrayValue("events").Arrays().Select(step => ReadList(step, item => new GameplayEvent(item)).ToList()));
        }
        if (node.HasKey("stats"))
            DeltaStats = ReadList(node.ArrayValue("stats"), item => new MatchSnapshot.TeamStats(item));

        // Older forms leave these out; the match still stands where the turn began.
        StartScore = ReadPairOr(node, "startScores", _match.HomeScore, _match.AwayScore);
        // If the match holds 3 and 5 points and neither key is present, this gives [3, 5] and the
        // spent points become [0, 0].
        StartPowerupPts = ReadPairOr(node, "startPts", _match.HomePts, _match.AwayPts);
        SpentPowerupPts = ReadPairOr(node, "spentPts", 0, 0);
    }

    public JObject SerializeToJSON() => new()
    {
        ["turnID"] = TurnID,
        ["type"] = Type.ToString(),
        ["length"] = Length,
        ["actions"] = WriteLists(Actions),
        ["player-timelines"] = WriteLists(PlayerLines),
        ["ball-timeline"] = BallLine.SerializeToJSON(),
        ["events"] = WriteLists(Events),
        ["stats"] = WriteList(DeltaStats),
        ["startScores"] = new JArray(StartScore),
        ["startPts"] = new JArray(StartPowerupPts),
        ["spentPts"] = new JArray(SpentPowerupPts),
    };

    private static JArray WriteLists(IEnumerable<IEnumerable<IJSONSerializable>> lists) => new(lists.Select(WriteList));

    private static JArray WriteList(IEnumerable<IJSONSerializable> list) => new(list.Select(item => item.SerializeToJSON()));

    /// <summary>
    /// Entries after the first two are ignored. Fewer than two, or one of those two that is no
    /// array, throws.
    /// </summary>
    private static T[][] ReadSides<T>(JArray sides, Func<JObject, T> read) =>
        sides is [JArray home, JArray away, ..] ? [ReadList(home, read), ReadList(away, read)]
        : throw new JsonException("A turn needs the lists of both sides.");

    private static T[] ReadList<T>(JArray list, Func<JObject, T> read) => [.. list.Objects().Select(read)];

    private static int[] ReadPairOr(JObject node, string key, int home, int away) =>
        node.HasKey(key) ? [node.ArrayValue(key)[0].IntValue(), node.ArrayValue(key)[1].IntValue()] : [home, away];
}
