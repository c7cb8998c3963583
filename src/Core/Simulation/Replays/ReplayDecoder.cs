using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation.Replays;

/// <summary>
/// Reads a recorded match, moves match states to any of its turns, and tests that the turn processor
/// still comes to the recorded results.
/// </summary>
public sealed partial class ReplayDecoder
{
    private const int VERSION = 1;

    /// <summary>A match takes some ten thousand. Reading whatever else lies in the folder would hold the game up.</summary>
    private const long MostBytes = 16 << 20;

    private readonly List<TurnData> _turns;
    private readonly MatchEnd _end;
    private readonly ByteBuffer _rawInitialDynamicState;
    private readonly TimeSpan _utcOffset = CoreClock.Provider.LocalTimeZone.GetUtcOffset(CoreClock.UtcNow);

    public ReplayDecoder(string fileName)
        : this(ReadFile(fileName))
    {
    }

    /// <summary>The rules of the recorded match become the default rules, unless the lines cannot be read.</summary>
    public ReplayDecoder(string[] lines)
    {
        var previousRules = GameRules.DefaultRules;
        try
        {
            var header = ReadHeader(lines);
            HomeClient = new ClientInfo(header.ObjectValue("homeInfo"));
            AwayClient = new ClientInfo(header.ObjectValue("awayInfo"));
            MatchStartTime = ReadTime(header, "startTime");
            if (header.HasKey("rules"))
                GameRules.ChangeDefault(new GameRules(Inflate(header.StrValue("rules"))));

            RawInitialSnapshot = Inflate(lines[1]);
            Match = CreateInitialMatch();
            Log.Info($"Rules from snapshot : {Match.RulesDeserialized}");
            _rawInitialDynamicState = Match.SerializeDynamicDataToBinary(new ByteBuffer(), false, false);

            _turns = ReadTurns(new ReplayLines(lines, 2), out var end);
            _end = end ?? DeriveEnd();
            CurrentTurn = _turns[0];
            SeekToTurnStart(0, null);
            Log.Info($"Replay file loaded, total turns = {_turns.Count}");
            Valid = true;
        }
        catch
        {
            GameRules.ChangeDefault(previousRules);
            throw;
        }
    }

    public bool Valid { get; }

    public ClientInfo HomeClient { get; }

    public ClientInfo AwayClient { get; }

    public DateTime MatchStartTime { get; }

    /// <summary>The earliest date when the recording has no end.</summary>
    public DateTime MatchEndTime => _end.Time;

    public DateTime MatchStartTimeLocal => ToLocal(MatchStartTime);

    public DateTime MatchEndTimeLocal => ToLocal(MatchEndTime);

    public TimeSpan MatchDuration => MatchEndTime - MatchStartTime;

    public EndStateType EndState => _end.State;

    public int EndHomeScore => _end.HomeScore;

    public int EndAwayScore => _end.AwayScore;

    /// <summary>As the recording tells. It may hold more or fewer turns.</summary>
    public int TurnCount => _end.TurnCount;

    /// <summary>The decoder's own state of the match.</summary>
    public MatchSnapshot Match { get; }

    public ByteBuffer RawInitialSnapshot { get; }

    public int CurrentTurnID { get; private set; }

    public TurnData CurrentTurn { get; private set; }

    private static string[] ReadFile(string fileName)
    {
        Log.Info($"Loading replay from file '{fileName}'...");
        if (new FileInfo(fileName).Length > MostBytes) throw new InvalidDataException("This is no recording: it is far too long.");
        return File.ReadAllLines(fileName);
    }

    /// <summary>An unset time stays unset: moving it could leave the range of dates.</summary>
    private DateTime ToLocal(DateTime time) => time == default ? time : time + _utcOffset;

    private sealed record MatchEnd(DateTime Time, EndStateType State, int HomeScore, int AwayScore, int TurnCount);
}
