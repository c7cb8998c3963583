namespace Zendria.Bench.Scenes;

/// <summary>Many turns of matches between bots, some of them planned by chance. Prints whatever jumps while they are watched.</summary>
internal static class FilmBench
{
    private const int TurnsOfMatch = 50;

    public static bool Run(int turns)
    {
        using var log = new SilentLog();
        var jumps = 0;
        for (var seed = 0; seed * TurnsOfMatch < turns; seed++)
        {
            using var game = new SceneFixture(3600);
            foreach (var jump in new TurnFilm(game, seed).FindJumps(Math.Min(TurnsOfMatch, turns - seed * TurnsOfMatch)))
            {
                jumps++;
                log.Output.WriteLine(jump);
            }
        }
        log.Output.WriteLine($"{turns} turns, {jumps} jumps");
        return jumps == 0;
    }
}
