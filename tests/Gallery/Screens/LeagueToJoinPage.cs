using Zendria.Client.FrontEnd.Social.Leagues;
using Zendria.Client.Services.Localisation;

namespace Zendria.Gallery.Screens;

/// <summary>What a league costs, and when it begins, before one joins it.</summary>
internal sealed class LeagueToJoinPage : IGalleryScene
{
    private SampleSession _session = null!;

    public string Name => "Screens/League to join";

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        scene.Add("Opener").AddComponent<Hub.CurtainOpener>();
        _session = SampleSession.Open(scene).AddLeagues();
        LeagueScreens.Build(scene, "real-leagues");
    }

    public void Script(GalleryScript script)
    {
        Hub.CurtainOpener.WaitForIt(script);
        script.Until("the leagues are shown", static () => UIManager.IsAt("real-leagues"));
        script.Do("open one that can be joined", () => LeagueDetailsPanel.Open(_session.PrivateLeagues.PrivateLeagues[SampleLeagues.Open]));
        script.Until("it is shown", static () => UIManager.IsAt("league"));
    }
}
