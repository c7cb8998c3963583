/*
 * Reads the rules from a JSON object and writes them back under the same keys. Reading goes
 * through the single values by group, then the lists and name tests, and ends with validate; it
 * runs inside ReadOrRestoreDefault, which brings back the earlier default if a step throws.
 * Optional values either get a fallback or keep what the object already has, so the result can
 * depend on its state before reading. Times are seconds in memory and text in JSON, converted by
 * Util.
 */
namespace Zendria.Core.Model;

public sealed partial class GameRules
{
    public override void DeserializeFromJSON(JObject node) => ReadOrRestoreDefault(() =>
    {
        // Stays false if a step below throws, since the values read until then are not undone.
        Valid = false;
        ReadTimes(node);
        ReadField(node);
        ReadFlags(node);
        ReadPointsAndLimits(node);
        ReadLists(node);
        // Null means that there is nothing to replace, so the present tests stay.
        _playerNameTests = ReadNameTests(node, "playerNameTests") ?? _playerNameTests;
        _teamNameTests = ReadNameTests(node, "teamNameTests") ?? _teamNameTests;
        validate();
    });

    /// <summary>
    /// Each key must match the one that the Read methods look up. Optional numbers and flags are
    /// written as well, so reading the result back needs no fallback for them.
    /// </summary>
    public override JObject SerializeToJSON() => new()
    {
        ["turnTime"] = Util.SecondsToHMS(TurnTime),
        ["gameTime"] = Util.SecondsToHMS(GameTime),
        ["introTime"] = Util.SecondsToHMS(IntroTime),
        ["postGoalTime"] = Util.SecondsToHMS(PostGoalTime),
        ["playerPause"] = Util.SecondsToHMS(PlayerPauseTime),
        ["fieldWidth"] = FieldWidth,
        ["fieldLength"] = FieldLength,
        ["goalWidth"] = GoalWidth,
        ["penaltyWidth"] = PenaltyWidth,
        ["penaltyLength"] = PenaltyLength,
        ["playerCount"] = PlayerCount,
        ["goalKeeper"] = Goalkeeper,
        ["teamMaxSize"] = TeamMaxSize,
        ["upLowFly"] = UpLowFly,
        ["downLowFly"] = DownLowFly,
        ["preventBunkering"] = PreventBunkering,
        ["goalkeeperLobImmunity"] = GoalkeeperLobImmunity,
        ["teammatesDontInterceptLob"] = TeammatesDontInterceptLob,
        ["stationaryLobIntercept"] = StationaryLobIntercept,
        ["onlyDefendersInPenaltyArea"] = OnlyDefendersInPenaltyArea,
        ["xpEnabled"] = XPEnabled,
        ["powerupPtsMax"] = PowerupPtsMax,
        ["powerupPtsMulti"] = PowerupPtsMultiplier,
        ["powerupPtsDiv"] = PowerupPtsDivisor,
        ["powerupPtsStart"] = PowerupPtsStart,
        ["squadNumberMin"] = SquadNumberMin,
        ["squadNumberMax"] = SquadNumberMax,
        ["playerNameLengthMin"] = _playerNameLengthMin,
        ["playerNameLengthMax"] = _playerNameLengthMax,
        ["teamNameLengthMin"] = _teamNameLengthMin,
        ["teamNameLengthMax"] = _teamNameLengthMax,
        ["playerTypes"] = new JArray(_playerTypes.Select(type => type.SerializeToJSON())),
        ["initialFormation"] = new JArray(FormationEntries.Select(entry => entry.SerializeToJSON())),
        ["playerNameTests"] = WriteNameTests(_playerNameTests),
        ["teamNameTests"] = WriteNameTests(_teamNameTests),
        ["powerups"] = new JArray(_powerups.Select(powerup => powerup.SerializeToJSON())),
    };

    private static RegexTest[]? ReadNameTests(JObject node, string key)
    {
        // The pattern turns down a missing key, a value that is no array and an empty array alike.
        if (node[key] is not JArray { Count: > 0 } tests)
            return null;

        return [.. tests.Objects().Select(
            test => new RegexTest(test.StrValue("regex"), test.BoolValue("result"), test.StrValue("message")))];
    }

    /// <summary>
    /// Absent tests become an empty array, which ReadNameTests takes as nothing to replace.
    /// </summary>
    private static JArray WriteNameTests(RegexTest[]? tests) => [.. (tests ?? []).Select(test => new JObject
    {
        ["regex"] = test.Expression,
        ["result"] = test.DesiredResult,
        ["message"] = test.ErrorMessage,
    })];

    private void ReadTimes(JObject node)
    {
        TurnTime = Util.HMStoSeconds(node.StrValue("turnTime"));
        GameTime = Util.HMStoSeconds(node.StrValue("gameTime"));
        IntroTime = Util.HMStoSeconds(node.StrValue("introTime"));
        PostGoalTime = Util.HMStoSeconds(node.StrValue("postGoalTime"));
        // Without the key the pause keeps its present value instead of getting a fixed one.
        if (node.HasKey("playerPause"))
            PlayerPauseTime = Util.HMStoSeconds(node.StrValue("playerPause"));
    }

    private void ReadField(JObject node)
    {
        FieldWidth = node.IntValue("fieldWidth");
        FieldLength = node.IntValue("fieldLength");
        GoalWidth = node.IntValue("goalWidth");
        // The fallback builds on the goal width, which must therefore be read before: a goal 3
        // wide gives a penalty area 5 wide.
        PenaltyWidth = node.IntValueOr("penaltyWidth", GoalWidth + 2);
        PenaltyLength = node.IntValueOr("penaltyLength", 2);
        PlayerCount = node.IntValue("playerCount");
        Goalkeeper = node.IntValue("goalKeeper");
        TeamMaxSize = node.IntValue("teamMaxSize");
        UpLowFly = node.IntValue("upLowFly");
        DownLowFly = node.IntValue("downLowFly");
    }

    private void ReadFlags(JObject node)
    {
        PreventBunkering = node.BoolValue("preventBunkering");
        GoalkeeperLobImmunity = node.BoolValue("goalkeeperLobImmunity");
        TeammatesDontInterceptLob = node.BoolValue("teammatesDontInterceptLob");
        StationaryLobIntercept = node.BoolValue("stationaryLobIntercept");
        OnlyDefendersInPenaltyArea = node.BoolValue("onlyDefendersInPenaltyArea");
        // A missing key means enabled, as does a binary block that ends before the flag.
        XPEnabled = node.BoolValueOr("xpEnabled", true);
    }

    private void ReadPointsAndLimits(JObject node)
    {
        PowerupPtsMax = node.IntValue("powerupPtsMax");
        // Multiplier and divisor fall back to 1, the neutral factor, while the starting points
        // fall back to 0.
        PowerupPtsMultiplier = node.IntValueOr("powerupPtsMulti", 1);
        PowerupPtsDivisor = node.IntValueOr("powerupPtsDiv", 1);
        PowerupPtsStart = node.IntValueOr("powerupPtsStart", 0);
        SquadNumberMin = node.IntValue("squadNumberMin");
        SquadNumberMax = node.IntValue("squadNumberMax");
        _playerNameLengthMin = node.IntValue("playerNameLengthMin");
        _playerNameLengthMax = node.IntValue("playerNameLengthMax");
        _teamNameLengthMin = node.IntValue("teamNameLengthMin");
        _teamNameLengthMax = node.IntValue("teamNameLengthMax");
    }

    /// <summary>An absent or empty list keeps what the rules have.</summary>
    private void ReadLists(JObject node)
    {
        // ReadList has built all new items before the old ones are replaced, so an entry that
        // throws leaves the old list whole.
        if (ReadList(node, "playerTypes", json => new PlayerType(json)) is { Count: > 0 } types)
            ReplacePlayerTypes(types);

        if (ReadList(node, "initialFormation", json => new InitialFormationEntry(json)) is { Count: > 0 } entries)
        {
            FormationEntries.Clear();
            FormationEntries.AddRange(entries);
        }

        // An empty array keeps the powerups but still runs ResolvePowerups; without the key
        // neither step happens. This comes after the player types, so that resolving works with
        // the new ones.
        if (ReadList(node, "powerups", json => new PowerupDefinition(json)) is { } powerups)
        {
            if (powerups.Count > 0)
                ReplacePowerups(powerups);

            ResolvePowerups();
        }
    }

    /// <summary>
    /// Null stands for an absent key and an empty list for an empty array, a difference that the
    /// powerups step relies on. The spread reads all items at once, not lazily.
    /// </summary>
    private static List<T>? ReadList<T>(JObject node, string key, Func<JObject, T> read) =>
        node.HasKey(key) ? [.. node.ArrayValue(key).Objects().Select(read)] : null;
}
