/*
 * Writes the state of a running match into five labels and reads the developers' keys. Measure
 * collects frame times, from which Write works out the frame rate before it describes both clients
 * and the server. Write doesn't look at IsShown, so it is up to the caller when to call it. The
 * keys need no overlay: they act on the clients and server of GameBootstrapper and on the switches
 * of NetWrapper.
 */
using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork.Server;
using Zendria.Client.MatchNetwork;
using Zendria.Engine.Input;

namespace Zendria.Client.DevTools;

/// <summary>What developers see and do in a running match.</summary>
internal sealed class DebugOverlay(GameApp app, Label build, Label frameRate, Label ownClient, Label otherClient, Label server)
{
    /// <summary>
    /// A ring in which the newest time replaces the oldest. After place 29 comes place 0 again.
    /// </summary>
    private readonly float[] _frameTimes = new float[30];
    private int _frame;
    /// <summary>
    /// Starts at the clock's present time, so the first measurement isn't counted from the clock's
    /// zero.
    /// </summary>
    private float _frameStart = app.Clock.RealTime;

    public bool IsShown { get; private set; }

    public void Toggle()
    {
        IsShown = !IsShown;
        // Asked for at each toggle only; while the overlay stays open the text doesn't change.
        build.Text = UIManager.instance?.DescribeSession() ?? "";
        foreach (var label in new[] { build, frameRate, ownClient, otherClient, server }) label.Object.SetActive(IsShown);
    }

    public static void DumpPositions(IEnumerable<PlayerInstance> players)
    {
        foreach (var player in players) EngineLog.Info($"Player {player.MatchCode} position : {player.Position}");
    }

    /// <summary>To be called in every frame, shown or not: the frame rate is that of the last thirty.</summary>
    public void Measure()
    {
        var now = app.Clock.RealTime;
        _frameTimes[_frame] = now - _frameStart;
        (_frameStart, _frame) = (now, (_frame + 1) % _frameTimes.Length);
    }

    public void Write(GenericNetworkClient client, bool isSmooth, int audienceExcitement)
    {
        WriteFrameRate();
        // The lower bound prevents a division by zero and holds the number to about 1000.
        var rate = (int)(1 / Math.Max(0.001f, app.Graphics.PictureSeconds));
        ownClient.Text = $"{Describe(client)}\n{(isSmooth ? "SMOOTH" : "COARSE")} framerate [{rate}]\naudience = {audienceExcitement}";
        // Emptied when there is no second client, so that no old state stays on the screen.
        otherClient.Text = GameBootstrapper.otherClient is { } other ? Describe(other) : "";
        server.Text = GameBootstrapper.netServer is { } running ? Describe(running, client.CurrentMatch) : "";
    }

    private void WriteFrameRate()
    {
        var target = app.Graphics.TargetFrameRate;
        // Thirty frames that add up to 0.5 seconds give 60.
        var rate = (int)MathF.Round(_frameTimes.Length / Math.Max(0.001f, _frameTimes.Sum()));
        frameRate.Text = $"FPS: {rate} / {target}";
        // One frame below the target still counts as reached. With a target of 60, green begins at
        // 59 and yellow at 30; anything less is red.
        frameRate.Color = rate >= target - 1 ? new Color(0, 1, 0) : rate >= target / 2 ? new Color(1, 0.92f, 0) : new Color(1, 0, 0);
    }

    private static string Describe(GenericNetworkClient client)
    {
        // Synced wins over pending; with neither, the last line stays empty.
        var sync = client.SyncedThisState ? "SYNCED" : client.SyncPending ? "SYNCING..." : "";
        return $"{client.State} ({client.StateTimeRemaining})\n{Util.SecondsToHMS(client.GameTimeRemaining)}\nTurn {client.CurrentMatch?.TurnID}\n{sync}";
    }

    private static string Describe(MatchNetworkServer server, MatchSnapshot? match)
    {
        // The shootout comes from the client's snapshot and replaces the whole server text.
        // Without a match the pattern fails and the usual text follows.
        if (match is { PenaltyShootoutMode: true })
            return $"Penalty shootout! Side = {match.PenaltyShootoutSide}, Kick = {match.PenaltyShootoutKick}, Wave = {match.PenaltyShootoutWave}, Sudden death = {match.PenaltyShootoutSuddenDeathPhase}";
        var home = Describe(server.HomeClient, server.HomeSynced, server.HomeSubmittedThisTurn);
        var away = Describe(server.AwayClient, server.AwaySynced, server.AwaySubmittedThisTurn);
        return $"{server.State} [{server.StateTimeRemaining}] | {Util.SecondsToHMS(server.MatchTimeRemaining)}\nHOME: {home}\nAWAY: {away}";
    }

    private static string Describe(MatchNetworkServer.ClientInfo? client, bool synced, bool submitted) =>
        client == null ? "(none)" : $"{client.syncedState}, synced = {synced}, submitted = {submitted}";

    public static void ReadKeys(InputState input)
    {
        // T has two meanings: with Control it submits for the second client, without it it
        // switches sending.
        if (input.Control && GameBootstrapper.otherClient is { } other)
        {
            if (input.WasPressed(Key.A))
            {
                other.AIEnabled = !other.AIEnabled;
                UIManager.Notifications.ShowNotification(other.AIEnabled ? "AI enabled" : "AI disabled");
            }
            // Held, not pressed: the second client submits whenever it still can, turn after turn,
            // until the key is let go.
            if (input.IsHeld(Key.T) && other.CanStillSubmit) other.Submit();
        }
        if (!input.Control) ReadNetworkKeys(input);
        // Works with or without Control, but only where GameBootstrapper has a server.
        if (!input.WasPressed(Key.P) || GameBootstrapper.netServer is not { } server) return;
        if (server.TimersPaused) server.resumeTimers();
        else server.pauseTimers();
    }

    // Whether the game bears a dead line.
    private static void ReadNetworkKeys(InputState input)
    {
        // The assignment inside the text does the switching, and its result is what is shown.
        // Without the notification the key would do nothing.
        if (input.WasPressed(Key.R)) UIManager.Notifications.ShowNotification($"Master RX = {NetWrapper.MASTER_RX = !NetWrapper.MASTER_RX}");
        if (input.WasPressed(Key.T)) UIManager.Notifications.ShowNotification($"Master TX = {NetWrapper.MASTER_TX = !NetWrapper.MASTER_TX}");
    }
}
