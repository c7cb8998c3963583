using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Tutorial.Steps;

namespace Zendria.Client.Tutorial;

// From one screen of the front end to another. Nobody can stop half-way.
public static partial class GameplayTutorials
{
    private const int TeamTab = 1, PlayTab = 2;

    /// <summary>The length of a figure's legs, as a share of the rest.</summary>
    private const float Legs = 0.4f;

    /// <summary>Takes the newcomer from home to his team, which he may name.</summary>
    public static TutorialRunner.TutorialSequence PostMatchTutorial(TabSwitcher tabSwitcher, NuTeamPanel teamPanel) => Guide(
        new PauseStep(0.2f), new PressButtonStep(ButtonOf(tabSwitcher.Buttons[TeamTab]), LocMan.Get("TUT_PMATCH_00")),
        new PauseStep(0.25f), new PressButtonStep(ButtonOf(teamPanel.lblTeamName), LocMan.Get("TUT_PMATCH_01")));

    public static TutorialRunner.TutorialSequence FirstCrestTutorial(TabSwitcher tabSwitcher, NuTeamPanel teamPanel) => Guide(
        [.. GoToTeam(tabSwitcher, "TUT_FIRST_CREST", teamPanel.btnEditCrest), new PauseStep(0.25f), Farewell("TUT_FIRST_CREST_END", CrestParts)]);

    public static TutorialRunner.TutorialSequence FirstKitTutorial(TabSwitcher tabSwitcher, NuTeamPanel teamPanel) => Guide(
        [.. GoToTeam(tabSwitcher, "TUT_FIRST_KIT", teamPanel.btnEditKit), new PauseStep(0.25f), Farewell("TUT_FIRST_KIT_END", KitParts)]);

    /// <summary>Ends at the line-up, which has an introduction of its own.</summary>
    public static TutorialRunner.TutorialSequence FirstPlayerTutorial(TabSwitcher tabSwitcher, NuTeamPanel teamPanel) => Guide(
        GoToTeam(tabSwitcher, "TUT_FIRST_PLAYER", teamPanel.btnEditFormation));

    public static TutorialRunner.TutorialSequence PostRenameSuccess(NuTeamPanel panel) =>
        Guide([Passing, new MarkIntroModeStep(false), .. SendToEditors(panel, "TUT_PMATCH_02")]);

    public static TutorialRunner.TutorialSequence PostRenameFail(NuTeamPanel panel) =>
        Guide([Passing, .. SendToEditors(panel, "TUT_PMATCH_03"), new MarkIntroModeStep(false)]);

    /// <summary>He kept the name.</summary>
    public static TutorialRunner.TutorialSequence PostRenameGiveUp(NuTeamPanel panel) =>
        Guide([Passing, .. SendToEditors(panel, "TUT_PMATCH_04"), new MarkIntroModeStep(false)]);

    private static Button ButtonOf(Component part) => Need(part.Object.GetComponent<Button>());

    private static TutorialRunner.TutorialStep[] GoToTeam(TabSwitcher tabSwitcher, string text, Button editor) =>
    [
        new PauseStep(0.25f), new PressButtonStep(ButtonOf(tabSwitcher.Buttons[TeamTab]), LocMan.Get(text)),
        new PauseStep(0.25f), new PressButtonStep(editor, LocMan.Get($"{text}_EDITOR")),
    ];

    // A tall window has no room beside the designs.
    private static IEnumerable<Rect> CrestParts() =>
        UIManager.FindPanel<CrestEditPanel>("edit-crest") is not { } editor ? []
        : editor.App.Graphics.IsWide ? PartsOf(editor)
        : new Component[] { editor.Crest, editor.btnShape, editor.btnEmblem }.Select(static part => part.Object.Rect.WorldArea);

    private static IEnumerable<Rect> KitParts() =>
        UIManager.FindPanel<KitEditPanel>("edit-kit") is not { } editor ? []
        : !editor.App.Graphics.IsWide ? FigureAndParts(editor)
        // A nearly square window has no room below the shoes.
        : editor.BesideFigure.Select(static part => part.Object.Rect.WorldArea)
            .Append(editor.App.Graphics.IsBroad ? WithLegs(editor.FigureArea) : editor.FigureArea);

    private static Rect WithLegs(Rect figure)
    {
        var legs = new Vector2(0, Legs * figure.Height);
        return new Rect(figure.Min - legs, figure.Size + legs);
    }

    private static FarewellStep Farewell(string key, Func<IEnumerable<Rect>> about) => new(LocMan.Get(key), Awesome, way: null) { IsFlat = true, Spare = about };

    // Whoever is shown a button wants to press it. The last word lets him, so it is the only one, and speaks of them all.
    private static TutorialRunner.TutorialStep[] SendToEditors(NuTeamPanel panel, string aboutName) =>
    [
        Passing, Passing, Passing,
        new FarewellStep($"{LocMan.Get(aboutName)}\n{LocMan.Get("TUT_PMATCH_08")}", Awesome, UIManager.instance?.tabSwitcher is { } tabs ? ButtonOf(tabs.Buttons[PlayTab]) : null)
        {
            Spare = () => [.. panel.Editors, .. panel.Faces],
        },
    ];

    private static TutorialRunner.TutorialSequence Guide(params ReadOnlySpan<TutorialRunner.TutorialStep> steps)
    {
        // Whoever sees a bright PLAY presses it.
        var sequence = new TutorialRunner.TutorialSequence { confirmCancel = true, Darkness = 0.5f };
        sequence.steps.AddRange(steps);
        return sequence;
    }
}
