using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Core.Foundation;
using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Core.Simulation.Bots;

namespace Zendria.ReplayRecorder;

/// <summary>Lets two bots play and writes the match down, line by line. The same seed gives the same moves.</summary>
public sealed class MatchRecorder
{
    private const int SecondsPerTurn = 25;

    private static readonly DateTime s_start = new(2024, 6, 15, 18, 30, 0, DateTimeKind.Utc);

    private readonly GameRules _rules;
    private readonly MatchSnapshot _match;
    private readonly Random _random;
    private readonly NormalAI[] _bots;

    public MatchRecorder(GameRules rules, int seed)
    {
        _rules = rules;
        _random = new Random(seed);
        UserTeam.CreateDefaultTeam(rules, "Harbour Town", out var home, out var homeFormation);
        UserTeam.CreateDefaultTeam(rules, "Mill Rovers", out var away, out var awayFormation);
        _match = new MatchSnapshot(rules, home, homeFormation, away, awayFormation);
        _match.PrepareMatch(-1);
        _bots = [CreateBot(home, UserSide.Home), CreateBot(away, UserSide.Away)];
    }

    /// <summary>Otherwise the initial state carries the rules.</summary>
    public bool RulesInHeader { get; init; }

    /// <param name="finish">Ends with the result of the match; otherwise the recording just stops.</param>
    public IEnumerable<string> Record(int turns, bool finish)
    {
        yield return Text(CreateHeader());
        yield return _match.SerializeCompleteStateToBinary(new ByteBuffer(), false, false, !RulesInHeader).GetCompressedBase64();
        for (var turn = 0; turn < turns; turn++)
        {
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
        yield return Text(_match.SerializeActionsToJSON(true, false));
        yield return Text(_match.SerializeActionsToJSON(false, true));
        yield return TurnProcessor.Process(_match, null, true).SerializeToBinary(new ByteBuffer()).GetBase64();
        yield return "d";
        yield return _match.SerializeDynamicDataToBinary(new ByteBuffer(), false, false).GetCompressedBase64();
    }

    private void Plan(int side)
    {
        var opponents = Players(1 - side).Select(player => player.Action).ToArray();
        _bots[side].PlayTurn(opponents);
        var secondsLeft = _random.Next(3, 16);
        if (side == 0)
        {
            TurnProcessor.HandleHomeSubmit(_match, secondsLeft, false);
        }
        else
        {
            TurnProcessor.HandleAwaySubmit(_match, secondsLeft, true);
        }

        foreach (var player in Players(side))
        {
            TryPowerup(player);
        }
    }

    /// <summary>The bots never use power-ups, and a recording should show them.</summary>
    private void TryPowerup(PlayerInstance player)
    {
        if (player.Action.IsIdle || _random.Next(3) > 0 || !player.CanActivatePowerup(false))
        {
            return;
        }

        player.ActivatePowerup();
        if (!_match.IsActionValid(player))
        {
            player.CancelPowerup();
        }
    }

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
            ["homeInfo"] = new JObject { ["username"] = "Robin", ["id"] = "sample-1" },
            ["awayInfo"] = new JObject { ["username"] = "Kim", ["id"] = "sample-2" },
            ["startTime"] = Milliseconds(s_start),
        };
        if (RulesInHeader)
        {
            header["rules"] = _rules.SerializeToBinary(new ByteBuffer()).GetCompressedBase64();
        }

        return header;
    }

    private JObject CreateEnd(int turns) => new()
    {
        ["type"] = "End",
        ["endTime"] = Milliseconds(s_start.AddSeconds(turns * SecondsPerTurn)),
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
