/*
 * Runs a headless app with one canvas and plays the left mouse button on what a test puts there.
 * Press and Release each step the host after the input, so the app has handled it when they
 * return; Click is one after the other.
 */
using Zendria.Engine.Input;
using Zendria.Gallery.Shell;

namespace Zendria.Support.Screens;

/// <summary>An empty canvas, one pixel for each unit, for a widget on its own.</summary>
public sealed class Stage : IDisposable
{
    public Stage(Action<SceneObject>? build = null)
    {
        Host.App.Scenes.Load(scene =>
        {
            Root = scene.AddRect("Stage");
            Root.AddComponent<Canvas>();
            build?.Invoke(Root);
        });
    }

    public HeadlessHost Host { get; } = new CleanGame(720, 1280);

    public SceneObject Root { get; private set; } = null!;

    /// <summary>
    /// Counts 60 frames to the second, rounded: 0.25 gives 15, and 0.005 gives none.
    /// </summary>
    public void Step(float seconds) => Host.Step((int)MathF.Round(seconds * 60));

    public void Press(Component target)
    {
        Host.App.Input.Move(GalleryScript.MiddleOf(target.Object));
        Host.App.Input.Press(MouseButton.Left);
        Host.Step();
    }

    /// <summary>
    /// With a point, the pointer moves there before the button goes up, which ends a drag.
    /// </summary>
    public void Release(Vector2? at = null)
    {
        if (at is { } point) Host.App.Input.Move(point);
        Host.App.Input.Release(MouseButton.Left);
        Host.Step(2);
    }

    public void Click(Component target)
    {
        Press(target);
        Release();
    }

    public void Dispose() => Host.Dispose();
}
