/*
 * Plays one match of two backend bots and writes each turn to the console: score, pitch, orders
 * and then the events they led to. Print drives the loop and leaves the preparation of a turn to
 * BotMatch.StartTurn. Plans are printed before TurnProcessor.Process carries them out, so the
 * pitch shows where the orders start from.
 */
using Zendria.Core.Records.Matches;
using Zendria.Core.Simulation.Bots;
using Zendria.LocalBackend.Bots;

namespace Zendria.Bench;

/// <summary>A match between two bots as text, to judge what no figure tells. Home (H) attacks upwards.</summary>
internal static class BotMatchText
{
    private const int Turns = 15;

    public static void Print(int seed, BotType home, BotType away)
    {
        var match = BotMatch.KickOff();
        // An even seed gives the ball to the home side, an odd one to the guests.
        match.ResetBall(seed % 2 == 0 ? -1 : 1);
        AIPlayer[] bots = [BotSkills.Create(home, seed + 1, 500, new Random(seed)), BotSkills.Create(away, seed + 2, 500, new Random(~seed))];
        bots[0].Initialize(match.HomeTeam, match, UserSide.Home);
        bots[1].Initialize(match.AwayTeam, match, UserSide.Away);
        while (match.TurnID < Turns)
        {
            BotMatch.StartTurn(match, Turns, bots);
            // Home plans first, so the guests' bot is handed the orders home has just given, while
            // home sees the guests' queues as StartTurn has reset them.
            for (var side = 0; side < 2; side++)
                bots[side].PlayTurn([.. Players(match, 1 - side).Select(player => player.Action)]);
            Console.WriteLine($"\n=== {match.TurnID + 1}: {match.HomeScore}:{match.AwayScore}");
            PrintPitch(match);
            foreach (var player in Players(match, 0).Concat(Players(match, 1)).Where(player => !player.Action.IsIdle || player.Action.Powerup.IsPowerup))
                Console.WriteLine($"{player.MatchCode} {player.BasePlayer.Type.SymbolicName} {player.Position} {player.Action} {(player.Action.Powerup.IsPowerup ? player.Action.Powerup.Tag : "")}");
            var result = TurnProcessor.Process(match, null, true);
            for (var step = 0; step < result.Events.Count; step++)
                foreach (var what in result.Events[step])
                    Console.WriteLine($"  {step}: {what.EventType} {what.PlayerCode} {what.Position}");
        }
        Console.WriteLine($"\n{match.HomeScore}:{match.AwayScore}");
    }

    private static IEnumerable<PlayerInstance> Players(MatchSnapshot match, int side) =>
        Enumerable.Range(0, match.Rules.PlayerCount).Select(i => match.GetPlayer(side, i)!);

    private static void PrintPitch(MatchSnapshot match)
    {
        // Row 0 is the one home attacks, so it is printed first.
        for (var y = 0; y < match.Rules.FieldLength; y++)
        {
            for (var x = 0; x < match.Rules.FieldWidth; x++)
            {
                var here = string.Concat(Players(match, 0).Concat(Players(match, 1)).Where(player => player.Position == new FPoint(x, y)).Select(player => player.MatchCode));
                // A tile is padded to six characters to keep the columns straight. A free tile
                // with the ball shows as ".*".
                Console.Write($"{(here == "" ? "." : here) + (match.BallPosition == new FPoint(x, y) ? "*" : ""),-6}");
            }
            Console.WriteLine();
        }
    }
}
