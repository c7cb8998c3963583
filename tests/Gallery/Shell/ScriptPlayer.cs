using Zendria.Engine;

namespace Zendria.Gallery.Shell;

/// <summary>Plays a script, one call per frame.</summary>
public sealed class ScriptPlayer(GameApp app, GalleryScript script)
{
    // A turn with a goal takes twenty seconds until everybody has seen it.
    private const int MostFrames = 1800;

    private int _step;
    private int _frame;

    public bool IsDone => _step == script.Steps.Count;

    public string Current => IsDone ? "done" : script.Steps[_step].Name;

    /// <exception cref="TimeoutException">A step isn't done after many frames.</exception>
    public void Advance()
    {
        if (IsDone) return;
        if (_frame == MostFrames) throw new TimeoutException($"This never came true: {Current}");
        if (!script.Steps[_step].Advance(app, _frame++)) return;
        _step++;
        _frame = 0;
    }
}
