/*
 * Runs real client processes against one backend and compares what they print. Run is the parent:
 * it starts children through Start, which launches this same assembly with "client-process" and
 * the backend's folder, and reads their output. Play is the child's work: it drives a session by
 * hand through Until, then prints one line for each turn and a last line with the verdict. Those
 * lines are all that parent and children share, so their form must suit both Turns and the final
 * check.
 */
using System.Diagnostics;
using System.Globalization;
using Zendria.Bench.Backend;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;

namespace Zendria.Bench.OnlineMatches;

/// <summary>Matches in real time: clients and backend are processes of their own. A match takes a minute of play.</summary>
internal static class ClientProcesses
{
    private const string TurnMark = "turn";

    /// <returns>Whether every match has ended well, with the same turns on both sides and right accounts.</returns>
    public static async Task<bool> Run()
    {
        // Child processes inherit the environment, so this must be set before any of them starts.
        Environment.SetEnvironmentVariable("ZENDRIA_SHORT_MATCHES", "1");
        using var backend = new BackendClient();
        await backend.LogInAsGuest();
        // Both search at the same time and so can meet each other. They are awaited before the
        // next one starts, which then searches alone.
        var two = await Task.WhenAll(Start(backend), Start(backend));
        var one = await Start(backend);
        // Long enough to have played some turns.
        var left = await Task.WhenAll(Start(backend), Start(backend, TimeSpan.FromSeconds(40)));

        var isSame = Turns(two[0]).SequenceEqual(Turns(two[1]));
        Console.WriteLine($"two clients         {two[0][^1]} / {two[1][^1]}, {Turns(two[0]).Count()} turns, {(isSame ? "the same" : "DIFFERENT")} on both sides");
        Console.WriteLine($"one and a bot       {one[^1]}, {Turns(one).Count()} turns");
        Console.WriteLine($"one gets killed     {left[0][^1]}, {Turns(left[0]).Count()} turns");
        // The second of the last pair isn't judged, since it gets killed. Its partner must still
        // reach a right end.
        return isSame && new[] { two[0], two[1], one, left[0] }.All(static lines => lines[^1].EndsWith("right", StringComparison.Ordinal));
    }

    /// <summary>What one of the processes does: log in, search, play, and look whether the game's accounts are the backend's.</summary>
    public static void Play(string folder)
    {
        using var process = new LocalBackendProcess(folder);
        using var transport = new HttpTransport(TimeSpan.FromSeconds(20), process);
        NetWrapper.InitMainThread();
        NetWrapper.Transport = transport;
        List<string> results = [];
        using (new SilentLog())
        {
            var session = new MasterClient(new VorizaServerInfo { tag = "dev-local", url = $"http://{LocalBackendProcess.Host}/" });
            var user = new OnlineUser(session, Environment.ProcessId);
            session.ConnectAsGuest();
            Until(user, () => session.IsConnected);
            session.EnterMatchmaking(session.Metagame.Arenas[0]);
            Until(user, () => session.HasActiveMatchClient);
            // Being free isn't enough: the standing is compared below, so a wallet that is still
            // being reloaded has to arrive first.
            Until(user, () => user.IsFree && !session.Requests.IsRequestPending(RequestTypes.WalletReload));
            results.AddRange(user.Hashes.Select(static turn => string.Create(CultureInfo.InvariantCulture, $"{TurnMark} {turn.Key.Turn} {turn.Value}")));

            // A second session logs in with the saved tokens and so learns the accounts from the
            // backend, independently of what the first has booked itself.
            var again = new MasterClient(null);
            again.ConnectWithSavedTokens(session.StoredLoginInfo);
            Until(user, () => again.IsConnected);
            var isRight = Standing.Of(again) == user.Standing && user.Differences == 0;
            results.Add($"{user.Match.EndState}, {user.Standing.Coins} coins, {(isRight ? "right" : "WRONG")}");
        }
        results.ForEach(Console.WriteLine);
    }

    private static IEnumerable<string> Turns(string[] lines) => lines.Where(static line => line.StartsWith(TurnMark, StringComparison.Ordinal));

    /// <summary>
    /// Nothing else moves the requests and the user along here, so each wait has to pump them
    /// itself. There is no time limit: a condition that never comes true keeps the process running.
    /// </summary>
    private static void Until(OnlineUser user, Func<bool> condition)
    {
        while (!condition())
        {
            user.Session.Requests.CurrentlyProcessing = true;
            NetWrapper.UpdateHttpRequests();
            user.Session.Requests.CurrentlyProcessing = false;
            user.Update();
            Thread.Sleep(15);
        }
    }

    private static async Task<string[]> Start(BackendClient backend, TimeSpan? life = null)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", [typeof(ClientProcesses).Assembly.Location, "client-process", backend.Folder])
        {
            RedirectStandardOutput = true,
        })!;
        // Reading begins before the wait for the exit, since a child whose output pipe is full
        // would block and never end.
        var output = process.StandardOutput.ReadToEndAsync();
        if (life is { } time)
        {
            await Task.Delay(time);
            process.Kill();
        }
        await process.WaitForExitAsync();
        // Play prints only at its very end, so a client killed earlier leaves no output. The
        // substitute line keeps [^1] valid for the caller.
        return [.. (await output).Split('\n', StringSplitOptions.RemoveEmptyEntries).DefaultIfEmpty("killed")];
    }
}
