/*
 * Plays three guides one after another in the front end, each leading from home to the editor for
 * a crest, a kit or the team. A Pupil presses what a guide asks for; the script then checks that
 * the right editor is open, goes home and starts the next guide.
 */
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Lineup;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Tutorial;
using Zendria.Gallery.Screens;
using Zendria.Gallery.Screens.Play;

namespace Zendria.Gallery.Tutorial;

/// <summary>Whoever has won the first thing of a kind is led to where it is worn.</summary>
internal sealed class GuidesPage : IGalleryScene
{
    /// <summary>
    /// Pairs the screen where a guide should end with the method that writes its sequence. Follow
    /// goes through them in this order.
    /// </summary>
    private static readonly IReadOnlyList<(string Editor, Func<TabSwitcher, NuTeamPanel, TutorialRunner.TutorialSequence> Write)> s_guides =
    [
        ("edit-crest", GameplayTutorials.FirstCrestTutorial), ("edit-kit", GameplayTutorials.FirstKitTutorial), ("edit-team", GameplayTutorials.FirstPlayerTutorial),
    ];

    public string Name => "Tutorial/Guides";

    private static UIManager Hub => UIManager.instance!;

    public void Build(Scene scene) => PlayPage.BuildHome(scene, static hub =>
    {
        hub.AddScreen<TeamEditPanel>("edit-team", layer: 1);
        hub.AddScreen<KitEditPanel>("edit-kit", layer: 1);
        hub.AddScreen<CrestEditPanel>("edit-crest", layer: 1);
    });

    public void Script(GalleryScript script)
    {
        script.Until("home is there", static () => IsAt("play") && !UIManager.Fader.IsAnimating);
        Follow(script, 0);
    }

    /// <summary>
    /// Steps for the next guide are written only when the Pupil is done with this one, because the
    /// number of lessons is known only then. Writing all guides at once would put their steps ahead
    /// of the lessons. Past the last guide nothing is added, and the script ends.
    /// </summary>
    private static void Follow(GalleryScript script, int number)
    {
        if (number == s_guides.Count) return;
        var (editor, write) = s_guides[number];
        // The panels are looked up when the step runs, not when it is written.
        script.Do($"a guide to {editor}", () => Hub.tutorialRunner.Play(write(Hub.tabSwitcher!, UIManager.FindPanel<NuTeamPanel>("team")!)));
        new Pupil(static () => Hub.tutorialRunner).Learn(script, () =>
        {
            script.Until($"{editor} is there", () => IsAt(editor));
            script.Do("home", static () => UIManager.SwitchToPanel("play"));
            script.Until("home again", static () => IsAt("play"));
            Follow(script, number + 1);
        });
    }

    /// <summary>
    /// Waiting out the transition too keeps the next step from acting on a panel that is still
    /// moving.
    /// </summary>
    private static bool IsAt(string screen) => UIManager.IsAt(screen) && !UIManager.IsTransitioningPanels;
}
