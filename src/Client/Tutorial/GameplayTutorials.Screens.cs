/*
 * Builds the tours of the team and line-up screens, and holds the helpers from which tours of
 * other screens are made, too. A tour is an array of visits, each an array of steps; Tour strings
 * them together behind a short pause, notes at which step each visit starts and adds the marks for
 * its end. FormationPanelIntro also depends on the player's card: its first visit opens it by
 * tapping a player, the next two speak of it, and the third closes it before the last turns to the
 * pitch.
 */
using Zendria.Client.FrontEnd.Lineup;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.Tutorial.Steps;

namespace Zendria.Client.Tutorial;

// Tours of single screens. Whoever stops one has seen it, too.
public static partial class GameplayTutorials
{
    /// <summary>The place in a type's tag that tells a special player.</summary>
    private const int SpecialMark = 3;

    /// <summary>
    /// A single visit, which asks for the name with the same step as PostMatchTutorial and then
    /// speaks of the faces.
    /// </summary>
    public static TutorialRunner.TutorialSequence TeamPanelIntro(NuTeamPanel panel)
    {
        return Tour("team-panel",
        [
            [
                // Whoever had his name refused wants to try again, not to look round or to press NEXT.
                Silence(), Silence(),
                AskForName(panel, "TUT_TEAM_02"), Tell("TUT_TEAM_03", () => panel.Faces, Done),
            ],
        ]);
    }

    public static TutorialRunner.TutorialSequence FormationPanelIntro(TeamEditPanel teamPanel)
    {
        // The own team is at index 0. Without a special player the steps about him are left out,
        // which makes the third visit shorter. The second drag needs at least one player who isn't
        // the goalkeeper: Last throws if it finds none.
        var info = teamPanel.infoController;
        var views = teamPanel.playerWrangler.teamMgrs[0];
        var special = views.FirstOrDefault(IsSpecial);
        var (rules, grid) = (Need(teamPanel.myRules), teamPanel.tileManager);
        var tour = Tour("formation-panel",
        [
            [
                new DragPlayerStep(teamPanel, null, LocMan.Format("TUT_FORMATION_00")) { Spare = Half },
                new DragPlayerStep(teamPanel, views.Last(static view => view.PlayerInstance is { IsGoalkeeper: false }),
                    LocMan.Format(teamPanel.App.Platform.IsPhone ? "TUT_FORMATION_01" : "TUT_FORMATION_02")) { Spare = Half },
                .. Select(teamPanel, views[0], LocMan.Format("TUT_FORMATION_03")),
                Tell("TUT_FORMATION_04", Card),
            ],
            [
                Tell("TUT_FORMATION_05", Card, place: BubblePlace.Below, picture: () => LessonPictures.Roles(rules, teamPanel.App.Graphics.IsWide)),
                Ring(info.txtPlayerNumber, "TUT_FORMATION_06", Card), Ring(info.txtPlayerName, "TUT_FORMATION_07", Card),
            ],
            [
                Point(info.btnSwap, "TUT_FORMATION_08", () => [info]), Tell("TUT_FORMATION_12", Card),
                .. special is null ? [] : ShowSpecial(teamPanel, special),
                new PressButtonStep(info.btnClose, LocMan.Format("TUT_FORMATION_09")) { RingsInWideWindow = true, Spare = Card },
            ],
            [
                Tell("TUT_FORMATION_10", Half, place: BubblePlace.Above), Tell("TUT_FORMATION_13", Half, place: BubblePlace.Above),
                Tell("TUT_FORMATION_11", Half, Done, BubblePlace.Above),
            ],
        ], null, info, info);
        // In a wide window the messages keep off the pitch, the figures and the card. A tall one
        // has no room for that, so there the steps have only their own wishes.
        tour.Spare = () => teamPanel.App.Graphics.IsWide ? [.. Half(), .. Reach(), .. Figures(), info.Object.Rect.WorldArea] : [];
        return tour;

        IEnumerable<Rect> Card() => [info.Object.Rect.WorldArea];

        // Players may be dragged to any of its tiles.
        IEnumerable<Rect> Half() =>
        [
            teamPanel.sceneCamera.See(
                grid.FieldToWorldCoords(0, rules.HalfLength), grid.FieldToWorldCoords(rules.FieldWidth, rules.HalfLength),
                grid.FieldToWorldCoords(0, rules.FieldLength), grid.FieldToWorldCoords(rules.FieldWidth, rules.FieldLength)),
        ];

        // What the chosen player can do, far into the other half. In a nearly square window his card lies there, too.
        Rect[] Reach()
        {
            // One small area for each tile on offer, worked out anew at each call, as the offer
            // changes with the chosen player.
            Rect[] tiles = [.. grid.Offered.Select(tile => teamPanel.sceneCamera.See(grid.FieldToWorldCoords(tile.Cell.X, tile.Cell.Y), UnmovedLens.HalfWidth, 0))];
            // All or nothing: if the card covers a single one of twenty tiles, none of them is
            // kept free. With no tiles on offer the result is empty as well.
            return tiles.Any(info.Object.Rect.WorldArea.Overlaps) ? [] : tiles;
        }

        // Taken from where the figures stand when asked, so it still holds after the user has
        // dragged them.
        IEnumerable<Rect> Figures() => views.Select(view => teamPanel.sceneCamera.SeeFigure(view.Transform.Position));
    }

    /// <summary>
    /// Looks at the fourth character of the tag: "0001" is special, "0000" is not. A missing
    /// player, a missing tag or one of three characters or fewer counts as not special.
    /// </summary>
    private static bool IsSpecial(PlayerManager view) =>
        view.BasePlayer?.Type.Tag is { Length: > SpecialMark } tag && tag[SpecialMark] != '0';

    /// <summary>
    /// Chooses the special player first, since until then the card is that of views[0]. Missing
    /// rules count as rules without powerups; then a plain message takes the place of the pointer
    /// to the powerup button, and the upgrade gets another text.
    /// </summary>
    private static TutorialRunner.TutorialStep[] ShowSpecial(TeamEditPanel teamPanel, PlayerManager special)
    {
        var hasPowerups = teamPanel.myRules is { PowerupsEnabled: true };
        return
        [
            .. Select(teamPanel, special, LocMan.Format("TUT_FORMATION_14")),
            hasPowerups ? Point(teamPanel.infoController.btnPowerup, "TUT_FORMATION_15", () => [teamPanel.infoController]) : Message(LocMan.Format("TUT_FORMATION_17")),
            Show(teamPanel.infoController.btnUpgrade, LocMan.Format(hasPowerups ? "TUT_FORMATION_16" : "TUT_FORMATION_18")),
        ];
    }

    /// <summary>
    /// The camera goes first, so that the player is in view when he is to be tapped; the pause lets
    /// the card appear. These are three steps, and they count as three in the visit that takes them
    /// in.
    /// </summary>
    private static TutorialRunner.TutorialStep[] Select(TeamEditPanel teamPanel, PlayerManager player, string text) =>
    [
        new MoveCameraTo(teamPanel.camController, player),
        new TapPlayerStep(teamPanel.playerSelection, player, teamPanel.sceneCamera, text), new PauseStep(0.2f),
    ];

    private static SimpleMessageStep Say(string key, Func<IEnumerable<Component?>>? about = null) => Message(LocMan.Format(key), about: about);

    /// <summary>
    /// For the end of a tour: its button says that it is done, and the message can't be closed in
    /// another way.
    /// </summary>
    private static SimpleMessageStep Last(string key, Func<IEnumerable<Component?>>? about = null) => Message(LocMan.Format(key), Done, closable: false, about: about);

    private static ShowElementStep Point(Component target, string key, Func<IEnumerable<Component?>>? about = null) => Show(target, LocMan.Format(key), about);

    /// <param name="name">Of the screen.</param>
    /// <param name="visits">What each visit tells.</param>
    /// <param name="needs">What they speak of, one for each visit, as far as it isn't always on the screen.</param>
    private static TutorialRunner.TutorialSequence Tour(string name, TutorialRunner.TutorialStep[][] visits, params ReadOnlySpan<Component?> needs)
    {
        // The first visit starts at step 1, because the pause below is step 0. Put another step
        // before the visits, and this number has to grow with it.
        var (seen, first) = ("tutorial." + name, 1);
        var parts = new List<TutorialVisit>();
        foreach (var (i, visit) in visits.Index())
        {
            // For the line-up the visits start at 1, 7, 10 and 13, or the last at 18 if there is a
            // special player. Its needs are null, info, info; the fourth visit is beyond their end
            // and gets null.
            parts.Add(new TutorialVisit(first, i < needs.Length ? needs[i] : null));
            first += visit.Length;
        }
        var sequence = new TutorialRunner.TutorialSequence { allowCancel = true, confirmCancel = true, Tour = new(seen, parts) };
        // The marks come behind the last visit, so they don't shift where any visit starts.
        sequence.steps.AddRange([new PauseStep(0.2f), .. visits.SelectMany(static visit => visit), .. Marks(complete: true)]);
        sequence.cancelSteps.AddRange(Marks(complete: false));
        return sequence;

        // Stopped or finished, the tour is marked as seen; only the analytics learn which it was.
        TutorialRunner.TutorialStep[] Marks(bool complete) => [new MarkSettingsStep(seen, true), new MarkAnalyticsStep(name, complete)];
    }
}
