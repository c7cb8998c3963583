/*
 * Opens a finished league from the list, claims its prize and ends at the rewards. Build keeps the
 * session in a field because the script needs it twice: to find the league, and to answer the
 * claim in the server's place.
 */
using Zendria.Client.Backend.Requests.Leagues;
using Zendria.Client.FrontEnd.Social.Leagues;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Records;

namespace Zendria.Gallery.Screens;

/// <summary>The user was second in a league, and collects his cup.</summary>
internal sealed class LeaguePrizePage : IGalleryScene
{
    /// <summary>
    /// Null until Build has run; Script relies on that order.
    /// </summary>
    private SampleSession _session = null!;

    public string Name => "Screens/League prize";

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
        // The hub begins at the list, and the league is opened only once that has stopped
        // animating.
        script.Until("the leagues are shown", static () => UIManager.IsAt("real-leagues"));
        script.Do("open the one that is over", () => LeagueDetailsPanel.Open(_session.PrivateLeagues.PrivateLeagues[SampleLeagues.Over]));
        script.Until("it is shown", static () => UIManager.IsAt("league"));
        script.Do("claim", static () => UIManager.FindPanel<LeagueDetailsPanel>("league")!.OnViewPrize());
        // Sent after the claim it answers. It holds one entry with a count of three, and an empty
        // second list, so no money comes with the cup.
        script.Do("it comes", () => _session.AnswerSocial(data: new CollectLeagueRewards.Rewards(
            [new VorizaUserItem { ItemId = "hahaha-sticker", Item = SampleStore.Sticker("hahaha"), Count = 3 }], [])));
        script.Until("the cup stands there", static () => UIManager.IsAt("rewards"));
    }
}
