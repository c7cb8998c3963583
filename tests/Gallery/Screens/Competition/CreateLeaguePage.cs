/*
 * Opens the league hub directly at its form. Build adds texts, curtain and a sample session, and
 * then names "create-league" as the first screen; the script waits for the curtain and the form.
 */
using Zendria.Client.Services.Localisation;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Competition;

/// <summary>The form for a league of one's own.</summary>
internal sealed class CreateLeaguePage : IGalleryScene
{
    public string Name => "Screens/Create league";

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        scene.Add("Opener").AddComponent<Hub.CurtainOpener>();
        SampleSession.Open(scene);
        LeagueScreens.Build(scene, "create-league");
    }

    public void Script(GalleryScript script)
    {
        Hub.CurtainOpener.WaitForIt(script);
        // IsAt is false while the tab is still animating, so this waits out the transition too.
        script.Until("the form is shown", static () => UIManager.IsAt("create-league"));
    }
}
