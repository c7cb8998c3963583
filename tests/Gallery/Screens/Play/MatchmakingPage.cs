/*
 * Plays the way from the arenas to the search and back, then opens a search with a made-up
 * opponent. Build stores the arena and the session, and the script uses both later. The waits look
 * at static state of the panels, so each click comes only after the screen before it has settled.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Matchmaking;
using Zendria.Client.Services;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Records.Possessions;
using Zendria.Gallery.Screens.Samples;
using Zendria.Gallery.Screens.Start;

namespace Zendria.Gallery.Screens.Play;

/// <summary>From an arena to the search and back, then to an opponent who is made up.</summary>
internal sealed class MatchmakingPage : IGalleryScene
{
    /// <summary>
    /// Serves as the stored last arena and as the card's index in the carousel; the arena objects
    /// are picked separately, by index 2.
    /// </summary>
    private const int Arena = 3;

    private SampleSession? _session;

    public string Name => "Screens/Matchmaking";

    private static MatchmakingPanel Screen => UIManager.FindPanel<MatchmakingPanel>("matchmaking")!;

    private static bool IsShown => UIManager.instance!.CurrentPanel == Screen && !Screen.Tab.Animating;

    /// <summary>
    /// The ribbon that is not the user's own; null as long as there is none.
    /// </summary>
    private static TeamRibbonController? Opponent => Screen.Object.GetComponentsInChildren<TeamRibbonController>().Find(static ribbon => ribbon != Screen.myRibbon);

    /// <summary>
    /// Needs the session from Build, so it may be read only in steps that run after it.
    /// </summary>
    private int Prize => (int)VorizaMoneyValue.GetCoinCount(_session!.Metagame.Arenas[2].MatchMoneyRewards);

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        _session = SampleSession.Open(scene);
        // Set before the hub exists, so that it is in place for whatever reads it while the panels
        // start.
        SettingsManager.Instance["frontEnd.lastArena"].AsInt = Arena;
        HubLayout.BuildFrontEnd(scene, static hub =>
        {
            Entrance.AddTo(hub, "play");
            hub.AddMain<PlayPanel>("play", IconSet.Ball);
            hub.AddScreen<MatchmakingPanel>("matchmaking", layer: 1);
        });
    }

    public void Script(GalleryScript script)
    {
        script.Until("the arenas are shown", static () => PlayPanel.canStartArena && !UIManager.Fader.IsAnimating);
        script.Click("play", static () => PlayPage.Card(Arena).btnPlay.Object);
        script.Until("the search runs", static () => IsShown);
        script.Click("cancel", static () => Screen.Object.GetComponentsInChildren<Button>().Find(static button => button.Object.Name == "Cancel")!.Object);
        script.Until("the arenas are back", static () => PlayPanel.canStartArena);
        // Goes round the play button, because only this call can ask for a fake opponent; it also
        // hands over the ribbon of the home screen.
        script.Do("somebody is there", () => MatchmakingPanel.Open(_session!.Metagame.Arenas[2], fake: true, UIManager.FindPanel<PlayPanel>("play")!.teamRibbonObject));
        // Made-up opponents have won nothing yet, unlike those of every day.
        script.Until("he is found", static () => IsShown && Opponent is not null);
        script.Do("he has played before", static () => Opponent!.SetRating(398));
        // Passes once a label shows the final sum, with its thousands grouped: 1500 has to read
        // 1,500 where the culture uses commas.
        script.Until("the prize is counted", () => IsShown && Screen.Object.GetComponentsInChildren<Label>().Exists(label => label.Object.Name == "Amount" && label.Text == $"{Prize:#,##0}"));
    }
}
