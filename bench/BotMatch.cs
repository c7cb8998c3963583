using Zendria.Core.Customization;
using Zendria.Core.Records.Matches;
using Zendria.Core.Simulation.Bots;
using Zendria.LocalBackend.Bots;
using Zendria.LocalBackend.World;

namespace Zendria.Bench;

/// <summary>Two normal bots that play to win, on the shipped rules.</summary>
internal static class BotMatch
{
    private const int Turns = 60;

    /// <summary>What each side leaves on the clock of a turn, and gets points for power-ups for.</summary>
    private const int SpareSeconds = 8;

    /// <summary>Those of the backend's bots.</summary>
    public static Dictionary<string, List<int[]>> LineUps { get; } = WorldData.Load().LineUps;

    public static MatchSnapshot KickOff()
    {
        CustomizationManager.EnsureRegistered();
        var rules = GameRules.DefaultRules ?? LoadRules();
        UserTeam.CreateDefaultTeam(rules, "Reds", out var home, out var homeFormation);
        UserTeam.CreateDefaultTeam(rules, "Blues", out var away, out var awayFormation);
        var match = new MatchSnapshot(rules, home, homeFormation, away, awayFormation);
        match.ResetToFormations();
        match.ResetBall(-1);
        return match;
    }

    /// <summary>Puts the guests where a bot with this line-up has his players.</summary>
    public static void LineUp(MatchSnapshot match, string name)
    {
        Squads.PutPlayers(match.AwayFormation!, LineUps[name]);
        match.ResetToFormations();
    }

    /// <summary>One of the backend's bots. Every number gives another one.</summary>
    public static AIPlayer CreateBot(int number) => BotSkills.Create(BotType.Normal, number + 1, number % 500, new Random(number));

    /// <summary>Does for both sides what a referee does before they plan.</summary>
    public static void StartTurn(MatchSnapshot match, int turns, params ReadOnlySpan<AIPlayer?> bots)
    {
        match.ResetQueues();
        TurnProcessor.HandleHomeSubmit(match, SpareSeconds, false);
        TurnProcessor.HandleAwaySubmit(match, SpareSeconds, true);
        foreach (var bot in bots) bot?.TurnsToCome = turns - 1 - match.TurnID;
    }

    /// <summary>Plays many matches and prints how they went.</summary>
    public static void PrintStatistics(int matches)
    {
        List<MatchSnapshot> played = [.. Enumerable.Range(0, matches).Select(Play)];
        var goals = played.ConvertAll(match => match.HomeScore + match.AwayScore);
        Console.WriteLine($"{matches} matches of {Turns} turns");
        Console.WriteLine($"with goals          {100.0 * goals.Count(count => count > 0) / matches:F0} %");
        Console.WriteLine($"goals a match       {goals.Average():F1} (home {played.Average(match => match.HomeScore):F1}, away {played.Average(match => match.AwayScore):F1}), at most {goals.Max()}");
        Console.WriteLine($"turns with a goal   {100.0 * goals.Sum() / matches / Turns:F1} %");
        Console.WriteLine($"passes a match      {played.Average(match => match.HomeStats.Passes + match.AwayStats.Passes):F1}");
        Console.WriteLine($"shots a match       {played.Average(match => match.HomeStats.ShotsOnTarget + match.AwayStats.ShotsOnTarget):F1}");
    }

    private static GameRules LoadRules()
    {
        var rules = GameRules.LoadShipped();
        rules.SetAsDefault();
        return rules;
    }

    private static MatchSnapshot Play(int seed)
    {
        var match = KickOff();
        AIPlayer[] bots = [new NormalAI(NormalAI.PlayMode.Normal, null, new Random(seed)), new NormalAI(NormalAI.PlayMode.Normal, null, new Random(~seed))];
        bots[0].Initialize(match.HomeTeam, match, UserSide.Home);
        bots[1].Initialize(match.AwayTeam, match, UserSide.Away);
        PlayerAction[] unknown = [.. Enumerable.Range(0, match.Rules.PlayerCount).Select(_ => new PlayerAction())];
        while (match.TurnID < Turns)
        {
            foreach (var bot in bots)
                bot.PlayTurn(unknown);
            TurnProcessor.Process(match, null, true);
        }
        return match;
    }
}
