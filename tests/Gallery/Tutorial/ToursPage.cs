/*
 * Visits the screens in Tours one by one and lets a Pupil follow what each explains. Build fills a
 * sample session, so that the screens have something to show, and forgets all the tours. Visit
 * adds the steps for one screen and, when its lessons are over, calls itself for the same screen
 * or the next, depending on whether the tour now counts as seen.
 */
using Zendria.Client.Customization;
using Zendria.Client.FrontEnd.Friends;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Leagues;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.FrontEnd.Standings;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Services;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Tutorial;
using Zendria.Gallery.Screens;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Tutorial;

/// <summary>Opens every screen that has a tour for the first time.</summary>
internal sealed class ToursPage : IGalleryScene
{
    /// <summary>
    /// The two names can differ: the screen real-leagues keeps its tour under
    /// tutorial.leagues-panel. Screens are opened by the first name, settings are found by the
    /// second.
    /// </summary>
    public static readonly IReadOnlyList<(string Screen, string Tour)> Tours =
    [
        ("play", "play"), ("store", "store"), ("real-leagues", "leagues"), ("friends", "friends"), ("edit-crest", "crest"), ("edit-kit", "kit"), ("scores", "scores"),
    ];

    public string Name => "Tutorial/Tours";

    private static TutorialRunner Runner => UIManager.instance!.tutorialRunner;

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        var session = SampleSession.Open(scene).AddFriends().AddLeagues();
        session.FillStore();
        session.FillMatches();
        // Home isn't explained before the first match of one's own.
        session.MyGlobalScore?.MatchesPlayed = 2;
        JerseyRenderer.Build(scene);
        HubLayout.BuildFrontEnd(scene, static hub =>
        {
            hub.AddScreen<Entrance>("login", layer: 1);
            hub.AddMain<StorePanel>("store", IconSet.Store);
            hub.AddMain<NuTeamPanel>("team", IconSet.Team);
            hub.AddMain<PlayPanel>("play", IconSet.Ball);
            hub.AddMain<LeaguesPanel>("real-leagues", IconSet.Trophy);
            hub.AddMain<FriendsPanel>("friends", IconSet.Friends);
            hub.AddScreen<CrestEditPanel>("edit-crest", layer: 1);
            hub.AddScreen<KitEditPanel>("edit-kit", layer: 1);
            hub.AddScreen<ScoresPanel>("scores", layer: 2);
        });
        // Without this, a tour seen in an earlier run wouldn't start, and the script would wait
        // for it in vain.
        foreach (var (_, tour) in Tours) TutorialTour.Forget($"tutorial.{tour}-panel");
    }

    public void Script(GalleryScript script)
    {
        script.Until("home is there", static () => UIManager.IsAt("play"));
        Visit(script, 0);
    }

    /// <summary>
    /// Has to be called again from the callback, not in a loop, because the lessons add their own
    /// steps while the script plays.
    /// </summary>
    private static void Visit(GalleryScript script, int number)
    {
        if (number == Tours.Count) return;
        var (screen, tour) = Tours[number];
        var seen = $"tutorial.{tour}-panel";
        script.Do($"to {screen}", () =>
        {
            // Home is already open for the first tour, so there is nothing to switch to then.
            if (!UIManager.IsAt(screen)) UIManager.SwitchToPanel(screen);
        });
        script.Until($"{screen} is there", () => UIManager.IsAt(screen) && !UIManager.IsTransitioningPanels);
        script.Until($"{screen} is explained", static () => Runner.Running);
        new Pupil(static () => Runner).Learn(script, () =>
        {
            // Read once, after the lessons, and kept for the steps below, so that the wait and the
            // choice of the next screen agree.
            var isSeen = SettingsManager.Instance[seen].AsBool;
            // Each visit tells a part.
            if (!isSeen) script.Do("somewhere else", static () => UIManager.SwitchToPanel("team"));
            // Passes at once if the tour is over. Otherwise the user must have arrived at the team
            // screen, so that going back counts as a new visit.
            script.Until("the user has moved on", () => isSeen || UIManager.IsAt("team") && !UIManager.IsTransitioningPanels);
            Visit(script, isSeen ? number + 1 : number);
        });
    }

    /// <summary>
    /// Takes the place of the login screen and goes straight on to home in its first frame, so
    /// nobody has to sign in.
    /// </summary>
    private sealed class Entrance : ManagedPanel
    {
        protected override void OnFirstFrame() => UIManager.SwitchToPanel("play");
    }
}
