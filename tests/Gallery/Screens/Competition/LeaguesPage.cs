/*
 * Walks from the list of leagues to one league and on to its prizes. Build sets up texts, curtain,
 * a session with sample leagues and the hub; the script waits after each move until the next
 * screen stands still, since it then looks up that screen's panel.
 */
using Zendria.Client.FrontEnd.Leagues;
using Zendria.Client.Services.Localisation;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Competition;

/// <summary>Looks at all leagues, at one that is over, and at its prizes.</summary>
internal sealed class LeaguesPage : IGalleryScene
{
    public string Name => "Screens/Leagues";

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        scene.Add("Opener").AddComponent<Hub.CurtainOpener>();
        SampleSession.Open(scene).AddLeagues();
        LeagueScreens.Build(scene, "real-leagues");
    }

    public void Script(GalleryScript script)
    {
        Hub.CurtainOpener.WaitForIt(script);
        script.Until("the leagues are shown", static () => UIManager.IsAt("real-leagues"));
        // Clicks the item at index 2, so two items come before it in the list.
        script.Click("the first league", static () => UIManager.FindPanel<LeaguesPanel>("real-leagues")!.leagueList.ItemControllers[2].Object);
        script.Until("it is shown", static () => UIManager.IsAt("league"));
        // OnViewPrize leads to "league-prizes" from this league; from one with a prize to claim it
        // leads to "rewards".
        script.Do("to its prizes", static () => UIManager.FindPanel<LeagueDetailsPanel>("league")!.OnViewPrize());
        script.Until("they are shown", static () => UIManager.IsAt("league-prizes"));
    }
}
