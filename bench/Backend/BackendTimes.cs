/*
 * Prints how long requests to a local backend take. Print times the first log-in together with the
 * backend's start, and then has Measure repeat reads, a write and log-ins with the token of that
 * guest, one after the other.
 */
using System.Diagnostics;

namespace Zendria.Bench.Backend;

/// <summary>How long the game waits for the backend of this machine.</summary>
internal static class BackendTimes
{
    private static readonly string[] s_reads = ["user/events", "user/wallet", "user/items", "user/friends", "user/group"];

    public static async Task Print(int requests)
    {
        using var backend = new BackendClient();
        var start = Stopwatch.GetTimestamp();
        var first = await backend.LogInAsGuest();
        Console.WriteLine($"first start and log-in   {Stopwatch.GetElapsedTime(start).TotalMilliseconds:F0} ms");
        var token = (string)first!["tokens"]!["access_token"]!;
        foreach (var path in s_reads) await Measure(path, requests, () => backend.Ask(path, token));
        await Measure("user/link-fb, a write", requests, () => backend.Ask("user/link-fb", token, new() { ["facebook_access_token"] = $"{Guid.NewGuid()}" }));
        // Runs a tenth as often, so requests has to be at least 10 for Measure to have a time to
        // print.
        await Measure("log-in", requests / 10, () => backend.Ask($"auth/login/tokens?client-v={RecordJson.ProtocolVersion}", "", new() { ["access_token"] = token, ["compressed"] = "true" }));
    }

    private static async Task Measure(string name, int count, Func<Task> ask)
    {
        List<double> times = [];
        for (var i = 0; i < count; i++)
        {
            var start = Stopwatch.GetTimestamp();
            await ask();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        times.Sort();
        // With 1000 sorted times these are index 500, the median, and index 990, with nine after
        // it.
        Console.WriteLine($"{name,-25}{times[count / 2]:F1} ms, slowest of a hundred {times[count * 99 / 100]:F1} ms");
    }
}
