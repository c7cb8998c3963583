/*
 * Gives the headless host the moves that tutorial tests share: following a tutorial, changing
 * screens and pressing a button with the mouse. They work by stepping the host, so the app has
 * moved on by some frames when they return.
 */
using Zendria.Client.Tutorial;
using Zendria.Engine.Input;
using Zendria.Gallery.Shell;
using Zendria.Gallery.Tutorials;

namespace Zendria.Client.Tests.Tutorial;

internal static class Lesson
{
    /// <summary>Lets somebody follow the tutorial to its end.</summary>
    /// <returns>All that it said.</returns>
    public static IReadOnlyList<string> Learn(this HeadlessHost host, Func<TutorialRunner> tutorial)
    {
        var (script, pupil) = (new GalleryScript(), new Pupil(tutorial));
        pupil.Learn(script);
        // The loop steps the host after each advance, so a frame sees the input just given.
        for (var player = new ScriptPlayer(host.App, script); !player.IsDone; host.Step()) player.Advance();
        return pupil.Lessons;
    }

    public static void GoTo(this HeadlessHost host, string screen)
    {
        UIManager.SwitchToPanel(screen);
        host.AwaitScreen(screen);
    }

    public static void AwaitScreen(this HeadlessHost host, string screen)
    {
        // Both are asked, since the panel's name alone does not tell whether the transition is
        // over. Without a panel the name is null and the wait goes on.
        host.StepUntil(() => UIManager.instance?.CurrentPanel?.Tab.tabName == screen && !UIManager.IsTransitioningPanels);
        host.Step(60);
    }

    /// <summary>With the mouse, whatever lies over the button.</summary>
    /// <returns>How often the button felt it.</returns>
    public static int Press(this HeadlessHost host, SceneObject target)
    {
        var pressed = 0;
        // A named function, so that the same handler can be taken off again below.
        void Count() => pressed++;
        var button = target.GetComponent<Button>()!;
        button.Clicked += Count;
        // The press goes through the pointer and not straight to the button. If something else
        // lies on top and takes it, the count stays 0.
        host.App.Input.Move(GalleryScript.MiddleOf(target));
        host.Step();
        host.App.Input.Press(MouseButton.Left);
        host.Step(3);
        host.App.Input.Release(MouseButton.Left);
        host.Step(40);
        button.Clicked -= Count;
        return pressed;
    }
}
