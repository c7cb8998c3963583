/*
 * Builds the same home as PlayPage, opens the list of live matches from there and waits until its
 * sheet has come to rest.
 */
using Zendria.Client.Foundation;

namespace Zendria.Gallery.Screens.Play;

/// <summary>From home to the matches of others.</summary>
internal sealed class LiveMatchesPage : IGalleryScene
{
    public string Name => "Screens/Live matches";

    public void Build(Scene scene) => new PlayPage().Build(scene);

    public void Script(GalleryScript script)
    {
        script.Until("home is shown", static () => Client.FrontEnd.Home.PlayPanel.canStartArena && !UIManager.Fader.IsAnimating);
        script.Click("open the list", static () => Find("Live"));
        // The pattern is simply false while the sheet is missing or still moving, so the step goes
        // on waiting.
        script.Until("it is open", static () => Find("Live matches") is { } sheet && sheet.GetComponent<Shutter>() is { IsOpen: true, IsTransitioning: false });
    }

    private static SceneObject Find(string name) => UIManager.instance!.CurrentPanel!.Object.FindDeepChild(name)!;
}
