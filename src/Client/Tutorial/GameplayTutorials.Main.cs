/*
 * Scripts the user's first match as one list of tutorial steps, written in full before the first
 * of them runs. Write calls the lessons in playing order, each appends to _steps through Add, and
 * the list then goes into a TutorialSequence beside the steps for leaving early. In each of the
 * five turns the user is led through his orders up to Submit; PlayBot then hands in the other
 * side's fixed moves and waits for the next turn. The turns form a chain: a tile changed in one
 * has to be followed through the later ones.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork.Server;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.Tutorial.Steps;

namespace Zendria.Client.Tutorial;

public static partial class GameplayTutorials
{
    /// <summary>
    /// The user's first match. Both sides play fixed moves from a fixed position, five turns long; then the match is his.
    /// </summary>
    public static TutorialRunner.TutorialSequence MainTutorial(MatchDirector gmgr) => new MainScript(gmgr).Write();

    /// <summary>
    /// One instance writes one script: _steps only grows, so a second Write would repeat the
    /// lessons. Helpers of the enclosing class such as Message and InPassing can be used here, but
    /// Say and Show below hide those of the same name outside.
    /// </summary>
    private sealed class MainScript(MatchDirector gmgr)
    {
        /// <summary>
        /// Seen goes into the settings whether the match is finished or left. Name goes to the
        /// analytics, with true or false to tell the two apart.
        /// </summary>
        private const string Seen = "tutorial.main-gameplay", Name = "main-gameplay";

        /// <summary>
        /// The middle of the goal, whose tiles are (3, 0), (4, 0) and (5, 0), as Dribble marks
        /// them.
        /// </summary>
        private static readonly FPoint s_goal = new(4, 0);

        private static readonly Color s_green = new(0, 1, 0), s_yellow = new(1, 0.92156863f, 0.015686275f);

        /// <summary>
        /// Taken as soon as the script object is made, so both clients and the server have to exist
        /// before MainTutorial is called.
        /// </summary>
        private readonly GenericNetworkClient _user = Need(MatchDirector.netClient);
        private readonly GenericNetworkClient _bot = Need(GameBootstrapper.otherClient);
        private readonly MatchNetworkServer _server = Need(GameBootstrapper.netServer);
        private readonly LessonSubjects _subjects = new(gmgr);
        private readonly List<TutorialRunner.TutorialStep> _steps = [];

        /// <summary>
        /// Asked only while the script is written, so which ending Shoot gets is settled before the
        /// first step runs.
        /// </summary>
        private static bool HasPowerups => MatchDirector.rules.PowerupsEnabled;

        public TutorialRunner.TutorialSequence Write()
        {
            Greet();
            CatchUp();
            StealBall();
            Pass();
            Dribble();
            Shoot();
            HandOver();
            // Spare and Bystanders are functions, so they look at the players and orders of the
            // moment when they are asked, not of the moment of writing.
            var sequence = new TutorialRunner.TutorialSequence
            {
                allowCancel = true, confirmCancel = true, WayOut = gmgr.turnPanel.btnMenu, Spare = () => _subjects.Always, Bystanders = () => _subjects.Everybody,
            };
            sequence.steps.AddRange(_steps);
            // Whoever leaves half-way gets a normal match: no marked tiles, running clocks and a
            // bot that thinks for itself again. HandOver does the same for whoever stays, so a new
            // switch thrown in a lesson has to be undone in both places. Intro mode is ended only
            // here; after a finished match, the PostRename guides have that step.
            sequence.cancelSteps.AddRange(
            [
                ClearTiles(), new ServerSwitchTimer(_server, true), new ClientSwitchAI(_bot, true), new ServerSwitchTimer(_server, true),
                new MarkSettingsStep(Seen, true), new MarkAnalyticsStep(Name, false), new MarkIntroModeStep(false), new MasterMarkTutorialComplete(),
            ]);
            return sequence;
        }

        /// <summary>
        /// The bot's first turn is handed in without moves, as nothing is enqueued before it. Its
        /// AI is switched off once the gameplay is reached; from there on its side does what
        /// PlayBot enqueues, until HandOver switches the AI on again.
        /// </summary>
        private void Greet() => Add(
            new PauseStep(0.5f),
            new ClientSubmitTurnStep(_bot),
            new IntroMessageStep(_server, _user, Text("TUT_MAIN_00"), false)
            {
                Spare = See(() => gmgr.semaphores.SelectMany(static side => (Component?[])[side, side.lineupList])),
            },
            new SkipToGameplay(_server, _user),
            new ClientSwitchAI(_bot, false));

        private void CatchUp()
        {
            // Read while the script is written, so the players must already stand on their places.
            // This turn reckons from there: if the first player stood on (6, 8), he would be sent
            // to (4, 8). The later turns name fixed tiles, which fit only if the match starts from
            // the expected position.
            var (first, second, opponent) = (Cell(0, 0), Cell(0, 1), Cell(1, 0));
            Add(InPassing(new ShowGroundTile(gmgr, s_goal.X, s_goal.Y, gmgr.mainCamera, Text("TUT_MAIN_01")) { Mark = TargetMark.GoalRing, IsRinged = true }));
            Add(Tap(0, "TUT_MAIN_02"), LookAt(3, 8), Tap(first.X - 2, first.Y, "TUT_MAIN_03"));
            Add(Tap(1, "TUT_MAIN_04"), Tap(second.X - 1, second.Y - 3, "TUT_MAIN_05"));
            Add(InPassing(Say("TUT_MAIN_06")), LookAt(4, 5), InPassing(Say("TUT_MAIN_07")));
            // The device decides while the script is written: on a phone the user has to tap the
            // opponent himself, elsewhere the opponent is only pointed at, with his reach.
            Add(gmgr.App.Platform.IsPhone
                ? new TapOpponentsPlayerStep(View(1, 0), gmgr.mainCamera, Text("TUT_MAIN_52"))
                : new ShowPlayerStep(View(1, 0), gmgr.mainCamera, Text("TUT_MAIN_53"))
                {
                    ShowsReach = true, RingsInWideWindow = true,
                    // A newcomer has just heard what the gear is for.
                    Spare = () => [.. _subjects.ReachOf(View(1, 0)), gmgr.turnPanel.btnMenu.Object.Rect.WorldArea, .. _subjects.Stickers],
                });
            // Who runs how is told with the line-up.
            Add(Silence());
            Add(LookAt(4, 8), Submit("TUT_MAIN_08"));
            // Stands between Submit and PlayBot, so it is read before the bot hands in its moves.
            if (HasPowerups) Add(InPassing(Show(gmgr.semaphores[0].powerupBar, Text("TUT_MAIN_09"))));
            PlayBot((0, opponent.X - 1, opponent.Y));
        }

        private void StealBall()
        {
            // In a wide window his name lies below him: there the pointer has to come from the side.
            Add(new PauseStep(0.75f), InPassing(new ShowPlayerStep(View(1, 0), gmgr.mainCamera, Text("TUT_MAIN_11")) { Bystanders = () => gmgr.Views.Select(static view => Need(view.nameController).backgroundPanel.Object.Rect.WorldArea) }));
            Add(Highlight(3, 8, s_yellow), InPassing(Show(3, 8, "TUT_MAIN_12")));
            // The user's player goes to (4, 8), right beside the marked tile, while the bot's is
            // sent on to (3, 9). Pass counts on the outcome: there the ball lies at the feet of
            // the user's player 0.
            Add(Tap(0, "TUT_MAIN_13", over: new(3, 8)), Tap(4, 8, "TUT_MAIN_14"));
            // The orders have wiped it away.
            Add(Highlight(3, 8, s_yellow), Submit("TUT_MAIN_15"));
            PlayBot((0, 3, 9));
        }

        private void Pass()
        {
            // The pass is the longest turn: whoever is to read more than to click here loses his patience.
            Add(ClearTiles(), StopClocks(), new PauseStep(0.5f), LookAt(4, 8));
            // A kick takes three steps: the player, the kick button, the tile. Without the button,
            // player and tile make a run.
            Add(Tap(0, "TUT_MAIN_16", before: () => _subjects.Ball), Press(gmgr.playerHUD.kickButton, "TUT_MAIN_17"), LookAt(6, 6));
            Add(Show(7, 5, "TUT_MAIN_18"), Silence(), Tap(7, 5, "TUT_MAIN_20", () => _subjects.Lobs), InPassing(Show(5, 7, "TUT_MAIN_21", View(1, 1))));
            // Player 0 is tapped a second time to get another order: after the kick to (7, 5) he
            // runs to (4, 5).
            Add(LookAt(4, 6), Tap(0, "TUT_MAIN_22", before: () => _subjects.Ball), Tap(4, 5, "TUT_MAIN_23"));
            Add(Silence(), Silence());
            // Player 2 runs to (7, 5), the very tile of the pass. Change the two together, or
            // nobody is there to take the ball.
            Add(LookAt(6, 8), Tap(2, "TUT_MAIN_26"), LookAt(7, 5), Tap(7, 5, "TUT_MAIN_27"), Submit("TUT_MAIN_28"));
            PlayBot((3, 3, 4), (1, 7, 8));
        }

        private void Dribble()
        {
            // Closer to it, the goal would lie under the scoreboard.
            Add(StopClocks(), new PauseStep(0.75f), InPassing(Show(View(0, 2), "TUT_MAIN_29")), LookAt(4, 5));
            // The three tiles are green only while this one message speaks of them.
            Add(Highlight(3, 0, s_green), Highlight(4, 0, s_green), Highlight(5, 0, s_green), new ShowGroundTile(gmgr, 4, 0, gmgr.mainCamera, Text("TUT_MAIN_31")) { Mark = TargetMark.Goal, Spare = () => [_subjects.Tile(new(3, 0)), _subjects.Tile(s_goal), _subjects.Tile(new(5, 0))] }, ClearTiles());
            // The run ends on (6, 3), where Shoot looks for the player and lets him kick.
            Add(LookAt(7, 5), Tap(2, "TUT_MAIN_33"), Tap(6, 3, "TUT_MAIN_34"), Submit("TUT_MAIN_35"));
            PlayBot((3, 5, 4));
        }

        private void Shoot()
        {
            Add(new PauseStep(0.5f), LookAt(6, 3), Tap(2, "TUT_MAIN_36"), InPassing(Show(5, 0, "TUT_MAIN_37")), Press(gmgr.playerHUD.kickButton, "TUT_MAIN_38"));
            if (HasPowerups)
            {
                Add(InPassing(Say("TUT_MAIN_40")));
                // What it costs stands on it. Whoever sees the goal before him wants to shoot, not to read.
                Add(Silence(), Silence(), Press(gmgr.playerHUD.btnActivatePowerup, "TUT_MAIN_43"), Silence());
                // The target and the goalkeeper's jump below belong together. With powerups the
                // ball goes to (4, 0) and he to (3, 0); without them the ball goes to (3, 0) and
                // he to (5, 0). On the same tile he would stand in its way.
                Add(Tap(4, 0, "TUT_MAIN_45", () => _subjects.Offered));
            }
            else Add(Tap(3, 0, "TUT_MAIN_54"));
            Add(Submit("TUT_MAIN_46"));
            // The goalkeeper jumps into a corner, and the ball goes where he was.
            PlayBot((3, 5, 2), (4, HasPowerups ? 3 : 5, 0));
            // PlayBot has left the clocks running; they stand still again while HandOver talks.
            Add(StopClocks());
        }

        private void HandOver()
        {
            Add(InPassing(Say("TUT_MAIN_47")));
            // Tells the turn time of this match beside that of the shipped rules, so the two
            // numbers may differ.
            Add(InPassing(Show(gmgr.turnPanel.pnlTurnTime, LocMan.Format("TUT_MAIN_49", MatchDirector.rules.TurnTime, GameRules.LoadShipped().TurnTime))));
            Add(InPassing(Show(Need(gmgr.gameTimePanel.txtGameTime), Text("TUT_MAIN_50"))));
            Add(Message(Text("TUT_MAIN_51"), Done, closable: false, picture: () => LessonPictures.Plan(gmgr.homePrimaryColor, gmgr.awayPrimaryColor, gmgr.App.Graphics.IsWide)));
            // Only after the last message, or the bot would play and the time run out while the
            // user still reads.
            Add(new ClientSwitchAI(_bot, true), new ServerSwitchTimer(_server, true));
            Add(new MarkSettingsStep(Seen, true), new MarkAnalyticsStep(Name, true), new MasterMarkTutorialComplete());
        }

        /// <summary>The clocks run only until the next turn begins.</summary>
        private void PlayBot(params ReadOnlySpan<(int Player, int X, int Y)> moves)
        {
            // The clocks have to run for the turn to be played.
            Add(new ServerSwitchTimer(_server, true), new PauseStep(0.5f));
            foreach (var (player, x, y) in moves) Add(new ClientEnqueueAction(_bot, player, x, y, false));
            Add(new ClientSubmitTurnStep(_bot));
            // First the staging of this turn has to be left, then that of the next one reached.
            // Waiting for the second alone could end at once, in the turn just handed in.
            Add(new SwitchAwayFromState(_user, _server, MatchState.TurnStaging, false), new WaitForState(_user, _server, MatchState.TurnStaging, true));
        }

        private void Add(params ReadOnlySpan<TutorialRunner.TutorialStep> steps) => _steps.AddRange(steps);

        /// <param name="player">Whom.</param>
        /// <param name="key">Of the text.</param>
        /// <param name="over">The tile that it speaks of.</param>
        /// <param name="before">What lies at his feet.</param>
        private TapPlayerStep Tap(int player, string key, FPoint? over = null, Func<Rect>? before = null) =>
            new(gmgr.playerSelection, View(0, player), gmgr.mainCamera, Text(key)) { Crossable = before, Bystanders = () => over is { } tile ? [_subjects.Tile(tile)] : [] };

        /// <summary>
        /// Two numbers mean a tile, one means a player of the user's. The message keeps off the
        /// goal and the orders given so far; a caller adds what else it speaks of.
        /// </summary>
        private TapGroundTile Tap(int x, int y, string key, Func<IEnumerable<Rect>>? about = null) =>
            new(gmgr, x, y, gmgr.mainCamera, Text(key)) { Spare = () => [.. _subjects.Selected, .. _subjects.Plan, _subjects.Tile(s_goal), .. about?.Invoke() ?? []] };

        // The players are in the middle.
        private static SimpleMessageStep Say(string key) => Message(Text(key), closable: false, place: BubblePlace.Below);

        private ShowPlayerStep Show(PlayerManager player, string key) => new(player, gmgr.mainCamera, Text(key));

        private ShowGroundTile Show(int x, int y, string key, PlayerManager? player = null) =>
            new(gmgr, x, y, gmgr.mainCamera, Text(key)) { Player = player, Spare = () => _subjects.Plan };

        /// <summary>
        /// Takes the finished text, not a key as the two above do, because the turn time's text has
        /// numbers to fill in.
        /// </summary>
        private static ShowElementStep Show(Component target, string text) => new(target, text, arrow: true, ring: true);

        private static PressButtonStep Press(Button button, string key) => new(button, Text(key));

        private SubmitTurnStep Submit(string key) => new(_server, gmgr.turnPanel.submitButton, Text(key), false) { Spare = () => _subjects.Plan };

        private MoveCameraTo LookAt(int x, int y) => new(gmgr, gmgr.cameraController, x, y);

        private TileHighlight Highlight(int x, int y, Color color) => new(gmgr.tileManager, x, y, 0, color);

        private TileClear ClearTiles() => new(gmgr.playerSelection, gmgr.tileManager);

        private ServerSwitchTimer StopClocks() => new(_server, false);

        /// <summary>
        /// Team 0 is the user's and team 1 the bot's. The second index is the one that PlayBot's
        /// moves use, too.
        /// </summary>
        private PlayerManager View(int team, int player) => gmgr.playerWrangler.teamMgrs[team][player];

        /// <summary>
        /// Where he stands at the moment of the call, not where his orders will take him.
        /// </summary>
        private FPoint Cell(int team, int player) => Need(View(team, player).PlayerInstance).Position;

        private static string Text(string key) => LocMan.Format(key);
    }
}
