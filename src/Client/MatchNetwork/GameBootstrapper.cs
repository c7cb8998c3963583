namespace Zendria.Client.MatchNetwork;

/// <summary>
/// Builds the session that a match scene shows, hands over to the scene's controller, and then drives the local
/// clients and the server.
/// </summary>
public sealed partial class GameBootstrapper : Component
{
    private const double SlowFrameMs = 10;

    private static GameBootstrapper? s_instance;

    private bool _booting;

    public static GameBootstrapper? Instance
    {
        get
        {
            s_instance = s_instance.OrNone() ?? GameApp.Current.Scenes.Find<GameBootstrapper>();
            if (s_instance == null) EngineLog.Error("There's no GameBootstrapper instance!");
            return s_instance;
        }
    }

    /// <summary>Before the scene's controller, so that this sees the match's newest state.</summary>
    public override int Order => -50;

    public void CheckBooting()
    {
        if (_booting || gameReady)
        {
            Log($"Boot already in progress (gameReady = {gameReady})");
            return;
        }

        Log("Check -> start booting");
        Boot();
    }

    protected override void OnFirstFrame()
    {
        if (!_booting && !gameReady) Boot();
    }

    protected override void OnFrame()
    {
        var start = App.Clock.GetTimestamp();
        if (launchMode != LaunchMode.InfrastructureNetwork)
        {
            // The session drives the online client.
            netClient?.Update();
        }

        var netClientTime = ElapsedMs(start);
        otherClient?.Update();
        var otherClientTime = ElapsedMs(start) - netClientTime;
        netServer?.Update();
        var netServerTime = ElapsedMs(start) - otherClientTime - netClientTime;
        HandOverEvents();
        var total = ElapsedMs(start);
        if (total > SlowFrameMs)
        {
            var eventTime = total - netServerTime - otherClientTime - netClientTime;
            Log($"netClientTime = {netClientTime:F1} ms, otherClientTime = {otherClientTime:F1} ms, "
                + $"netServerTime = {netServerTime:F1}ms, eventHandlingTime = {eventTime:F1} ms");
        }
    }

    protected override void OnDestroyed()
    {
        if (s_instance == this) s_instance = null;
    }

    private static void Log(string text) => EngineLog.Info("[BOOT] " + text);

    private static void HandOverEvents()
    {
        if (netClientEventListener is not { } listener || !gameReady || s_netClientEvents.Count == 0) return;
        // What the listener causes waits for the next frame.
        var events = s_netClientEvents;
        s_netClientEvents = [];
        Log($"Handling {events.Count} netClientEvents...");
        foreach (var args in events) listener.handleNetClientEvent(args);
    }

    private double ElapsedMs(long start) => App.Clock.GetElapsedTime(start).TotalMilliseconds;
}
