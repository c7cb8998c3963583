using Zendria.Core.Records.Matches;
using Zendria.Core.Simulation.Bots;
using Zendria.LocalBackend.Bots;

namespace Zendria.Bench;

/// <summary>Whether somebody who leads can wait for the end of the match: how soon bots take the ball from a side that only keeps it.</summary>
internal static class WaitBench
{
    private const int MostTurns = 20;

    /// <summary>After so many the ball should be gone, and after some more when the bot lets beginners win.</summary>
    private const int Turns = 4, LongerTurns = 6;

    private const double Share = 0.9;

    /// <summary>Wherever somebody stands, hardly anybody keeps the ball for longer.</summary>
    private const int LongestTurns = 5;

    private const double Exceptions = 0.001;

    /// <summary>Before somebody begins to wait, the match has gone on for up to so many turns.</summary>
    private const int TurnsBefore = 12;

    /// <returns>Whether nobody gets through with it.</returns>
    public static bool Run(int matches)
    {
        BotMatch.KickOff();
        Console.WriteLine($"{matches} matches: turns until the ball is gone in half of them, in nine of ten, and at most; how often within {Turns} and within {LongerTurns}, how many lasted longer than {LongestTurns}");
        var isWell = true;
        foreach (var way in Enum.GetValues<WaitingSide.Way>())
        {
            foreach (var (name, type, rating) in BotTypeBench.Bots)
            {
                var turns = Enumerable.Range(0, matches).AsParallel().Select(i => Play(BotSkills.Create(type, i + 1, rating, new Random(i)), way, i)).Order().ToList();
                Console.WriteLine($"{way,-16}{name,-13}{turns[matches / 2],4}{turns[matches * 9 / 10],4}{turns[^1],4}{ShareWithin(Turns),7:P0}{ShareWithin(LongerTurns),7:P0}{turns.Count(count => count > LongestTurns),5}");
                isWell &= way switch
                {
                    // Whoever dodges at least plays, and is caught sooner or later.
                    WaitingSide.Way.KeeperDodges or WaitingSide.Way.AnybodyDodges => true,
                    WaitingSide.Way.AnybodyStands => ShareWithin(LongestTurns) >= 1 - Exceptions,
                    _ => ShareWithin(type == BotType.Losing ? LongerTurns : Turns) >= Share,
                };

                double ShareWithin(int most) => (double)turns.Count(count => count <= most) / matches;
            }
        }
        return isWell;
    }

    private static int Play(AIPlayer bot, WaitingSide.Way way, int number)
    {
        var match = BotMatch.KickOff();
        BotMatch.LineUp(match, BotMatch.LineUps.Keys.ElementAt(number % BotMatch.LineUps.Count));
        match.ResetBall(-1);
        var (user, waiting) = (BotMatch.CreateBot(number), new WaitingSide(match, way, new Random(number)));
        user.Initialize(match.HomeTeam, match, UserSide.Home);
        bot.Initialize(match.AwayTeam, match, UserSide.Away);
        PlayerAction[] unknown = [.. Enumerable.Range(0, match.Rules.PlayerCount).Select(_ => new PlayerAction())];
        var waited = 0;
        for (var turn = 0; waited < MostTurns && (waited == 0 || (waiting.Waits && !match.IsKickOff)); turn++)
        {
            BotMatch.StartTurn(match, int.MaxValue, user, bot);
            // What gets lost on the way back has to be won again.
            if (turn < number % TurnsBefore || match.PenaltyMode || match.PlayerWithBall is not { MatchTeamID: 0 }) user.PlayTurn(unknown);
            else
            {
                (match.HomeScore, match.AwayScore) = (1, 0);
                if (waiting.Waits && waited++ == 0 && number % 2 == 0 && way < WaitingSide.Way.AnybodyStands) waiting.MeetAttackers();
                waiting.Plan();
            }
            bot.PlayTurn([.. Enumerable.Range(0, match.Rules.PlayerCount).Select(i => match.GetPlayer(0, i)!.Action)]);
            TurnProcessor.Process(match, null, true);
        }
        return waited;
    }
}
