using Zendria.Client.Backend.Failures;

namespace Zendria.Client.Backend.Http;

/// <summary>
/// All requests go through here. They are sent, and their replies taken in, on the main thread; other threads may
/// submit some, too.
/// </summary>
public static partial class NetWrapper
{
    /// <summary>Also its own lock.</summary>
    private static readonly List<ServerRequest> s_requestQueue = [];

    private static readonly List<ServerRequest> s_pumped = [];

    /// <summary>The last request got no answer. The log has it: while a server is gone, all attempts would fill the disk.</summary>
    private static bool s_isSilent;

    public delegate void ResponseHandler(ServerRequest request, ServerResponse response);

    /// <summary>Off: requests are made, but never leave. Simulates a dead line, as its counterpart does.</summary>
    public static bool MASTER_TX { get; set; } = true;

    /// <summary>Off: replies aren't taken in.</summary>
    public static bool MASTER_RX { get; set; } = true;

    /// <summary>The app ends: nothing is sent any more.</summary>
    public static bool killingTime { get; set; }

    public static IHttpTransport Transport { get => field ??= new HttpTransport(); set; }

    public static bool IsOnMainThread => MainThread.IsCurrent;

    public static void InitMainThread() => MainThread.Claim();

    /// <summary>Sends what waits and takes in what has come. Whatever a reply sets off happens in here.</summary>
    public static void UpdateHttpRequests()
    {
        if (!IsOnMainThread) return;
        lock (s_requestQueue) s_pumped.AddRange(s_requestQueue);
        if (s_pumped.Count == 0) return;
        var finished = s_pumped.RemoveAll(static request => request.response != null);
        if (finished > 0)
            lock (s_requestQueue) s_requestQueue.RemoveAll(static request => request.response != null);
        foreach (var request in s_pumped)
        {
            try
            {
                if (request.dispatched) updateEngineRequest(request);
                else dispatchEngineRequest(request);
            }
            catch (RequestFailedException) when (s_isSilent)
            {
                // Whoever waited has been told, and so has the log.
            }
            catch (Exception failure)
            {
                EngineLog.Error($"{failure.Message}\n{failure.StackTrace}");
            }
        }
        s_pumped.Clear();
    }

    /// <summary>Drops all requests without a word to those who wait for them.</summary>
    public static void killAllEngineRequests()
    {
        lock (s_requestQueue)
        {
            foreach (var request in s_requestQueue) request.Release();
            s_requestQueue.Clear();
        }
    }
}
