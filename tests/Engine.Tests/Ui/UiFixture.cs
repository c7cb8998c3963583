/*
 * Runs an app without a window and plays the person at mouse and keyboard for the other UI tests.
 * The input helpers queue a change on Input and then step the host, because the app only reacts
 * during a step. Every test class owns one and must dispose it, which is also where errors in the
 * app come to light.
 */
using Zendria.Engine.Input;

namespace Zendria.Engine.Tests.Ui;

/// <summary>A canvas of 720 x 1280 units on as many pixels, and a player who clicks, drags and types.</summary>
internal sealed class UiFixture : IDisposable
{
    private readonly HeadlessHost _host = new(720, 1280);

    public UiFixture()
    {
        Root = _host.App.Scenes.Active.AddRect("Canvas");
        Root.AddComponent<Canvas>();
    }

    public SceneObject Root { get; }

    public GameApp App => _host.App;

    public InputState Input => App.Input;

    public EventSystem Events => EventSystem.Of(App);

    public void Step(int count = 1) => _host.Step(count);

    /// <summary>
    /// Steps afterwards, so callers find the new layout without stepping themselves.
    /// </summary>
    public void Resize(int width, int height)
    {
        _host.Resize(width, height);
        Step(2);
    }

    public void Click(SceneObject target) => ClickAt(MiddleOf(target));

    public void ClickAt(Vector2 point)
    {
        PressAt(point);
        Input.Release(MouseButton.Left);
        Step(2);
    }

    /// <summary>
    /// Moves one step ahead of the press, so the pointer is already over its target when the button
    /// goes down. The button stays down until the caller releases it.
    /// </summary>
    public void PressAt(Vector2 point)
    {
        Input.Move(point);
        Step();
        Input.Press(MouseButton.Left);
        Step();
    }

    public void Drag(Vector2 from, Vector2 to, int steps = 6)
    {
        PressAt(from);
        for (var i = 1; i <= steps; i++)
        {
            // The cast avoids whole-number division, which would give 0 until the last step. With
            // 6 steps the first goes a sixth of the way.
            Input.Move(Vector2.Lerp(from, to, (float)i / steps));
            Step();
        }
        Input.Release(MouseButton.Left);
        Step();
    }

    public void Type(string text)
    {
        Input.Type(text);
        Step();
    }

    public void Tap(Key key, bool control = false, bool shift = false)
    {
        // Modifiers go down before the key and come up after it, so the key is seen together with
        // them.
        if (control) Input.Press(Key.LeftControl);
        if (shift) Input.Press(Key.LeftShift);
        Input.Press(key);
        Step();
        Input.Release(key);
        if (control) Input.Release(Key.LeftControl);
        if (shift) Input.Release(Key.LeftShift);
        Step();
    }

    public static Vector2 MiddleOf(SceneObject target)
    {
        // Goes through the transform, so the offsets, turns and scales of parents count too.
        var middle = target.Transform.ToWorld(new Vector3(target.Rect.Rect.Center, 0));
        return new Vector2(middle.X, middle.Y);
    }

    /// <summary>
    /// The caller owns the bitmap and has to dispose it.
    /// </summary>
    public SkiaSharp.SKBitmap TakePicture() => _host.TakePicture();

    public void Dispose()
    {
        // Fails a test whose own checks passed if the app has reported an error meanwhile.
        Assert.Empty(_host.Errors);
        _host.Dispose();
    }
}
