/*
 * Extends a headless host with key presses and mouse clicks. Each change of input is followed by a
 * step, since the game takes input in as it steps; a press and release within one step could go
 * unseen.
 */
using Zendria.Engine.Input;
using Zendria.Gallery.Shell;

namespace Zendria.Support;

public static class HostInput
{
    /// <summary>Presses a key for one step.</summary>
    public static void Press(this HeadlessHost host, Key key)
    {
        host.App.Input.Press(key);
        host.Step();
        host.App.Input.Release(key);
        host.Step();
    }

    public static void ClickAt(this HeadlessHost host, Vector2 point)
    {
        // The pointer arrives one step before the button goes down, so that the press falls on
        // what lies there.
        host.App.Input.Move(point);
        host.Step();
        host.App.Input.Press(MouseButton.Left);
        host.Step();
        host.App.Input.Release(MouseButton.Left);
        host.Step();
    }

    /// <summary>With the mouse, whatever lies over the button.</summary>
    /// <returns>How often the button felt it.</returns>
    public static int Click(this HeadlessHost host, SceneObject target)
    {
        // Counts through a handler that is there just for this click; 0 means that something else
        // took it.
        var clicks = 0;
        void Count() => clicks++;
        var button = target.GetComponent<Button>()!;
        button.Clicked += Count;
        host.ClickAt(GalleryScript.MiddleOf(target));
        button.Clicked -= Count;
        return clicks;
    }
}
