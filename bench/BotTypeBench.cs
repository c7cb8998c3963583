using Zendria.Core.Records.Matches;
using Zendria.Core.Simulation.Bots;
using Zendria.LocalBackend.Matches;

namespace Zendria.Bench;

/// <summary>How the backend's persons of each strength do against a side that gives no orders, and against two that do.</summary>
internal static class BotTypeBench
{
    private const int Turns = 20;

    private static readonly (string Name, Func<Random, AIPlayer?> Create)[] _opponents =
    [
        ("nobody", _ => null),
        ("DumbAI", random => new DumbAI(random)),
        ("NormalAI", random => new NormalAI(NormalAI.PlayMode.Normal, null, random)),
    ];

    public static void Run(int matches)
    {
        BotMatch.KickOff();
        Console.WriteLine($"{matches} matches of {Turns} turns");
        Console.WriteLine("type    against     goals for  against  won   lost  shots on target");
        foreach (var type in Enum.GetValues<BotType>().Where(type => type != BotType.None))
        {
            foreach (var (name, create) in _opponents)
            {
                List<MatchSnapshot> played = [.. Enumerable.Range(0, matches).Select(i => Play(type, create(new Random(i)), i))];
                Console.WriteLine(
                    $"{type,-8}{name,-9}{played.Average(match => match.AwayScore),12:F2}{played.Average(match => match.HomeScore),9:F2}"
                    + $"{Percent(match => match.AwayScore > match.HomeScore)}{Percent(match => match.AwayScore < match.HomeScore)}"
                    + $"{played.Average(match => match.AwayStats.ShotsOnTarget),8:F2}");

                string Percent(Func<MatchSnapshot, bool> test) => $"{100.0 * played.Count(test) / matches,5:F0} %";
            }
        }
    }

    /// <summary>The person is the guest, as in every match that a user begins.</summary>
    private static MatchSnapshot Play(BotType type, AIPlayer? opponent, int number)
    {
        var match = BotMatch.KickOff();
        match.ResetBall(number % 2 == 0 ? -1 : 1);
        var person = MatchBots.Create(type);
        person.Initialize(match.AwayTeam, match, UserSide.Away);
        opponent?.Initialize(match.HomeTeam, match, UserSide.Home);
        PlayerAction[] unknown = [.. Enumerable.Range(0, match.Rules.PlayerCount).Select(_ => new PlayerAction())];
        while (match.TurnID < Turns)
        {
            opponent?.PlayTurn(unknown);
            person.PlayTurn([.. Enumerable.Range(0, match.Rules.PlayerCount).Select(i => match.GetPlayer(0, i)!.Action)]);
            TurnProcessor.Process(match, null, true);
        }
        return match;
    }
}
