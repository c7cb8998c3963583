/*
 * Runs the client headless from its entry scene, with scripted replies in place of a network. The
 * constructor sets the transport and registers the scenes, but nothing is loaded before Start.
 * After that, Await and Press step the host, while the static members read the screen from
 * UIManager.instance. Log texts gather in Lines until Dispose.
 */
using System.Diagnostics;
using Zendria.Client.Backend.Http;
using Zendria.Engine;

namespace Zendria.Support.Screens;

/// <summary>The whole game without a window, from its start. Its network is a <see cref="ScriptedServer"/> with a list of one backend.</summary>
public sealed class EntryFixture : IDisposable
{
    public EntryFixture()
    {
        NetWrapper.Transport = Server;
        // Only the server list gets a useful answer; other calls fail with "No." until a test sets
        // its own Answer.
        Server.Answer = static call => call.Url.EndsWith("server-list.json", StringComparison.Ordinal)
            ? ScriptedServer.Text(RealBackend.Server)
            : ScriptedServer.Reply(error: "No.");
        GameScenes.Register(Host.App.Scenes);
        EngineLog.Hook += Collect;
    }

    public HeadlessHost Host { get; } = new CleanGame();

    public ScriptedServer Server { get; } = new();

    public List<string> Lines { get; } = [];

    public static UIManager Hub => UIManager.instance!;

    public static string Screen => Hub.CurrentPanel?.Tab.tabName ?? "";

    public static string Texts => string.Join('\n', Hub.Object.Parent!.GetComponentsInChildren<Label>().Select(static label => label.Text));

    public int Calls(string path) => Server.Calls.Count(call => call.Url.Contains(path));

    /// <summary>As after the end of the last run.</summary>
    public void Start()
    {
        (StaticData.masterClient, StaticData.selectedServer, StaticData.introMode) = (null, null, false);
        // Calls counts from the latest start on.
        Server.Calls.Clear();
        // Collect takes the same lock, as entries may be logged on other threads.
        lock (Lines) Lines.Clear();
        Host.App.Scenes.Load(StaticData.CLIENT_SCENE_ID);
        Host.Step(2);
    }

    /// <summary>Plays on until something happens.</summary>
    public void Await(Func<bool> condition)
    {
        // The limit is real time, not frames. A condition that holds already costs no frame.
        var start = Stopwatch.GetTimestamp();
        while (!condition())
        {
            if (Stopwatch.GetElapsedTime(start) > RealBackend.Patience) throw new TimeoutException($"It doesn't happen on {Screen}:\n{Texts}");
            Host.Step();
        }
    }

    public static bool CanSee(string button) => Hub.Object.Parent!.GetComponentsInChildren<Button>().Exists(found => found.Object.Name == button);

    /// <summary>Taps a button that can be seen.</summary>
    public void Press(string name)
    {
        Host.Step(30);
        // Single throws unless exactly one button has the name, so a missing or doubled one ends
        // the test here. The 30 frames before give the screen time to settle.
        Hub.Object.Parent!.GetComponentsInChildren<Button>().Single(button => button.Object.Name == name).Click();
        Host.Step();
    }

    public void Dispose()
    {
        EngineLog.Hook -= Collect;
        Host.Dispose();
    }

    private void Collect(LogEntry entry)
    {
        lock (Lines) Lines.Add(entry.Text);
    }
}
