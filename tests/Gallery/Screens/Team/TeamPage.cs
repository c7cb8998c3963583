/*
 * Builds a hub with the team's screen and its editors, and plays a round trip through it. Entrance
 * takes the place of the log-in and switches to the team at once. The script then opens the
 * line-up editor, returns with Escape and clicks the team's name until a dialog is open, with a
 * wait after each change of screen.
 */
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Lineup;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Services.Localisation;
using Zendria.Gallery.Screens.Samples;
using Zendria.Gallery.Screens.Start;

namespace Zendria.Gallery.Screens.Team;

/// <summary>The team's own screen with its editors behind it, as in the game.</summary>
internal sealed class TeamPage : IGalleryScene
{
    public string Name => "Screens/Team";

    /// <summary>
    /// Looked up when a step runs, since the script is only queued in Script.
    /// </summary>
    private static NuTeamPanel Team => UIManager.instance!.Object.GetComponentInChildren<NuTeamPanel>(true)!;

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        scene.Add("Opener").AddComponent<Hub.CurtainOpener>();
        SampleSession.Open(scene);
        HubLayout.BuildFrontEnd(scene, static hub =>
        {
            Entrance.AddTo(hub, "team");
            hub.AddScreen<NuTeamPanel>("team", index: 1);
            hub.AddScreen<TeamEditPanel>("edit-team", layer: 1);
            hub.AddScreen<KitEditPanel>("edit-kit", layer: 1);
            hub.AddScreen<CrestEditPanel>("edit-crest", layer: 1);
        });
    }

    public void Script(GalleryScript script)
    {
        // Queued first, so that no click comes before the opener's own wait is over.
        Hub.CurtainOpener.WaitForIt(script);
        script.Until("the team is shown", static () => UIManager.IsAt("team"));
        script.Click("the line-up", static () => Team.btnEditFormation.Object);
        script.Until("the editor is open", static () => UIManager.IsAt("edit-team"));
        script.Press("back", Zendria.Engine.Input.Key.Escape);
        script.Until("the team is shown again", static () => UIManager.IsAt("team"));
        script.Click("the name", static () => Team.lblTeamName.Object);
        script.Until("the box is open", static () => UIManager.DialogMgr.DialogActive);
    }
}
