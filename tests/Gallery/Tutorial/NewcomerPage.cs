/*
 * Walks through what a new user sees after the first match: a welcome, a tutorial that ends in
 * naming the team, a second one that leads to the line-up, and the line-up's own tour. Build puts
 * the front end into intro mode and forgets that the tour was seen. Script writes only the first
 * steps; the rest are added in callbacks as each tutorial ends, all through one Pupil.
 */
using Zendria.Client;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Lineup;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Metagame;
using Zendria.Client.Services;
using Zendria.Client.Tutorial;
using Zendria.Gallery.Screens;
using Zendria.Gallery.Screens.Play;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Tutorial;

/// <summary>After his first match the user meets his team, gives it a name and looks at the line-up.</summary>
internal sealed class NewcomerPage : IGalleryScene
{
    /// <summary>
    /// The setting that tells whether the line-up's tour is over. Build resets it and LearnLineup
    /// reads it to know when to stop.
    /// </summary>
    private const string Seen = "tutorial.formation-panel";

    public string Name => "Tutorial/Newcomer";

    private static PlayPanel? Home => UIManager.FindPanel<PlayPanel>("play");

    private static TutorialRunner Tutorial => UIManager.instance!.tutorialRunner;

    /// <summary>
    /// The cast demands that the current session is a sample one, whose saves the script can count
    /// and answer.
    /// </summary>
    private static SampleSession Session => (SampleSession)IUserSession.Current!;

    public void Build(Scene scene)
    {
        // Set before the front end is built, so that its panels find it from the start.
        StaticData.introMode = true;
        PlayPage.BuildHome(scene, static hub =>
        {
            hub.AddScreen<TeamEditPanel>("edit-team", layer: 1);
            hub.AddScreen<KitEditPanel>("edit-kit", layer: 1);
            hub.AddScreen<CrestEditPanel>("edit-crest", layer: 1);
        });
        TutorialTour.Forget(Seen);
    }

    public void Script(GalleryScript script)
    {
        var pupil = new Pupil(static () => Tutorial);
        // The shutter must be open and at rest, or the picture would show it halfway and the click
        // could miss.
        script.Until("somebody welcomes the user", static () => Home is { mascotPrompt.playerShutter: { IsOpen: true, IsTransitioning: false } });
        script.Photograph("welcome");
        script.Click("he has understood", static () => Home!.mascotPrompt.Object.GetComponentInChildren<Button>()!.Object);
        script.Until("he is led on", static () => Tutorial.Running);
        pupil.Learn(script, () =>
        {
            script.Until("he may name his team", static () => UIManager.DialogMgr.DialogActive);
            script.Photograph("name");
            script.Type("he does", " Rovers");
            script.Do("he is content with it", static () => UIManager.DialogMgr.OnInputOK());
            // The script plays the server's part: it waits until a save has been asked for, and
            // only then answers that the name is free.
            script.Until("it is sent", static () => Session.Saves > 0);
            script.Do("nobody else has it", static () => Session.Answer(true));
            script.Until("he is led on again", static () => Tutorial.Running);
            // The same Pupil goes on, so his Lessons gather what all the tutorials said.
            pupil.Learn(script, () =>
            {
                script.Click("the line-up", static () => UIManager.FindPanel<NuTeamPanel>("team")!.btnEditFormation.Object);
                LearnLineup(script, pupil);
            });
        });
    }

    // Each visit tells a part; what is said about a player's card waits until he opens one.
    private static void LearnLineup(GalleryScript script, Pupil pupil)
    {
        script.Until("the line-up is there", static () => UIManager.IsAt("edit-team") && !UIManager.IsTransitioningPanels);
        script.Do("open a card", static () =>
        {
            var editor = UIManager.FindPanel<TeamEditPanel>("edit-team")!;
            // When a part has started by itself, the card stays closed so as not to disturb it.
            // Otherwise the first player of the first team is selected, which sets off the part
            // about cards.
            if (!Tutorial.Running) editor.playerSelection.SetSelection(editor.playerWrangler.teamMgrs[0][0]);
        });
        script.Until("the line-up is explained", static () => Tutorial.Running);
        pupil.Learn(script, () =>
        {
            // Read after the lessons, when the setting may have changed. Once it is set, no more
            // steps are added and the script ends.
            if (SettingsManager.Instance[Seen].AsBool) return;
            script.Do("somewhere else", static () => UIManager.SwitchToPanel("team"));
            script.Until("the user has moved on", static () => UIManager.IsAt("team") && !UIManager.IsTransitioningPanels);
            script.Do("back to the line-up", static () => UIManager.SwitchToPanel("edit-team"));
            LearnLineup(script, pupil);
        });
    }
}
