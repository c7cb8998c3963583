/*
 * Turns the lines of a recording into the header, the initial match and the list of turns. The
 * constructor calls ReadHeader, then CreateInitialMatch, then ReadTurns; Match must be set before
 * the turns are read, since ReadSubmission takes the player count from its rules. When no end
 * record turns up, DeriveEnd works one out from the last turn. Buffers are read more than once, so
 * they are rewound before a read.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation.Replays;

public sealed partial class ReplayDecoder
{
    /// <summary>Header, initial state and one turn.</summary>
    private const int FewestLines = 8;

    private static JObject ReadHeader(string[] lines)
    {
        if (lines.Length == 0)
            throw new InvalidOperationException("There are no lines to load (null)");

        // Header and snapshot take two lines, a turn six: its record, two submissions, the result,
        // and the kind and data of the state.
        if (lines.Length < FewestLines)
            throw new InvalidOperationException($"A replay has at least {FewestLines} lines, got {lines.Length}");

        var header = JsonText.ParseObject(lines[0]);
        var fileType = header.StrOrEmpty("fileType");
        if (fileType != "MatchReplay")
            throw new InvalidOperationException($"'fileType' is not 'MatchReplay', got '{fileType}");

        var version = header.IntValue("fileVersion");
        if (version != VERSION)
            throw new InvalidOperationException($"'fileVersion' is not between 1 and {VERSION}, got '{version}");

        return header;
    }

    /// <summary>
    /// Counts in milliseconds from 1970 in UTC: 1000 is one second after the epoch.
    /// </summary>
    private static DateTime ReadTime(JObject node, string key) =>
        DateTime.UnixEpoch.AddMilliseconds(node.DoubleValue(key));

    /// <summary>Everything compressed in a replay is a single block.</summary>
    private static ByteBuffer Inflate(string text) =>
        ByteBuffer.DecompressBase64(text, ByteBuffer.MaxBlockLength) ?? throw NoData();

    private static ByteBuffer Decode(string text) => ByteBuffer.FromBase64(text) ?? throw NoData();

    private static InvalidDataException NoData() => new("A line of the replay has no data.");

    /// <summary>
    /// Builds a new match on each call, so DeriveEnd can load the last state into one without
    /// moving Match.
    /// </summary>
    private MatchSnapshot CreateInitialMatch()
    {
        var match = new MatchSnapshot(RawInitialSnapshot.Rewind());
        RawInitialSnapshot.SeekToStart();
        return match;
    }

    /// <summary>
    /// Stops at the end record, so lines after it are not read. If the lines run out first, end
    /// stays null and the constructor derives it.
    /// </summary>
    private List<TurnData> ReadTurns(ReplayLines lines, out MatchEnd? end)
    {
        var turns = new List<TurnData>();
        end = null;
        while (end is null && lines.NextRecord() is { } line)
        {
            var record = JsonText.ParseObject(line);
            switch (record.StrOrEmpty("type"))
            {
                case "Turn":
                    turns.Add(ReadTurn(record, lines));
                    break;
                case "End":
                    end = ReadEnd(record);
                    break;
                case var type:
                    throw new InvalidOperationException($"Turn 'type' is not 'Turn' nor 'End', got '{type}'");
            }
        }

        return turns.Count > 0
            ? turns
            : throw new InvalidOperationException("There were no turns to be found in this file.");
    }

    private TurnData ReadTurn(JObject record, ReplayLines lines)
    {
        // Initializers run from top to bottom and arguments from left to right, so the order of
        // the NextLine calls is the order of the lines in the recording.
        var turn = new TurnData
        {
            TurnID = record.IntValue("turnID"),
            StateTimeRemaining = (int)record.DoubleValue("stateTimeRemaining"),
            MatchTimeRemaining = (int)record.DoubleValue("matchTimeRemaining"),
            HomeTurnSubmission = lines.NextLine(),
            AwayTurnSubmission = lines.NextLine(),
            RawResult = Decode(lines.NextLine()),
            RawProcessedState = ReadState(lines.NextLine(), lines.NextLine()),
        };
        (turn.HomeActions, turn.HomeTurnSubmission) = ReadSubmission(turn.HomeTurnSubmission, turn.RawResult, 0);
        (turn.AwayActions, turn.AwayTurnSubmission) = ReadSubmission(turn.AwayTurnSubmission, turn.RawResult, 1);
        return turn;
    }

    /// <summary>
    /// Capitals mark plain Base64, small letters compressed data. From C the dynamic state has to
    /// be extracted, while D is taken as that state already.
    /// </summary>
    private static ByteBuffer ReadState(string kind, string data) => kind switch
    {
        "C" => MatchSnapshot.ExtractDynamicState(Decode(data)),
        "D" => Decode(data),
        "c" => MatchSnapshot.ExtractDynamicState(Inflate(data)),
        "d" => Inflate(data),
        _ => throw new FormatException($"Turn snapshot type must be 'C'/'c' or 'D'/'d', got '{kind}'"),
    };

    /// <summary>A submission that cannot be read is taken from the turn's result: that holds the actions too.</summary>
    private (PlayerAction[] Actions, string Text) ReadSubmission(string text, ByteBuffer result, int team)
    {
        // A list shorter than the team counts as unreadable too, as InsertActions indexes it by
        // player up to PlayerCount.
        if (ParseActions(text) is { } actions && actions.Length >= Match.Rules.PlayerCount)
            return (actions, text);

        actions = ExtractActions(result, team);
        var array = new JArray(actions.Select((action, i) => new JObject
        {
            ["mid"] = new MatchCode(team, i).ToString(),
            ["action"] = action.SerializeToJSON(),
        }));
        return (actions, array.ToString(Newtonsoft.Json.Formatting.None));
    }

    private static PlayerAction[]? ParseActions(string text)
    {
        try
        {
            // The array is built inside the try, so a bad entry found while Select runs also ends
            // in null and the fallback.
            return [.. JsonText.ParseArray(text).Objects().Select(entry => new PlayerAction(entry.ObjectValue("action")))];
        }
        catch (Exception)
        {
            return null;
        }
    }

    private PlayerAction[] ExtractActions(ByteBuffer resultBuffer, int team)
    {
        var result = new TurnResult(Match, resultBuffer.Rewind());
        resultBuffer.SeekToStart();
        return [.. result.Actions[team].Take(Match.Rules.PlayerCount).Select(action => new PlayerAction(action))];
    }

    private static MatchEnd ReadEnd(JObject record) => new(
        ReadTime(record, "endTime"),
        record.EnumValue<EndStateType>("endState"),
        record.IntValue("homeScore"),
        record.IntValue("awayScore"),
        record.IntValue("turnCount"));

    private MatchEnd DeriveEnd()
    {
        var last = _turns[^1];
        var match = CreateInitialMatch();
        match.DeserializeDynamicDataFromBinary(last.RawProcessedState.Rewind());
        last.RawProcessedState.SeekToStart();
        // With time left on the clock the outcome is Unknown, whatever the score; otherwise 3:1
        // gives Sign 1 and HomeWon, 2:2 gives 0 and Draw.
        var state = last.MatchTimeRemaining != 0
            ? EndStateType.Unknown
            : Math.Sign(match.HomeScore - match.AwayScore) switch
            {
                > 0 => EndStateType.HomeWon,
                < 0 => EndStateType.AwayWon,
                _ => EndStateType.Draw,
            };
        // An id of 41 on the last turn gives a count of 42. The time stays unset, which ToLocal
        // leaves alone.
        return new MatchEnd(default, state, match.HomeScore, match.AwayScore, last.TurnID + 1);
    }
}
