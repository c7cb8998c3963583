/*
 * Adds up how long the calling thread is busy with log-ins and with two kinds of request to the
 * local backend. Print sets NetWrapper up, logs in twice and sends the requests one at a time.
 * Measure delivers the replies itself by calling NetWrapper.UpdateHttpRequests, so the handlers
 * run inside the timed steps.
 */
using System.Diagnostics;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;

namespace Zendria.Bench.Backend;

/// <summary>What the session's requests take from the thread that draws: sending, and all that the reply sets off.</summary>
internal static class SessionTimes
{
    public static void Print(int requests)
    {
        using var backend = new BackendClient();
        NetWrapper.InitMainThread();
        NetWrapper.Transport = backend.Transport;
        // The log isn't what is measured.
        Console.SetError(TextWriter.Null);
        var session = LogIn("first log-in");
        // The first log-in also pays for code that is compiled on first use, so the second is
        // timed on its own and its session dropped.
        LogIn("next log-in");
        Print("user/items", requests, answered => session.GetAllMyItems(answered));
        Print("user/finish-tutorial", requests, answered => session.MarkTutorialComplete(answered));
    }

    private static MasterClient LogIn(string name)
    {
        var session = new MasterClient(new VorizaServerInfo { tag = "dev-local", url = $"http://{LocalBackendProcess.Host}/" });
        Console.WriteLine($"{name,-25}{Measure(() => session.ConnectAsGuest(), () => session.IsConnected):F1} ms");
        return session;
    }

    private static void Print(string name, int count, Action<VorizaRequest.ResponseHandler> send)
    {
        List<double> times = [];
        for (var i = 0; i < count; i++)
        {
            var over = false;
            times.Add(Measure(() => send(_ => over = true), () => over));
        }
        times.Sort();
        // After sorting, 1000 requests give the median at index 500 and the other figure at 990,
        // with nine slower ones above it. A count of zero would fail here.
        Console.WriteLine($"{name,-25}{times[count / 2]:F2} ms, slowest of a hundred {times[count * 99 / 100]:F2} ms");
    }

    private static double Measure(Action send, Func<bool> over)
    {
        var busy = Time(send);
        while (!over())
        {
            // The pause is left out of the sum, so waiting for the server doesn't count as work.
            Thread.Sleep(1);
            busy += Time(NetWrapper.UpdateHttpRequests);
        }
        return busy;
    }

    private static double Time(Action step)
    {
        var start = Stopwatch.GetTimestamp();
        step();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
