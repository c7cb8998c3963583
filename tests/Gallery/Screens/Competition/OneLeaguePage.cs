/*
 * Base for pages that show a single sample league. Build opens a session with leagues and a hub at
 * the list, and Script opens the league whose key the page passed on. It ends with the league on
 * show, from where an override can go on after calling it.
 */
using Zendria.Client.FrontEnd.Leagues;
using Zendria.Client.Services.Localisation;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Competition;

/// <summary>One of the sample leagues, opened from the list.</summary>
internal abstract class OneLeaguePage(string name, string league) : IGalleryScene
{
    public string Name => "Screens/" + name;

    /// <summary>
    /// Null until Build has run, so only scripts and later steps may use it.
    /// </summary>
    private protected SampleSession Session { get; private set; } = null!;

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        scene.Add("Opener").AddComponent<Hub.CurtainOpener>();
        Session = SampleSession.Open(scene).AddLeagues();
        LeagueScreens.Build(scene, "real-leagues");
    }

    public virtual void Script(GalleryScript script)
    {
        Hub.CurtainOpener.WaitForIt(script);
        script.Until("the leagues are shown", static () => UIManager.IsAt("real-leagues"));
        script.Do("open one", () => LeagueDetailsPanel.Open(Session.PrivateLeagues.PrivateLeagues[league]));
        script.Until("it is shown", static () => UIManager.IsAt("league"));
    }
}
