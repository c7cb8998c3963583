/*
 * Shows a developer the state of a running match and lets keys steer it. OnToggleDebugInfo flips
 * _debuggingInfo; while that is set, OnFrame has UpdateDebugInfo refill three labels from the
 * Describe overloads, and UpdateTiming fills the frame rate label. ReadDebugKeys doesn't look at
 * the flag: it acts on the second client and the server, as far as GameBootstrapper holds them.
 */
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork.Server;
using Zendria.Client.MatchNetwork;
using Zendria.Engine.Input;

namespace Zendria.Client.MatchScene.Control;

// What developers see and do in a running match.
public sealed partial class DoZiriVadeded
{
    private bool _debuggingInfo;

    public void OnToggleDebugInfo()
    {
        _debuggingInfo = !_debuggingInfo;
        // Taken only at the toggle, so this text stands still while the other labels are renewed.
        lblMenuDebug.Text = UIManager.instance?.DescribeSession() ?? "";
        foreach (var label in new[] { lblMenuDebug, lblFPSDebug, lblDebug1, lblDebug2, lblDebug3 }) label.Object.SetActive(_debuggingInfo);
    }

    public void dumpPlayerPositions()
    {
        foreach (var player in PlayersOf(0).Concat(PlayersOf(1)))
            EngineLog.Info($"Player {player.MatchCode} position : {player.Position}");
    }

    private void UpdateDebugInfo()
    {
        // The floor of 0.001 keeps a picture time of zero from dividing by zero: it gives 1000. At
        // 0.016 seconds the rate is 62, the fraction cut off.
        var rate = (int)(1 / Math.Max(0.001f, App.Graphics.PictureSeconds));
        lblDebug1.Text = $"{Describe(Client)}\n{(HighFramerateNeeded ? "SMOOTH" : "COARSE")} framerate [{rate}]\naudience = {audienceExcitement}";
        lblDebug2.Text = GameBootstrapper.otherClient is { } other ? Describe(other) : "";
        lblDebug3.Text = GameBootstrapper.netServer is { } server ? Describe(server) : "";
    }

    private static string Describe(GenericNetworkClient client)
    {
        // SyncedThisState is asked first, so it hides a pending sync; with neither, the last line
        // stays empty.
        var sync = client.SyncedThisState ? "SYNCED" : client.SyncPending ? "SYNCING..." : "";
        return $"{client.State} ({client.StateTimeRemaining})\n{Util.SecondsToHMS(client.GameTimeRemaining)}\nTurn {client.CurrentMatch?.TurnID}\n{sync}";
    }

    private static string Describe(MatchNetworkServer server)
    {
        if (match.PenaltyShootoutMode)
            return $"Penalty shootout! Side = {match.PenaltyShootoutSide}, Kick = {match.PenaltyShootoutKick}, Wave = {match.PenaltyShootoutWave}, Sudden death = {match.PenaltyShootoutSuddenDeathPhase}";
        var home = Describe(server.HomeClient, server.HomeSynced, server.HomeSubmittedThisTurn);
        var away = Describe(server.AwayClient, server.AwaySynced, server.AwaySubmittedThisTurn);
        return $"{server.State} [{server.StateTimeRemaining}] | {Util.SecondsToHMS(server.MatchTimeRemaining)}\nHOME: {home}\nAWAY: {away}";
    }

    private static string Describe(MatchNetworkServer.ClientInfo? client, bool synced, bool submitted) =>
        client == null ? "(none)" : $"{client.syncedState}, synced = {synced}, submitted = {submitted}";

    private static void ReadDebugKeys(InputState input)
    {
        if (input.Control && GameBootstrapper.otherClient is { } other)
        {
            if (input.WasPressed(Key.A))
            {
                other.AIEnabled = !other.AIEnabled;
                UIManager.Notifications.ShowNotification(other.AIEnabled ? "AI enabled" : "AI disabled");
            }
            // Tried again each frame while the key is held, as long as CanStillSubmit allows; the
            // A above acts once a press.
            if (input.IsHeld(Key.T) && other.CanStillSubmit) other.Submit();
        }
        if (!input.WasPressed(Key.P) || GameBootstrapper.netServer is not { } server) return;
        // The server itself is asked, so one key does both and no flag here can fall out of step.
        if (server.TimersPaused) server.resumeTimers();
        else server.pauseTimers();
    }
}
