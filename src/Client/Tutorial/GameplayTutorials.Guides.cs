using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial.Steps;

namespace Zendria.Client.Tutorial;

// From one screen of the front end to another. Only what leads to a new thing lets the user stop half-way.
public static partial class GameplayTutorials
{
    private const int StoreTab = 0, TeamTab = 1, PlayTab = 2;

    /// <summary>The length of a figure's legs, as a share of the rest.</summary>
    private const float Legs = 0.4f;

    /// <summary>How high the team jumps on its photograph, as a share of a face.</summary>
    private const float Jump = 0.4f;

    /// <summary>On each server he has another name, and another team.</summary>
    private static string NamesTold => "tutorial.names" + SavedLogin.Here;

    /// <summary>Takes the newcomer from home to his team, which he may name. Here he learns what tables and chats call him.</summary>
    public static TutorialRunner.TutorialSequence PostMatchTutorial(TabSwitcher tabSwitcher, NuTeamPanel teamPanel) => Guide(
        new PauseStep(0.3f), new PressButtonStep(ButtonOf(tabSwitcher.Buttons[TeamTab]), LocMan.Format("TUT_PMATCH_00", IUserSession.Current?.MyAccount?.Name)) { Spare = See(() => [tabSwitcher.Buttons[StoreTab], tabSwitcher.Buttons[PlayTab]]) },
        new PauseStep(0.25f), AskForName(teamPanel, "TUT_PMATCH_01"), new MarkSettingsStep(NamesTold, true));

    /// <summary>The same in a word, for whoever has skipped the first lesson, or has closed the game after it.</summary>
    public static TutorialRunner.TutorialSequence NamesIntro(PlayPanel home, TabSwitcher tabSwitcher)
    {
        return new()
        {
            Tour = new(NamesTold, [new TutorialVisit(1, null)]),
            steps =
            {
                new PauseStep(0.25f),
                new FarewellStep(LocMan.Format("TUT_NAMES", IUserSession.Current?.MyAccount?.Name), Done, ButtonOf(tabSwitcher.Buttons[TeamTab]))
                {
                    Place = BubblePlace.Aside, IsSlim = true, Spare = () => home.App.Graphics.IsWide ? WaysToPlay().Concat(OpenArenas()) : WaysToPlay(),
                },
                new MarkSettingsStep(NamesTold, true),
            },
            cancelSteps = { new MarkSettingsStep(NamesTold, true) },
        };

        // A newcomer has the first two.
        IEnumerable<Rect> OpenArenas() => home.arenaCarousel.ItemControllers.Take(2).Select(static card => card.Object.Rect.WorldArea);
    }

    public static TutorialRunner.TutorialSequence FirstCrestTutorial(TabSwitcher tabSwitcher, NuTeamPanel teamPanel) => Invite(
        [.. GoToTeam(tabSwitcher, "TUT_FIRST_CREST", teamPanel, teamPanel.btnEditCrest), new PauseStep(0.25f), Farewell("TUT_FIRST_CREST_END", CrestParts)]);

    public static TutorialRunner.TutorialSequence FirstKitTutorial(TabSwitcher tabSwitcher, NuTeamPanel teamPanel) => Invite(
        [.. GoToTeam(tabSwitcher, "TUT_FIRST_KIT", teamPanel, teamPanel.btnEditKit), new PauseStep(0.25f), Farewell("TUT_FIRST_KIT_END", KitParts)]);

    /// <summary>Ends at the line-up, which has an introduction of its own.</summary>
    public static TutorialRunner.TutorialSequence FirstPlayerTutorial(TabSwitcher tabSwitcher, NuTeamPanel teamPanel) => Invite(
        GoToTeam(tabSwitcher, "TUT_FIRST_PLAYER", teamPanel, teamPanel.btnEditFormation));

    public static TutorialRunner.TutorialSequence PostRenameSuccess(NuTeamPanel panel) =>
        GuideAround([InPassing(AboutName(panel, "TUT_PMATCH_02")), new MarkIntroModeStep(false), .. ShowEditors(panel)]);

    public static TutorialRunner.TutorialSequence PostRenameFail(NuTeamPanel panel) =>
        GuideAround([AboutName(panel, "TUT_PMATCH_03"), .. ShowEditors(panel), new MarkIntroModeStep(false)]);

    /// <summary>He kept the name.</summary>
    public static TutorialRunner.TutorialSequence PostRenameGiveUp(NuTeamPanel panel) =>
        GuideAround([AboutName(panel, "TUT_PMATCH_04"), .. ShowEditors(panel), new MarkIntroModeStep(false)]);

    private static Button ButtonOf(Component part) => Need(part.Object.GetComponent<Button>());

    private static TutorialRunner.TutorialStep[] GoToTeam(TabSwitcher tabSwitcher, string text, NuTeamPanel panel, Button editor) =>
    [
        new PauseStep(0.25f), new PressButtonStep(ButtonOf(tabSwitcher.Buttons[TeamTab]), LocMan.Get(text))
        {
            // From the screen's corner, the arrow would lie on the store.
            Spare = () => WaysToPlay().Append(tabSwitcher.Buttons[StoreTab].Object.Rect.WorldArea),
        },
        new PauseStep(0.25f), new PressButtonStep(editor, LocMan.Get($"{text}_EDITOR"))
        {
            // Without the faces in its way, a tall window's message would stand far above them.
            Spare = () => panel.Editors.Union(TeamOf(panel)).Concat(TabsOf(tabSwitcher)), Bystanders = () => JumpersOf(panel),
            IsFlat = IsBehindKit(panel, editor), RingsInWideWindow = IsBehindKit(panel, editor),
        },
    ];

    /// <summary>What he may want to press instead. A tall window has no other room than above the packs.</summary>
    private static IEnumerable<Rect> WaysToPlay() =>
        UIManager.FindPanel<PlayPanel>("play") is not { Object.ActiveInHierarchy: true } home ? []
        : home.arenaCarousel.ItemControllers.Select(static card => ((ArenaItem)card).btnPlay.Object.Rect.WorldArea)
            .Concat(home.App.Graphics.IsWide ? [home.PackSlots.Rect.WorldArea] : []);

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

    /// <summary>In a wide window there is room on the photograph. From there, the arrow crosses the small crest.</summary>
    private static PressButtonStep AskForName(NuTeamPanel panel, string key) =>
        new(ButtonOf(panel.lblTeamName), LocMan.Get(key)) { Spare = () => panel.App.Graphics.IsWide ? panel.Editors.Append(panel.Club) : [], Crossable = () => panel.Club };

    private static SimpleMessageStep AboutName(NuTeamPanel panel, string key) => Tell(key, () => TeamOf(panel), place: BubblePlace.Above);

    /// <summary>What he can do with his team. Only the last word lets him.</summary>
    private static TutorialRunner.TutorialStep[] ShowEditors(NuTeamPanel panel) =>
    [
        ShowEditor(panel, panel.btnEditCrest, "TUT_PMATCH_05"), ShowEditor(panel, panel.btnEditKit, "TUT_PMATCH_06"),
        ShowEditor(panel, panel.btnEditFormation, "TUT_PMATCH_07"),
        new FarewellStep(LocMan.Get("TUT_PMATCH_08"), Awesome, UIManager.instance?.tabSwitcher is { } tabs ? ButtonOf(tabs.Buttons[PlayTab]) : null)
        {
            Place = BubblePlace.Above, Spare = () => EditorsOf(panel),
        },
    ];

    private static ShowElementStep ShowEditor(NuTeamPanel panel, Button editor, string key) =>
        InPassing(new ShowElementStep(editor, LocMan.Get(key), arrow: true, ring: true)
        {
            Spare = () => EditorsOf(panel).Concat(TabsOf(UIManager.instance?.tabSwitcher)), Bystanders = () => JumpersOf(panel), RingsInWideWindow = IsBehindKit(panel, editor),
        });

    /// <summary>In a wide window an arrow to the crest would lie on the kit. But a flat message has room right below it.</summary>
    private static bool IsBehindKit(NuTeamPanel panel, Button editor) => editor == panel.btnEditCrest;

    /// <summary>What is seen of them: between two there is much air.</summary>
    private static IEnumerable<Rect> TabsOf(TabSwitcher? tabs) =>
        tabs?.Buttons.Select(static tab => tab.Object.Rect.WorldArea).Select(static tab => new Rect(tab.Min + tab.Size / 4, tab.Size / 2)) ?? [];

    /// <summary>The faces, and where they get in a jump.</summary>
    private static IEnumerable<Rect> JumpersOf(NuTeamPanel panel) => panel.Faces.Select(static face => new Rect(face.Min, face.Size * new Vector2(1, 1 + Jump)));

    // In a wide window the message stands above the faces, wherever they jump.
    private static IEnumerable<Rect> TeamOf(NuTeamPanel panel) =>
        [panel.lblTeamName.Object.Rect.WorldArea, .. panel.App.Graphics.IsWide ? panel.Editors.Append(panel.SmallCrest.Object.Rect.WorldArea) : panel.Faces];

    // A nearly square window has no room beside the small crest, too.
    private static IEnumerable<Rect> EditorsOf(NuTeamPanel panel) =>
        panel.App.Graphics.IsBroad ? TeamOf(panel) : panel.App.Graphics.IsWide ? panel.Editors : [.. panel.Editors, .. panel.Faces];

    private static TutorialRunner.TutorialSequence GuideAround(params ReadOnlySpan<TutorialRunner.TutorialStep> steps)
    {
        var sequence = Guide(steps);
        sequence.IsFlat = true;
        return sequence;
    }

    /// <summary>Whoever has won something may want to play on instead.</summary>
    private static TutorialRunner.TutorialSequence Invite(params ReadOnlySpan<TutorialRunner.TutorialStep> steps)
    {
        var sequence = new TutorialRunner.TutorialSequence { GivesWay = true, Darkness = 0 };
        sequence.steps.AddRange(steps);
        return sequence;
    }

    private static TutorialRunner.TutorialSequence Guide(params ReadOnlySpan<TutorialRunner.TutorialStep> steps)
    {
        // Whoever sees a bright PLAY presses it.
        var sequence = new TutorialRunner.TutorialSequence { confirmCancel = true, Darkness = 0.5f };
        sequence.steps.AddRange(steps);
        return sequence;
    }
}
