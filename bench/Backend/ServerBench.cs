using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime;

namespace Zendria.Bench.Backend;

/// <summary>How long users at other computers wait for their server while all of them play, and while as many again arrive.</summary>
internal static class ServerBench
{
    private const int ArrivalSeconds = 10;
    private const int PlaySeconds = 30;

    /// <summary>What 99 of 100 replies may take, in milliseconds.</summary>
    private const double Aim = 200, AimAtArrivals = 500;

    private const string ServerCollector = "DOTNET_gcServer";

    private static readonly ConcurrentQueue<double> s_times = [];
    private static readonly ConcurrentQueue<Exception> s_failures = [];
    private static readonly GameRules s_rules = GameRules.LoadShipped();

    private static int s_computers;

    /// <returns>Whether the replies came in time.</returns>
    public static bool Run(int users)
    {
        if (!GCSettings.IsServerGC) return RunWithServerCollector(users);
        // That is for the users. The server runs as its host starts it.
        Environment.SetEnvironmentVariable(ServerCollector, null);
        using var server = new TestServer();
        using var end = new CancellationTokenSource();
        // Each may wait for a reply at the same time.
        ThreadPool.SetMinThreads(2 * users, 1);
        Console.WriteLine($"{"",-28}replies/s   half   95 %   99 %   longest   server");
        var lives = Arrive(server, users, end.Token);
        Measure(server, "they arrive", ArrivalSeconds);
        var isInTime = Measure(server, $"{users} play", PlaySeconds) <= Aim;
        lives = [.. lives, .. Arrive(server, users, end.Token)];
        isInTime &= Measure(server, $"{users} more arrive", ArrivalSeconds) <= AimAtArrivals;
        Measure(server, $"{2 * users} play", PlaySeconds);
        end.Cancel();
        Task.WaitAll(lives);
        foreach (var failure in s_failures.Take(3)) Console.WriteLine(failure);
        return isInTime && s_failures.IsEmpty;
    }

    /// <summary>With the usual garbage collector the users stand still for most of the time, and the server seems to be slow.</summary>
    private static bool RunWithServerCollector(int users)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(ServerBench).Assembly.Location, "server", $"{users}"]) { Environment = { [ServerCollector] = "1" } };
        using var bench = Process.Start(start)!;
        bench.WaitForExit();
        return bench.ExitCode == 0;
    }

    private static List<Task> Arrive(TestServer server, int users, CancellationToken end) => [.. Enumerable.Range(0, users)
        .Select(user => Task.Run(() => Live(server, TimeSpan.FromSeconds((double)ArrivalSeconds * user / users), end)))];

    private static double Measure(TestServer server, string what, int seconds)
    {
        s_times.Clear();
        var processor = server.Program.TotalProcessorTime;
        Thread.Sleep(TimeSpan.FromSeconds(seconds));
        var times = s_times.Order().ToList();
        server.Program.Refresh();
        var load = (server.Program.TotalProcessorTime - processor).TotalSeconds / seconds;
        Console.WriteLine(
            $"{what,-28}{times.Count / seconds,9}{Part(0.5),7:F0}{Part(0.95),7:F0}{Part(0.99),7:F0}{times[^1],7:F0} ms   {load:P0} of a core, {server.Program.WorkingSet64 >> 20} MB");
        return Part(0.99);

        double Part(double part) => times[(int)(times.Count * part)];
    }

    /// <summary>Holds no thread while he thinks: each one makes the garbage collector's pauses longer.</summary>
    private static async Task Live(TestServer server, TimeSpan later, CancellationToken end)
    {
        try
        {
            await Task.Delay(later, end);
            var number = Interlocked.Increment(ref s_computers);
            // Each has an address of its own, or the server would take them all for one.
            using var computer = server.Call($"127.1.{number >> 8}.{number & 255}");
            computer.Answered = s_times.Enqueue;
            var player = computer.LogIn();
            // Nobody finds the button at once.
            await Task.Delay(Random.Shared.Next(3000, 15_000), end);
            while (true) await Play(player, end);
        }
        catch (OperationCanceledException) when (end.IsCancellationRequested)
        {
            // That was his evening.
        }
        catch (Exception failure)
        {
            s_failures.Enqueue(failure);
        }
    }

    /// <summary>Asks about as often as the game does.</summary>
    private static async Task Play(TestPlayer player, CancellationToken end)
    {
        var side = new ScriptedSide(player);
        while (!side.Search()) await Task.Delay(1000, end);
        for (var step = 0; side.State < MatchState.MatchOver; step++)
        {
            if (step % 5 == 0) player.Get("user/events").Data();
            using (new DefaultRulesScope(s_rules)) side.Act();
            await Task.Delay(2000, end);
        }
    }
}
