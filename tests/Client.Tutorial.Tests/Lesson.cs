using Zendria.Client.Tutorial;
using Zendria.Gallery.Shell;
using Zendria.Gallery.Tutorial;

namespace Zendria.Client.Tutorial.Tests;

internal static class Lesson
{
    /// <summary>Lets somebody follow the tutorial to its end.</summary>
    /// <param name="host">Where it runs.</param>
    /// <param name="tutorial">What he follows.</param>
    /// <param name="meanwhile">What else he does in each frame.</param>
    /// <returns>All that it said.</returns>
    public static IReadOnlyList<string> Learn(this HeadlessHost host, Func<TutorialRunner> tutorial, Action<int>? meanwhile = null)
    {
        var (script, pupil) = (new GalleryScript(), new Pupil(tutorial));
        pupil.Learn(script);
        var frame = 0;
        for (var player = new ScriptPlayer(host.App, script); !player.IsDone; host.Step())
        {
            player.Advance();
            meanwhile?.Invoke(frame++);
        }
        return pupil.Lessons;
    }

    public static void GoTo(this HeadlessHost host, string screen)
    {
        UIManager.SwitchToPanel(screen);
        host.AwaitScreen(screen);
    }

    public static void AwaitScreen(this HeadlessHost host, string screen)
    {
        host.StepUntil(() => UIManager.instance?.CurrentPanel?.Tab.tabName == screen && !UIManager.IsTransitioningPanels);
        host.Step(60);
    }
}
