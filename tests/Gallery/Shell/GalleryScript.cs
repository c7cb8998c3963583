using Zendria.Engine.Input;

namespace Zendria.Gallery.Shell;

/// <summary>Short named steps that act or wait for a condition, never for a time.</summary>
public sealed class GalleryScript
{
    private readonly List<GalleryStep> _steps = [];

    public IReadOnlyList<GalleryStep> Steps => _steps;

    /// <summary>Told the names of the moments that are worth a picture.</summary>
    public Action<string>? Photographed { get; set; }

    /// <summary>Clicks the middle of a rectangle.</summary>
    public void Click(string name, Func<SceneObject> target) => ClickAt(name, () => MiddleOf(target()));

    /// <summary>Clicks a point, in pixels from the lower left corner.</summary>
    public void ClickAt(string name, Func<Vector2> point) => Add(name, (input, frame) =>
    {
        if (frame == 0) input.Move(point());
        if (frame == 1) input.Press(MouseButton.Left);
        if (frame == 2) input.Release(MouseButton.Left);
        return frame == 3;
    });

    /// <summary>Presses on one point, moves to another one and lets go.</summary>
    public void Drag(string name, Func<Vector2> from, Func<Vector2> to) => Add(name, (input, frame) =>
    {
        const int frames = 10;
        if (frame == 0) input.Move(from());
        if (frame == 1) input.Press(MouseButton.Left);
        if (frame is > 1 and <= frames) input.Move(Vector2.Lerp(from(), to(), (frame - 1f) / (frames - 1)));
        if (frame == frames + 1) input.Release(MouseButton.Left);
        return frame == frames + 2;
    });

    public void Type(string name, string text) => Add(name, (input, frame) =>
    {
        if (frame == 0) input.Type(text);
        return frame == 1;
    });

    public void Press(string name, Key key) => Add(name, (input, frame) =>
    {
        if (frame == 0) input.Press(key);
        if (frame == 1) input.Release(key);
        return frame == 2;
    });

    public void Do(string name, Action action) => Add(name, (_, _) =>
    {
        action();
        return true;
    });

    /// <summary>Leaves time for a picture. Nothing may move meanwhile.</summary>
    public void Photograph(string name) => Add("picture of " + name, (_, frame) =>
    {
        if (frame == 0) Photographed?.Invoke(name);
        return Photographed == null || frame == 30;
    });

    public void Until(string name, Func<bool> condition) => Add(name, (_, _) => condition());

    public static Vector2 MiddleOf(SceneObject target)
    {
        var rect = target.Rect;
        var middle = rect.ToWorld(new Vector3(rect.Rect.Center, 0));
        return new Vector2(middle.X, middle.Y);
    }

    private void Add(string name, Func<InputState, int, bool> advance) =>
        _steps.Add(new GalleryStep(name, (app, frame) => advance(app.Input, frame)));
}
