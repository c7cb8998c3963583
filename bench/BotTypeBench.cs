/*
 * Plays series of short matches and prints the averages from the view of the tested bot, which is
 * always the away side. Run pairs each entry of Bots with each opponent and turns the goalless
 * matches, together with three other benches, into a verdict. PrintLineUps compares line-ups
 * instead and gives no verdict. Both run Play in parallel, where each match gets its own snapshot,
 * bots and random numbers.
 */
using Zendria.Core.Records.Matches;
using Zendria.Core.Simulation.Bots;
using Zendria.LocalBackend.Bots;

namespace Zendria.Bench;

/// <summary>How the backend's bots of each strength do against a side that gives no orders, and against others that do.</summary>
internal static class BotTypeBench
{
    private const int Turns = 15;
    public const int GoodRating = 500;

    public static readonly (string Name, BotType Type, int Rating)[] Bots =
    [
        ("Losing", BotType.Losing, 0), ("Normal, 0", BotType.Normal, 0), ("Normal, 250", BotType.Normal, 250),
        ("Normal, 500", BotType.Normal, GoodRating), ("Hard", BotType.Hard, GoodRating), ("Crazy", BotType.Crazy, GoodRating),
    ];

    /// <summary>
    /// The last entry has a special part: only matches against it count for the goalless limit, and
    /// PrintLineUps uses it as the opponent. A creator that returns null leaves the home side
    /// without orders.
    /// </summary>
    private static readonly (string Name, Func<int, AIPlayer?> Create)[] s_opponents =
    [
        ("nobody", _ => null),
        ("DumbAI", seed => new DumbAI(new Random(seed))),
        ("NormalAI", seed => new NormalAI(NormalAI.PlayMode.Normal, null, new Random(seed))),
        ("Normal, 500", seed => BotSkills.Create(BotType.Normal, seed + 1000, GoodRating, new Random(seed))),
    ];

    /// <returns>Whether enough matches against somebody who plays to win have goals, and neither a kick-off nor an attack can be learnt by heart.</returns>
    public static bool Run(int matches)
    {
        // The match itself is dropped. The call registers the customizations and sets the default
        // rules once, before parallel matches would each find them missing.
        BotMatch.KickOff();
        Console.WriteLine($"{matches} matches of {Turns} turns");
        Console.WriteLine("bot          against      goals for  against    won  drawn   lost  0 : 0  on target       retreats  empty goals  power-ups  idle turns, at most");
        var goalless = 0.0;
        foreach (var (bot, type, rating) in Bots)
        {
            foreach (var (name, create) in s_opponents)
            {
                // The index seeds both sides and decides who has the ball, so each pairing goes
                // through the same numbers. ToList finishes all matches before the figures are
                // taken.
                var results = Enumerable.Range(0, matches).AsParallel()
                    .Select(i => Play(BotSkills.Create(type, i + 1, rating, new Random(~i)), create(i), i)).ToList();
                var (played, habits) = (results.ConvertAll(result => result.Match), results.ConvertAll(result => result.Habits));
                // Goals "for" are the away score, and a win is a higher away score, because the
                // bot is the guest.
                Console.WriteLine(
                    $"{bot,-13}{name,-12}{played.Average(match => match.AwayScore),10:F1}{played.Average(match => match.HomeScore),9:F1}"
                    + $"{Percent(match => match.AwayScore > match.HomeScore),5:F0} %{Percent(match => match.AwayScore == match.HomeScore),5:F0} %"
                    + $"{Percent(match => match.AwayScore < match.HomeScore),5:F0} %{Percent(IsGoalless),5:F0} %{played.Average(match => match.AwayStats.ShotsOnTarget),11:F1}"
                    + $"{habits.Average(habit => habit.Retreats),15:F2}{habits.Average(habit => habit.EmptyGoals),13:F2}"
                    + $"{habits.Average(habit => habit.Powerups),11:F1}{habits.Average(habit => habit.LongestIdleness),12:F1}{habits.Max(habit => habit.LongestIdleness),9}");
                // Keeps the worst bot's share, not the average: 12, 30 and 18 % leave 30, which is
                // over the limit of 25.
                if (name == s_opponents[^1].Name) goalless = Math.Max(goalless, Percent(IsGoalless));

                double Percent(Func<MatchSnapshot, bool> test) => 100.0 * played.Count(test) / matches;
            }
        }
        // The single & runs and prints the other benches even when an earlier condition has
        // already failed.
        return goalless <= 25 & KickOffBench.Run() & UserKickOffBench.Run() & ShotBench.Run();
    }

    /// <summary>How good bots do with each line-up against one who has the rules' own formation.</summary>
    public static void PrintLineUps(int matches)
    {
        BotMatch.KickOff();
        // The rating is the filter, so Normal takes part only with 500, beside Hard and Crazy.
        foreach (var (name, type, rating) in Bots.Where(bot => bot.Rating == GoodRating))
        {
            foreach (var lineUp in BotMatch.LineUps.Keys)
            {
                // Only the guests get the line-up. The same indexes are used for each one, so the
                // rows differ by line-up and not by seeds.
                var goals = Enumerable.Range(0, matches).AsParallel()
                    .Select(i => Play(BotSkills.Create(type, i + 1, rating, new Random(~i)), s_opponents[^1].Create(i), i, lineUp).Match)
                    .Select(match => (For: match.AwayScore, Against: match.HomeScore)).ToList();
                Console.WriteLine(
                    $"{name,-13}{lineUp,-14}{goals.Average(match => match.For):F2} : {goals.Average(match => match.Against):F2}"
                    + $"  won{(double)goals.Count(match => match.For > match.Against) / matches,5:P0}, lost{(double)goals.Count(match => match.For < match.Against) / matches,5:P0}");
            }
        }
    }

    private static bool IsGoalless(MatchSnapshot match) => match.HomeScore + match.AwayScore == 0;

    /// <summary>The bot is the guest, as in every match that a user begins.</summary>
    private static (MatchSnapshot Match, BotHabits Habits) Play(AIPlayer bot, AIPlayer? opponent, int number, string? lineUp = null)
    {
        var match = BotMatch.KickOff();
        if (lineUp is not null) BotMatch.LineUp(match, lineUp);
        match.ResetBall(number % 2 == 0 ? -1 : 1);
        bot.Initialize(match.AwayTeam, match, UserSide.Away);
        opponent?.Initialize(match.HomeTeam, match, UserSide.Home);
        // Blank actions stand for the guests' plans, which the opponent can't know because he
        // plans first.
        PlayerAction[] unknown = [.. Enumerable.Range(0, match.Rules.PlayerCount).Select(_ => new PlayerAction())];
        var habits = new BotHabits(match, 1, Turns);
        while (match.TurnID < Turns)
        {
            BotMatch.StartTurn(match, Turns, opponent, bot);
            opponent?.PlayTurn(unknown);
            // The bot plans second and receives the orders that the home side has just queued.
            // Without an opponent these are the reset ones.
            bot.PlayTurn([.. Enumerable.Range(0, match.Rules.PlayerCount).Select(i => match.GetPlayer(0, i)!.Action)]);
            // WatchPlan reads queued orders and the positions before the move, and WatchResult the
            // state after it, so they have to stand on either side of Process.
            habits.WatchPlan();
            TurnProcessor.Process(match, null, true);
            habits.WatchResult();
        }
        return (match, habits);
    }
}
