/*
 * Tests that the tours of the screens run at the first visit and not again, unless they were
 * broken off. The page from the gallery builds the scene and brings the script that plays the
 * tours to their end. The runner hangs on the static UIManager, so it can be reached only after
 * the scene has loaded.
 */
using Zendria.Client.Tutorial;
using Zendria.Gallery.Shell;

namespace Zendria.Client.Tests.Tutorial;

public sealed class ScreenToursTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly IGalleryScene _page = GalleryScenes.Find("Tutorial/Tours")!;

    public ScreenToursTests()
    {
        SettingsManager.Instance = null;
        _host.App.Scenes.Load(_page.Build);
    }

    private static TutorialRunner Runner => UIManager.instance!.tutorialRunner;

    public void Dispose()
    {
        _host.Dispose();
        SettingsManager.Instance = null;
    }

    [Fact]
    public void Every_screen_is_explained_at_the_first_visit_and_only_then()
    {
        var script = new GalleryScript();
        _page.Script(script);
        for (var player = new ScriptPlayer(_host.App, script); !player.IsDone; _host.Step()) player.Advance();
        // The script has been through the tours by now, so going back must not start one.
        foreach (var screen in new[] { "play", "store", "edit-kit" })
        {
            Visit(screen);
            Assert.False(Runner.Running);
        }
        Assert.Empty(_host.Errors.Select(static error => error.Text));
    }

    [Fact]
    public void A_tour_ends_with_its_screen_and_waits_for_the_next_visit()
    {
        // The tour is left in the middle, with its bubble in full view.
        _host.StepUntil(static () => Runner.MessagePanel.IsFullyShown);
        Visit("team");
        // Blocker and bubble have to go along with the tour, or they would lie over the next
        // screen.
        Assert.False(Runner.Running || Runner.blockerPanel!.Object.ActiveSelf || Runner.MessagePanel.Object.ActiveSelf);
        Visit("play");
        Assert.True(Runner.Running);
    }

    private void Visit(string screen)
    {
        UIManager.SwitchToPanel(screen);
        _host.StepUntil(static () => !UIManager.IsTransitioningPanels);
        // A tour gets another 60 frames to start, so that a runner at rest means something.
        _host.Step(60);
    }
}
