/*
 * Records the callbacks a component receives as short lines such as "hub frame" in Log, and lets a
 * test hang its own code on creation and on the frame through Created and Frame.
 */
namespace Zendria.Engine.Tests.Scenes;

/// <summary>Writes down what happens to it.</summary>
internal sealed class Probe : Component
{
    public string Name { get; set; } = "";

    public List<string> Log { get; set; } = [];

    public int Rank { get; set; }

    public Action<Probe>? Created { get; set; }

    /// <summary>
    /// Called in every frame until a test sets it to null.
    /// </summary>
    public Action<Probe>? Frame { get; set; }

    public bool AllowsQuit { get; set; } = true;

    public override int Order => Rank;

    protected override void OnCreated()
    {
        Write("created");
        Created?.Invoke(this);
    }

    protected override void OnFirstFrame() => Write("first");

    protected override void OnFrame()
    {
        // Written before the handler runs, so the entry is there even if the handler throws.
        Write("frame");
        Frame?.Invoke(this);
    }

    protected override void OnAfterFrame() => Write("after");

    protected override void OnDestroyed() => Write("destroyed");

    protected override void OnAppPause(bool paused) => Write(paused ? "paused" : "resumed");

    protected override bool OnQuitRequested() => AllowsQuit;

    /// <summary>
    /// Trim takes off the leading space when Name is empty.
    /// </summary>
    private void Write(string what) => Log.Add((Name + " " + what).Trim());
}
