/*
 * Reads recorded matches and checks that replaying them gives the recorded results and states
 * again. Most tests either decode a file as it is or change some of its lines first and expect a
 * certain error or a fallback. The line constants below describe the first turn, and each further
 * turn takes another six lines. Creating a decoder can replace the global default rules, so each
 * test runs inside a scope that is disposed afterwards.
 */
using Zendria.Core.Customization;
using Zendria.Core.Simulation.Replays;
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Tests.Simulation;

/// <summary>Two recorded matches: "finished" has an end record, "broken-off" has none.</summary>
public sealed class ReplayDecoderTests : IDisposable
{
    /// <summary>
    /// Index, counted from zero, of the home submission of the first turn; the next turn's is six
    /// further on.
    /// </summary>
    private const int SubmissionLine = 3;
    private const int ResultLine = 5;
    /// <summary>
    /// Number of lines up to and including the first turn, so lines[..OneTurn] is the shortest
    /// replay that can be read.
    /// </summary>
    private const int OneTurn = 8;

    private readonly DefaultRulesScope _defaultRules = new(null);

    public ReplayDecoderTests() => CustomizationManager.Register(null);

    public void Dispose() => _defaultRules.Dispose();

    [Theory]
    [InlineData("finished", EndStateType.HomeWon, 12)]
    [InlineData("broken-off", EndStateType.Unknown, 6)]
    public void Recorded_turns_come_out_the_same_again(string name, EndStateType end, int turns)
    {
        var replay = new ReplayDecoder(PathOf(name));

        // Throws at the first difference, so returning at all is the main check here.
        replay.TestEntireMatch();

        Assert.True(replay.Valid);
        Assert.Equal((end, turns), (replay.EndState, replay.TurnCount));
        Assert.Equal(("Robin", "Kim"), (replay.HomeClient.Username, replay.AwayClient.Username));
        Assert.Equal(new DateTime(2024, 6, 15, 18, 30, 0), replay.MatchStartTime);
    }

    [Fact]
    public void Playing_on_leads_through_the_recorded_states()
    {
        var replay = new ReplayDecoder(PathOf("finished"));
        var reference = new MatchSnapshot(replay.RawInitialSnapshot.Rewind());
        for (var turn = 0; turn < replay.TurnCount; turn++)
        {
            replay.InsertActions(true, true, null);
            replay.SimulateTurn();
            // A separate decoder does the seeking, so the one that is playing on keeps its place.
            // It writes the recorded state into reference, which is reused from turn to turn.
            new ReplayDecoder(PathOf("finished")).SeekToTurnEnd(turn, reference);

            Assert.Equal(reference.GetStateHash(), replay.Match.GetStateHash());
            Assert.Equal((reference.HomePts, reference.AwayPts), (replay.Match.HomePts, replay.Match.AwayPts));
        }
    }

    [Fact]
    public void A_changed_result_is_found()
    {
        var lines = ReadLines("broken-off");
        // Six lines after the first result comes that of the second turn, at index 11.
        var result = ByteBuffer.FromBase64(lines[ResultLine + 6])!.GetShrunken();
        result[2]++;
        lines[ResultLine + 6] = Convert.ToBase64String(result);

        var error = Assert.Throws<InvalidOperationException>(new ReplayDecoder(lines).TestEntireMatch);

        // The outer message counts turns from one and the inner one gives the turn ID, which
        // starts at zero, so both mean the same turn.
        Assert.Equal("Match testing failed on turn 2 / 6", error.Message);
        Assert.StartsWith("TurnResult differs for turn ID = 1!", error.InnerException!.Message);
    }

    [Fact]
    public void One_turn_is_enough_and_blank_lines_between_records_are_skipped()
    {
        var lines = ReadLines("broken-off");

        Assert.Equal(1, new ReplayDecoder(lines[..OneTurn]).TurnCount);
        Assert.Equal(2, new ReplayDecoder([.. lines[..OneTurn], "", " ", .. lines[OneTurn..(OneTurn + 6)], ""]).TurnCount);
        // Too few lines for a first turn and a second turn that breaks off after three of its six
        // lines fail with different exceptions.
        Assert.Throws<InvalidOperationException>(() => new ReplayDecoder(lines[..(OneTurn - 1)]));
        Assert.Throws<InvalidDataException>(() => new ReplayDecoder(lines[..(OneTurn + 3)]));
    }

    [Fact]
    public void A_broken_submission_is_taken_from_the_result()
    {
        var lines = ReadLines("finished");
        var submitted = JsonText.ParseArray(lines[SubmissionLine]);
        lines[SubmissionLine] = "[{";

        var replay = new ReplayDecoder(lines);

        // Compared as parsed JSON, so that differences in spacing between the recorded and the
        // rebuilt text do not matter.
        Assert.Equal(submitted, JsonText.ParseArray(replay.CurrentTurn.HomeTurnSubmission), JToken.EqualityComparer);
        replay.TestEntireMatch();
    }

    [Theory]
    [InlineData("D")]
    [InlineData("C")]
    [InlineData("c")]
    public void States_come_in_four_kinds(string kind)
    {
        var lines = ReadLines("finished")[..OneTurn];
        var replay = new ReplayDecoder(lines);
        replay.SeekToTurnEnd(0, null);
        var hash = replay.Match.GetStateHash();
        var bytes = kind == "D"
            ? replay.Match.SerializeDynamicDataToBinary(new ByteBuffer(), false, false)
            : replay.Match.SerializeCompleteStateToBinary(new ByteBuffer(), false, false, false);
        lines[6] = kind;
        lines[7] = kind == "c" ? bytes.GetCompressedBase64() : bytes.GetBase64();

        replay = new ReplayDecoder(lines);
        replay.SeekToTurnEnd(0, null);

        Assert.Equal(hash, replay.Match.GetStateHash());
    }

    [Fact]
    public void Only_turns_that_were_read_can_be_reached()
    {
        var lines = ReadLines("finished");
        // The end record now claims 50 turns while only 12 were read, with indexes 0 to 11.
        // TurnCount repeats the claim, but seeking goes by what was read.
        lines[^1] = lines[^1].Replace("\"turnCount\":12", "\"turnCount\":50", StringComparison.Ordinal);
        var replay = new ReplayDecoder(lines);

        Assert.Equal(50, replay.TurnCount);
        Assert.False(replay.SeekToTurnStart(20, null));
        Assert.False(replay.SeekToTurnEnd(12, null));
        Assert.True(replay.SeekToTurnStart(11, null));
        replay.TestEntireMatch();
    }

    [Fact]
    public void A_match_without_an_end_has_no_end_time_in_any_zone()
    {
        // The clock is shared by the whole process, so it is put back in the finally block even
        // when an assertion fails.
        var clock = CoreClock.Provider;
        CoreClock.Provider = new WesternClock();
        try
        {
            var replay = new ReplayDecoder(PathOf("broken-off"));

            // The missing end time must stay at its default; five hours less would lie before the
            // earliest DateTime. The start is shifted as usual, from 18:30 to 13:30.
            Assert.Equal(default, replay.MatchEndTimeLocal);
            Assert.Equal(new DateTime(2024, 6, 15, 13, 30, 0), replay.MatchStartTimeLocal);
        }
        finally
        {
            CoreClock.Provider = clock;
        }
    }

    [Fact]
    public void Looking_into_a_replay_can_leave_the_default_rules_alone()
    {
        var rules = new GameRules();
        rules.SetAsDefault();
        var broken = ReadLines("finished");
        broken[ResultLine + 1] = "x";

        Assert.Throws<FormatException>(() => new ReplayDecoder(broken));
        // The decoder that failed has not left its own rules behind as the default.
        Assert.Same(rules, GameRules.DefaultRules);
        using (new DefaultRulesScope())
        {
            // The decoder is the first argument and so is created before DefaultRules is read.
            // Within the scope its rules become the default, and leaving the scope brings the
            // earlier ones back.
            Assert.Same(new ReplayDecoder(PathOf("finished")).Match.Rules, GameRules.DefaultRules);
        }

        Assert.Same(rules, GameRules.DefaultRules);
    }

    /// <summary>
    /// The recordings are looked up beside the test assembly, so the build has to copy them to the
    /// output folder.
    /// </summary>
    private static string PathOf(string name) =>
        Path.Combine(AppContext.BaseDirectory, "Simulation", "Replays", name + ".zuvo");

    private static string[] ReadLines(string name) => File.ReadAllLines(PathOf(name));

    private sealed class WesternClock : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone { get; } =
            TimeZoneInfo.CreateCustomTimeZone("west", TimeSpan.FromHours(-5), "west", "west");
    }
}
