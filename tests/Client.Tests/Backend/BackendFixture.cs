/*
 * Points the static clock, transport and log hook at its own host, server and list, so two
 * fixtures alive at once would get in each other's way.
 */
using Zendria.Client.Backend.Http;
using Zendria.Engine;

namespace Zendria.Client.Tests.Backend;

/// <summary>An app whose network is a <see cref="ScriptedServer"/> and whose clock is the host's.</summary>
internal sealed class BackendFixture : IDisposable
{
    public BackendFixture()
    {
        CoreClock.Provider = Host.App.Clock;
        NetWrapper.Transport = Server;
        NetWrapper.InitMainThread();
        Host.App.Scenes.Lasting.Add("Network").AddComponent<NetworkHelper>();
        EngineLog.Hook += Collect;
    }

    public HeadlessHost Host { get; } = new();

    public ScriptedServer Server { get; } = new();

    public List<string> Lines { get; } = [];

    /// <summary>
    /// The host makes 60 steps a second, so 25 seconds are 1500 steps; a part of a step counts as a
    /// whole one.
    /// </summary>
    public void Wait(double seconds) => Host.Step((int)Math.Ceiling(seconds * 60));

    public void Dispose()
    {
        EngineLog.Hook -= Collect;
        NetWrapper.killAllEngineRequests();
        (NetWrapper.killingTime, NetWrapper.MASTER_TX, NetWrapper.MASTER_RX) = (false, true, true);
        StaticData.masterClient = null;
        Host.Dispose();
        // The host's clock stays in place until the host itself is gone.
        CoreClock.Provider = TimeProvider.System;
    }

    private void Collect(LogEntry entry) => Lines.Add(entry.Text);
}
