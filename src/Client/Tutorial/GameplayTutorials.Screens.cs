using Zendria.Client.FrontEnd.Lineup;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.Tutorial.Steps;

namespace Zendria.Client.Tutorial;

// Tours of single screens. Whoever stops one has seen it, too.
public static partial class GameplayTutorials
{
    /// <summary>The place in a type's tag that tells a special player.</summary>
    private const int SpecialMark = 3;

    public static TutorialRunner.TutorialSequence TeamPanelIntro(NuTeamPanel panel) => Tour("team-panel",
    [
        [Say("TUT_TEAM_00"), Say("TUT_TEAM_01"), Point(panel.lblTeamName, "TUT_TEAM_02"), Last("TUT_TEAM_03")],
    ]);

    public static TutorialRunner.TutorialSequence FormationPanelIntro(TeamEditPanel teamPanel)
    {
        var info = teamPanel.infoController;
        var views = teamPanel.playerWrangler.teamMgrs[0];
        var special = views.FirstOrDefault(IsSpecial);
        return Tour("formation-panel",
        [
            [
                new DragPlayerStep(teamPanel, null, LocMan.Format("TUT_FORMATION_00")),
                new DragPlayerStep(teamPanel, views.Last(static view => view.PlayerInstance is { IsGoalkeeper: false }),
                    LocMan.Format(teamPanel.App.Platform.IsPhone ? "TUT_FORMATION_01" : "TUT_FORMATION_02")),
                .. Select(teamPanel, views[0], LocMan.Format("TUT_FORMATION_03")),
                Say("TUT_FORMATION_04"),
            ],
            [
                Message(LocMan.Format("TUT_FORMATION_05"), place: BubblePlace.Below, picture: LessonPictures.Roles(Need(teamPanel.myRules), attacksRight: false)),
                Passing, Point(info.txtPlayerName, "TUT_FORMATION_07"),
            ],
            [
                Point(info.btnSwap, "TUT_FORMATION_08"), Say("TUT_FORMATION_12"),
                .. special is null ? [] : ShowSpecial(teamPanel, special),
                new PressButtonStep(info.btnClose, LocMan.Format("TUT_FORMATION_09")),
            ],
            [Passing, Passing, Message(LocMan.Format("TUT_FORMATION_11"), Done, closable: false, BubblePlace.Above)],
        ], null, info, info);
    }

    private static bool IsSpecial(PlayerManager view) =>
        view.BasePlayer?.Type.Tag is { Length: > SpecialMark } tag && tag[SpecialMark] != '0';

    private static TutorialRunner.TutorialStep[] ShowSpecial(TeamEditPanel teamPanel, PlayerManager special)
    {
        var hasPowerups = teamPanel.myRules is { PowerupsEnabled: true };
        return
        [
            .. Select(teamPanel, special, LocMan.Format("TUT_FORMATION_14")),
            Message(LocMan.Format(hasPowerups ? "TUT_FORMATION_15" : "TUT_FORMATION_17")),
            Show(teamPanel.infoController.btnUpgrade, LocMan.Format(hasPowerups ? "TUT_FORMATION_16" : "TUT_FORMATION_18")),
        ];
    }

    private static TutorialRunner.TutorialStep[] Select(TeamEditPanel teamPanel, PlayerManager player, string text) =>
    [
        new MoveCameraTo(teamPanel.camController, player),
        new TapPlayerStep(teamPanel.playerSelection, player, teamPanel.sceneCamera, text), new PauseStep(0.2f),
    ];

    private static SimpleMessageStep Say(string key) => Message(LocMan.Format(key));

    private static SimpleMessageStep Last(string key) => Message(LocMan.Format(key), Done, closable: false);

    private static ShowElementStep Point(Component target, string key) => Show(target, LocMan.Format(key));

    /// <param name="name">Of the screen.</param>
    /// <param name="visits">What each visit tells.</param>
    /// <param name="needs">What they speak of, one for each visit, as far as it isn't always on the screen.</param>
    private static TutorialRunner.TutorialSequence Tour(string name, TutorialRunner.TutorialStep[][] visits, params ReadOnlySpan<Component?> needs)
    {
        var (seen, first) = ("tutorial." + name, 1);
        var parts = new List<TutorialVisit>();
        foreach (var (i, visit) in visits.Index())
        {
            parts.Add(new TutorialVisit(first, i < needs.Length ? needs[i] : null));
            first += visit.Length;
        }
        var sequence = new TutorialRunner.TutorialSequence { allowCancel = true, confirmCancel = true, Tour = new(seen, parts) };
        sequence.steps.AddRange([new PauseStep(0.2f), .. visits.SelectMany(static visit => visit), .. Marks(complete: true)]);
        sequence.cancelSteps.AddRange(Marks(complete: false));
        return sequence;

        TutorialRunner.TutorialStep[] Marks(bool complete) => [new MarkSettingsStep(seen, true), new MarkAnalyticsStep(name, complete)];
    }
}
