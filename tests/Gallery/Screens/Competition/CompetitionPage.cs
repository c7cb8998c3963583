/*
 * Common ground for the pages about standings, divisions and scores: one hub with all their
 * screens, over a sample session. Build opens the session, lets the page change it in Prepare,
 * builds the hub and leaves Open to the entrance callback. Script waits for the curtain before it
 * runs the page's Play. FinishMatch and ChangeDivision open a screen with the data for its
 * animation, and IsFree tells when that is over.
 */
using Zendria.Client.FrontEnd.Divisions;
using Zendria.Client.FrontEnd.Standings;
using Zendria.Client.Services.Localisation;
using Zendria.Gallery.Screens.Samples;
using Zendria.Gallery.Screens.Start;

namespace Zendria.Gallery.Screens.Competition;

/// <summary>The screens of a season, which lead to each other. A page says where it begins.</summary>
internal abstract class CompetitionPage : IGalleryScene
{
    public abstract string Name { get; }

    protected static GroupPanel Standings => UIManager.FindPanel<GroupPanel>("group-scores")!;

    protected static DivisionsPanel Ladder => UIManager.FindPanel<DivisionsPanel>("divisions")!;

    protected static NuScoresPanel Table => UIManager.FindPanel<NuScoresPanel>("new-scores")!;

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        scene.Add("Opener").AddComponent<Hub.CurtainOpener>();
        var session = SampleSession.Open(scene);
        // Comes before the hub is built, so that the screens start from the changed data.
        Prepare(session);
        HubLayout.BuildFrontEnd(scene, hub =>
        {
            Entrance.AddTo(hub, () =>
            {
                // The panels are listed when the callback runs, not here, where the screens below
                // have yet to be added.
                foreach (var screen in hub.panels.Values) screen.Initialize(initial: true, cold: true);
                Open();
            });
            hub.AddScreen<Hub.DemoScreen>("play", index: 2);
            hub.AddScreen<Hub.DemoScreen>("user-profile", layer: 3);
            hub.AddScreen<GroupPanel>("group-scores", layer: 1);
            hub.AddScreen<DivisionsPanel>("divisions", layer: 2);
            hub.AddScreen<NuScoresPanel>("new-scores", layer: 1);
            hub.AddScreen<GlobalScoresPanel>("global-scores", layer: 2);
            hub.AddScreen<ScoresPanel>("scores", layer: 2);
        });
    }

    public void Script(GalleryScript script)
    {
        Hub.CurtainOpener.WaitForIt(script);
        Play(script);
    }

    protected virtual void Prepare(SampleSession session) { }

    protected abstract void Open();

    protected abstract void Play(GalleryScript script);

    /// <summary>
    /// True only if the blocker panel exists and is inactive. A null anywhere in the chain gives
    /// null, which is not equal to false, so a hub that is still missing does not count as free.
    /// </summary>
    protected static bool IsFree => UIManager.instance?.tutorialRunner?.blockerPanel?.Object.ActiveSelf == false;

    protected static void FinishMatch(int delta)
    {
        // Set before the switch, so the panel finds it when it opens.
        GroupScoreItem.HighlightedID = "robin";
        UIManager.SwitchToPanel("group-scores", new Dictionary<string, object?>
        {
            ["delta"] = delta, ["wins"] = delta > 0 ? 1 : 0, ["losses"] = delta < 0 ? 1 : 0, ["matches"] = 1, ["animate"] = true,
        });
    }

    protected static void ChangeDivision(int from, int to) => UIManager.PushPanel("divisions", new Dictionary<string, object?>
    {
        ["start"] = from, ["target"] = to, ["animate"] = true, ["message"] = true,
    });
}
