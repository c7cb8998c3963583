/*
 * Plays a match between two bots on one MatchSnapshot and yields it as lines of text: a header,
 * the initial state, six lines for each turn and, if asked, an end. In each turn both sides plan
 * first, then their orders are written, then TurnProcessor plays the turn and the new state
 * follows. The lines are produced lazily while the caller reads them, and reading moves the match
 * on, so a recorder is good for one recording.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Core.Simulation.Bots;
using Zendria.Core.Simulation.Results;

namespace Zendria.ReplayRecorder;

/// <summary>Lets two bots play and writes the match down, line by line. The same seed gives the same moves.</summary>
public sealed class MatchRecorder
{
    /// <summary>
    /// Used for the clock in the turn lines and for the end time, so the two agree.
    /// </summary>
    private const int SecondsPerTurn = 18;

    private readonly GameRules _rules;
    private readonly MatchSnapshot _match;
    /// <summary>
    /// Shared by both bots, the submit times and the power-ups. A draw added, dropped or moved
    /// changes what follows it, and so the match that a seed gives.
    /// </summary>
    private readonly Random _random;
    /// <summary>
    /// The index is the side, 0 for home and 1 for away, here as in _managers and GetPlayer.
    /// </summary>
    private readonly NormalAI[] _bots;
    private readonly Manager[] _managers;

    public MatchRecorder(GameRules rules, int seed)
        : this(rules, seed, Manager.WithNewTeam(rules, "Robin", "Harbour Town"), Manager.WithNewTeam(rules, "Kim", "Mill Rovers"))
    {
    }

    public MatchRecorder(GameRules rules, int seed, Manager home, Manager away)
    {
        _rules = rules;
        _random = new Random(seed);
        _managers = [home, away];
        _match = new MatchSnapshot(rules, home.Team, home.Formation, away.Team, away.Formation);
        // The snapshot is prepared before the bots are created, since they are initialized with
        // it.
        _match.PrepareMatch(-1);
        _bots = [CreateBot(home.Team, UserSide.Home), CreateBot(away.Team, UserSide.Away)];
    }

    /// <summary>In UTC.</summary>
    public DateTime Start { get; init; } = new(2024, 6, 15, 18, 30, 0, DateTimeKind.Utc);

    public (int Home, int Away) Score => (_match.HomeScore, _match.AwayScore);

    /// <summary>Otherwise the initial state carries the rules.</summary>
    public bool RulesInHeader { get; init; }

    /// <param name="finish">Ends with the result of the match; otherwise the recording just stops.</param>
    public IEnumerable<string> Record(int turns, bool finish)
    {
        yield return Text(CreateHeader());
        // The last argument puts the rules into the state just when the header lacks them, so a
        // recording carries them once.
        yield return _match.SerializeCompleteStateToBinary(new ByteBuffer(), false, false, !RulesInHeader).GetCompressedBase64();
        for (var turn = 0; turn < turns; turn++)
        {
            // Counts down to 0 for a finished match: with 12 turns the first gets 11 and the last
            // 0. One that breaks off passes the full number each time, so its clock stands still;
            // 6 turns show 6 * 18 = 108 seconds throughout.
            foreach (var line in RecordTurn(finish ? turns - 1 - turn : turns))
            {
                yield return line;
            }
        }

        if (finish)
        {
            yield return "";
            yield return Text(CreateEnd(turns));
        }
    }

    private static string Text(JToken json) => json.ToString(Formatting.None);

    private static double Milliseconds(DateTime time) => (time - DateTime.UnixEpoch).TotalMilliseconds;

    private IEnumerable<string> RecordTurn(int turnsLeft)
    {
        // Both sides must have planned before the first line of the turn is written, as that line
        // holds the turn times of both.
        for (var side = 0; side < _bots.Length; side++)
        {
            Plan(side);
        }

        yield return Text(new JObject
        {
            ["type"] = "Turn",
            ["turnID"] = _match.TurnID,
            ["stateTimeRemaining"] = Math.Min(_match.HomeTurnTime, _match.AwayTurnTime),
            ["matchTimeRemaining"] = turnsLeft * SecondsPerTurn,
        });
        // The orders of home and then away are written before Process plays the turn on the same
        // snapshot.
        yield return Text(_match.SerializeActionsToJSON(true, false));
        yield return Text(_match.SerializeActionsToJSON(false, true));
        yield return TurnProcessor.Process(_match, null, true).SerializeToBinary(new ByteBuffer()).GetBase64();
        yield return "d";
        // Taken after Process, so this is the state in which the turn has ended.
        yield return _match.SerializeDynamicDataToBinary(new ByteBuffer(), false, false).GetCompressedBase64();
    }

    private void Plan(int side)
    {
        // Home plans first, so the away bot is handed home's actions after home has planned this
        // turn, while the home bot sees away's as the last turn left them.
        var opponents = Players(1 - side).Select(player => player.Action).ToArray();
        _bots[side].PlayTurn(opponents);
        // Gives 3 to 15, as the upper bound of Next is exclusive.
        var secondsLeft = _random.Next(3, 16);
        if (side == 0)
        {
            TurnProcessor.HandleHomeSubmit(_match, secondsLeft, false);
        }
        else
        {
            TurnProcessor.HandleAwaySubmit(_match, secondsLeft, true);
        }

        // Comes after PlayTurn, because a player without an action gets no power-up.
        foreach (var player in Players(side))
        {
            TryPowerup(player);
        }
    }

    /// <summary>The bots never use power-ups, and a recording should show them.</summary>
    private void TryPowerup(PlayerInstance player)
    {
        // The order of the tests counts: an idle player costs no random number, each other player
        // costs one, and two times out of three it ends here.
        if (player.Action.IsIdle || _random.Next(3) > 0 || !player.CanActivatePowerup(false))
        {
            return;
        }

        player.ActivatePowerup();
        // Whether the action still holds with the power-up shows only once it is active, so it is
        // tried and taken back if it doesn't.
        if (!_match.IsActionValid(player))
        {
            player.CancelPowerup();
        }
    }

    /// <summary>
    /// OfType leaves out places for which GetPlayer returns null.
    /// </summary>
    private IEnumerable<PlayerInstance> Players(int side) =>
        Enumerable.Range(0, _rules.PlayerCount).Select(i => _match.GetPlayer(side, i)).OfType<PlayerInstance>();

    private NormalAI CreateBot(UserTeam team, UserSide side)
    {
        var bot = new NormalAI(NormalAI.PlayMode.Normal, null, _random);
        bot.Initialize(team, _match, side);
        return bot;
    }

    private JObject CreateHeader()
    {
        var header = new JObject
        {
            ["fileType"] = "MatchReplay",
            ["fileVersion"] = 1,
            ["homeInfo"] = new JObject { ["username"] = _managers[0].Username, ["id"] = "sample-1" },
            ["awayInfo"] = new JObject { ["username"] = _managers[1].Username, ["id"] = "sample-2" },
            ["startTime"] = Milliseconds(Start),
        };
        // The counterpart of the flag passed with the initial state; changing one without the
        // other would write the rules twice or not at all.
        if (RulesInHeader)
        {
            header["rules"] = _rules.SerializeToBinary(new ByteBuffer()).GetCompressedBase64();
        }

        return header;
    }

    /// <summary>
    /// The end time is reckoned from the turns, not measured: 12 turns end 216 seconds after Start.
    /// The result follows from the sign of the goal difference, so 1 to 3 gives -2 and AwayWon.
    /// </summary>
    private JObject CreateEnd(int turns) => new()
    {
        ["type"] = "End",
        ["endTime"] = Milliseconds(Start.AddSeconds(turns * SecondsPerTurn)),
        ["endState"] = Math.Sign(_match.HomeScore - _match.AwayScore) switch
        {
            > 0 => nameof(EndStateType.HomeWon),
            < 0 => nameof(EndStateType.AwayWon),
            _ => nameof(EndStateType.Draw),
        },
        ["homeScore"] = _match.HomeScore,
        ["awayScore"] = _match.AwayScore,
        ["turnCount"] = turns,
    };
}
