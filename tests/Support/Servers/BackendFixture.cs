/*
 * Wires a headless app, a scripted transport and a hand-moved clock together, then opens a session
 * on them. Step runs one frame of the host and then updates the session; Wait and Await both build
 * on it, the first by game time, the second by real time. Events and log lines gather in lists
 * that tests read.
 */
using System.Diagnostics;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Engine;
using Zendria.Engine.Time;

namespace Zendria.Support.Servers;

/// <summary>An app whose network is a <see cref="ScriptedServer"/>, and a session that notes its events. Its clock moves only by <see cref="Wait"/>.</summary>
public sealed class BackendFixture : IDisposable
{
    private readonly ManualTime _time = new(DateTimeOffset.UtcNow);

    public BackendFixture()
    {
        // Clock and transport are in place before the session is constructed, so it starts with
        // them.
        CoreClock.Provider = _time;
        NetWrapper.Transport = Server;
        NetWrapper.InitMainThread();
        Host.App.Scenes.Lasting.Add("Network").AddComponent<NetworkHelper>();
        EngineLog.Hook += Collect;
        StartSession();
    }

    public HeadlessHost Host { get; } = new CleanGame();

    public ScriptedServer Server { get; } = new();

    public MasterClient Session { get; private set; } = null!;

    public List<MasterClient.ClientEventArgs> Events { get; } = [];

    public IEnumerable<MasterClient.ClientEventType> EventTypes => Events.Select(static args => args.type);

    public List<string> Lines { get; } = [];

    public void StartSession()
    {
        // A new session starts with an empty list, though the list itself stays the same object.
        Events.Clear();
        StaticData.selectedServer = VorizaServerInfo.FromSingleJSON(RealBackend.Server);
        Session = StaticData.ConstructMasterClient();
        Session.ClientEvent += (_, args) => Events.Add(args);
    }

    public void Step(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            Host.Step();
            Session.Update();
        }
    }

    public void Wait(double seconds)
    {
        // Each frame moves the clock by a sixtieth of a second before its step. Parts of a frame
        // count as a whole one: 0.51 seconds make 30.6, so 31 frames.
        for (var i = 0; i < seconds * 60; i++)
        {
            _time.Advance(TimeSpan.FromSeconds(1.0 / 60));
            Step();
        }
    }

    /// <summary>Lets a real server work, while the app's clock stands still.</summary>
    public void Await(Func<bool> condition)
    {
        var start = Stopwatch.GetTimestamp();
        while (!condition())
        {
            // Measured by the stopwatch, since the app's clock doesn't move here and could never
            // run out. The last five log lines tell what went on.
            if (Stopwatch.GetElapsedTime(start) > RealBackend.Patience) throw new TimeoutException($"It doesn't happen. {string.Join('\n', Lines.TakeLast(5))}");
            Step();
            Thread.Sleep(1);
        }
    }

    public void Dispose()
    {
        // The hook outlives the fixture and would go on filling its list.
        EngineLog.Hook -= Collect;
        Host.Dispose();
    }

    private void Collect(LogEntry entry)
    {
        // Entries may come from several threads, and a list can't take two additions at once.
        lock (Lines) Lines.Add(entry.Text);
    }
}
