using Zendria.Bench.Backend;

namespace Zendria.Bench.Stress;

/// <summary>
/// Kills, freezes, closes and cuts off the users' games, most often in the middle of a match, and now and then their backend.
/// Their clock is put forward and back, too. While two of them play each other in a league, most of it is milder, so that some of
/// these matches come to their end.
/// </summary>
internal sealed class Harm(IReadOnlyList<StressUser> users, string backendFolder, MachineClock clock, Chronicle chronicle)
{
    private const double Shortest = 2, LongestOfGame = 60, LongestOfBackend = 20, LongestInDerby = 8;

    private string Situations => string.Join("; ", users.Select(static user => $"{user.Name}: {user.Situation}"));

    public async Task Go(DateTime end, double secondsBetween)
    {
        List<Task> freezes = [];
        while (true)
        {
            await Task.Delay(TimeSpan.FromSeconds(-Math.Log(1 - Random.Shared.NextDouble()) * secondsBetween));
            if (DateTime.UtcNow > end) break;
            freezes.Add(Try(Random.Shared.Next(20) switch { 0 => ChangeClock(), < 4 => HarmBackend(), _ => HarmGame() }));
        }
        await Task.WhenAll(freezes);
    }

    private static async Task Try(Task harm)
    {
        try
        {
            await harm;
        }
        catch (Exception failure) when (failure is IOException or InvalidOperationException)
        {
            // The victim has just ended by itself.
        }
    }

    private async Task HarmBackend()
    {
        if (users.Any(static user => user.IsComparing) || chronicle.IsHarmed(Chronicle.Backend, DateTime.UtcNow) || Killing.FindBackend(backendFolder) is not { } process) return;
        using (process)
        {
            var isMild = IsMild(users.Any(static user => user.IsInDerby));
            if (!isMild && Random.Shared.Next(2) == 0)
            {
                chronicle.TellHarm(Chronicle.Backend, Situations, "killed");
                process.Kill();
                return;
            }
            var seconds = Duration(isMild ? LongestInDerby : LongestOfBackend);
            chronicle.TellHarm(Chronicle.Backend, Situations, "frozen", seconds);
            await process.Freeze(seconds);
        }
    }

    private Task ChangeClock()
    {
        if (!users.Any(static user => user.IsComparing)) chronicle.TellHarm(Chronicle.Backend, Situations, $"clock {clock.Change(isGentle: users.Any(static user => user.IsInDerby))}");
        return Task.CompletedTask;
    }

    private async Task HarmGame()
    {
        var victims = users.Where(user => user is { Situation: not null, IsComparing: false } && !chronicle.IsHarmed(user.Name, DateTime.UtcNow)).ToList();
        if (victims.Exists(static user => user.IsInMatch) && Random.Shared.Next(5) > 0) victims.RemoveAll(static user => !user.IsInMatch);
        if (victims.Count == 0) return;
        var victim = victims[Random.Shared.Next(victims.Count)];
        var isMild = IsMild(victim.IsInDerby);
        var seconds = Duration(isMild ? LongestInDerby : LongestOfGame);
        switch (Random.Shared.Next(victim.StaysLong || isMild ? 5 : 10))
        {
            case < 3: await victim.Freeze(seconds); break;
            case < 5: victim.Cut(seconds); break;
            case < 9: victim.Kill(); break;
            default: victim.Close(); break;
        }
    }

    private static bool IsMild(bool isInDerby) => isInDerby && Random.Shared.Next(5) > 0;

    // Short ones are the most frequent.
    private static double Duration(double longest) => Shortest + (longest - Shortest) * Math.Pow(Random.Shared.NextDouble(), 2);
}
