/*
 * Plans turns in a running match and checks what the scene shows and what the match receives. The
 * constructor brings the match to TurnStaging with the ball on one's own side. Tests then select
 * players and choose tiles, by pressing at pixels or by calling the scene, and mostly let some
 * frames pass so that tiles and camera can follow. Positions, points and penalties are set up
 * through MatchPosition.Arrange. Played ends the planning and returns the submitted actions, which
 * tells an order merely shown from one that counts.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Client.Services.Localisation;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Input;
using Zendria.Gallery.Match.Planning;
using Zendria.Gallery.Shell;

namespace Zendria.Client.Tests.MatchScene;

/// <summary>Plans turns as a player does: by tapping on the pitch and on the panels.</summary>
public sealed class PlanningTests : IDisposable
{
    private readonly SceneFixture _game = new();

    public PlanningTests()
    {
        // The intro ends by a Submit, so it has to be reached before planning can be.
        _game.Until(MatchState.Intro);
        DoZiriVadeded.netClient?.Submit();
        _game.Until(MatchState.TurnStaging);
        _game.Host.App.Platform.IsPhone = false;
        // The draw gave the ball to anybody.
        MatchPosition.Arrange(static match => match.ResetBall(-1));
        Scene.SelectPlayer(null);
        // Presses are aimed at pixels computed from the camera, which therefore has to come to
        // rest first.
        _game.Host.Step(90);
    }

    private static DoZiriVadeded Scene => SceneFixture.Scene;

    private static MatchSnapshot Match => SceneFixture.Match;

    private static PlayerInstance? Selected => Scene.playerSelection.SelectedPlayerInstance;

    private static PlayerHUD Panel => Scene.playerHUD;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_tap_selects_and_a_second_one_orders_a_run_that_the_match_carries_out()
    {
        var runner = Own(1);
        Tap(runner.Position);
        Assert.Same(runner, Selected);
        // Has to be looked up while the runner is selected, since Offered measures from the
        // selected player. The tap that gives the order also ends the selection.
        var target = Offered(TileIcon.Move);
        Tap(target);
        Assert.Null(Selected);
        Assert.Equal((true, target), (runner.IsMoving, runner.MoveTarget));
        Assert.True(Marker("PathLine_1_2").ActiveSelf);
        // The index is that of Own: entry 1 is what the match has made of Own(1).
        Assert.Equal(target, Played()[1].MoveTarget);
    }

    /// <summary>The tile is a unit wide, and there is none beside it.</summary>
    [Theory]
    [InlineData(0.65f, true)]
    [InlineData(0.9f, false)]
    public void A_press_just_beside_an_offered_tile_means_it(float distance, bool counts)
    {
        var runner = Own(1);
        Scene.SelectPlayer(runner);
        _game.Host.Step(30);
        // The offered tile with the lowest column, so that no other offered one lies on the side
        // where the press goes.
        var outermost = Scene.tiles.SelectMany(static column => column).Where(static tile => tile.GetMainIcon() >= 0).MinBy(static tile => tile.posX)!;
        // A tile reaches 0.5 from its middle. At 0.65 the press is 0.15 outside and still counts;
        // at 0.9 it is 0.4 outside and merely ends the selection.
        var place = MatchPosition.PixelOf(outermost.position - distance * Vector3.UnitX);
        Press(place, place, 1);
        Assert.Equal((false, counts), (Scene.playerSelection.HasSelection, runner.IsMoving));
        if (counts) Assert.Equal(outermost.Cell, runner.MoveTarget);
    }

    [Fact]
    public void The_next_player_is_the_nearest_who_has_nothing_to_do_yet()
    {
        // Players 0 and 1 have their orders, so three steps must visit 2, 3 and 4. The set is
        // sorted before it is compared, so the order of the visits stays unchecked.
        foreach (var runner in (int[])[0, 1]) Order(Own(runner), static () => Offered(TileIcon.Move));
        var seen = new HashSet<PlayerInstance?>();
        for (var i = 0; i < 3; i++)
        {
            Scene.OnNextPlayer();
            seen.Add(Selected);
        }
        Assert.Equal([Own(2), Own(3), Own(4)], seen.OrderBy(static player => player!.MatchPlayerID));
    }

    [Fact]
    public void A_mouse_over_an_offered_tile_shows_the_way_without_ordering_it()
    {
        var (runner, ribbon) = (Own(1), Marker("PathLine_1_2"));
        Scene.SelectPlayer(runner);
        _game.Host.Step(30);
        // The mouse moves without a press, so the ribbon may appear but the runner must stay idle.
        // Over a cell that isn't offered it goes again, and the submitted turn holds no trace of
        // it.
        _game.Host.App.Input.Move(MatchPosition.PixelOf(Offered(TileIcon.Move)));
        _game.Host.Step(2);
        Assert.True(ribbon.ActiveSelf && runner.IsIdle);
        _game.Host.App.Input.Move(MatchPosition.PixelOf(new FPoint(0, 0)));
        _game.Host.Step(2);
        Assert.False(ribbon.ActiveSelf);
        Assert.All(Played(), static order => Assert.True(order.IsIdle));
    }

    [Fact]
    public void The_hint_goes_when_somebody_is_selected_and_the_button_counts_the_orders()
    {
        var panel = Scene.turnPanel;
        Assert.True(panel.pnlHint.IsOpen);
        var nothing = panel.lblPlanned.Text;
        Order(Own(1), static () => Offered(TileIcon.Move));
        _game.Host.Step();
        Assert.False(panel.pnlHint.IsOpen);
        Assert.NotEqual(nothing, panel.lblPlanned.Text);
    }

    /// <summary>Wherever the ball is: all that its owner can do lies between the bars, large enough to tap.</summary>
    [Theory]
    [InlineData(4, 8)]
    [InlineData(1, 2)]
    [InlineData(8, 13)]
    public void Every_offered_tile_can_be_reached_without_moving_the_camera(int column, int row)
    {
        var player = Own(0);
        Place(player, new FPoint(column, row));
        Match.PlayerWithBall = player;
        // The ball's owner was changed in the match alone, so the scene has to take that over
        // before the camera looks for the ball.
        Scene.UpdateViewFromMatch(false);
        Scene.MoveCameraToBall();
        Scene.SelectPlayer(player);
        Scene.tileManager.ShowPlayerMovementAndKickTiles(player);
        _game.Host.Step(120);
        var offered = Scene.tiles.SelectMany(static column => column).Where(static tile => tile.GetMainIcon() >= 0).ToList();
        Assert.NotEmpty(offered);
        foreach (var tile in offered)
        {
            var shown = Scene.mainCamera.WorldToViewport(tile.position);
            // Viewport coordinates run from 0 to 1. The limits in height leave out the bars at the
            // bottom and the top.
            Assert.InRange(shown.X, 0.03f, 0.97f);
            Assert.InRange(shown.Y, 0.15f, 0.86f);
            // Projects a point one unit to the side, which gives the width of the tile as a share
            // of the window: at 0.1, ten tiles would fill it.
            var width = Scene.mainCamera.WorldToViewport(tile.position + Vector3.UnitX).X - shown.X;
            Assert.InRange(width, 0.07f, 0.2f);
        }
    }

    [Theory]
    [InlineData(8)]
    [InlineData(3)]
    public void Whoever_is_selected_no_tile_moves_away_from_the_finger(int row)
    {
        Place(Own(0), new FPoint(4, row));
        Match.PlayerWithBall = Own(0);
        Scene.UpdateViewFromMatch(false);
        Scene.MoveCameraToBall();
        _game.Host.Step(180);
        for (var i = 0; i < 5; i++)
        {
            // Measured anew for each player, because the camera stays where the selection before
            // has left it. Selecting may then move the player's picture by two pixels at most.
            var before = MatchPosition.PixelOf(Own(i).Position);
            // Behind the lower panels nobody is tapped.
            if (before.Y < 0.1f * Scene.App.Graphics.Size.Y) continue;
            Scene.SelectPlayer(Own(i));
            _game.Host.Step(60);
            Assert.InRange(Vector2.Distance(before, MatchPosition.PixelOf(Own(i).Position)), 0, 2);
        }
    }

    [Fact]
    public void A_new_turn_shows_the_ball_the_goal_and_all_who_can_be_sent_there()
    {
        Scene.MoveCameraToBall();
        _game.Host.Step(120);
        // The added cell is in the middle of row 0, where the goal to attack is.
        foreach (var place in new[] { 0, 1, 2, 3 }.Select(static i => Own(i).Position).Append(new FPoint(Match.Rules.FieldWidth / 2, 0)))
        {
            var shown = Scene.mainCamera.WorldToViewport(Scene.FieldToWorldCoords(place));
            Assert.InRange(shown.X, 0, 1);
            Assert.InRange(shown.Y, 0.15f, 0.9f);
        }
    }

    /// <summary>The pitch lies across in it, and nearly fits.</summary>
    [Theory]
    [InlineData(5, 15)]
    [InlineData(2, 14)]
    [InlineData(5, 9)]
    public void A_wide_window_shows_the_whole_goal_to_attack_and_the_own_goalkeeper(int column, int row)
    {
        _game.Host.Resize(1600, 900);
        Place(Own(0), new FPoint(column, row));
        Match.PlayerWithBall = Own(0);
        Scene.UpdateViewFromMatch(false);
        Scene.MoveCameraToBall();
        _game.Host.Step(180);
        // The world has its origin in the middle of the pitch, so half the goal's width and half
        // the pitch's length give the posts. They are checked on the ground and at a height of
        // 1.3, and just across the window, not up and down.
        var (x, z) = (Match.Rules.GoalWidth / 2f, Match.Rules.FieldLength / 2f);
        var goalkeeper = Enumerable.Range(0, Match.Rules.PlayerCount).Select(Own).Single(static player => player.IsGoalkeeper);
        foreach (var place in (Vector3[])[new(-x, 0, z), new(x, 0, z), new(-x, 1.3f, z), new(x, 1.3f, z), Scene.FieldToWorldCoords(goalkeeper.Position)])
            Assert.InRange(Scene.mainCamera.WorldToViewport(place).X, 0, 1);
    }

    [Fact]
    public void Cancelling_an_order_also_takes_back_those_that_relied_on_it()
    {
        var (leaver, follower) = (Own(0), Own(1));
        Place(follower, new FPoint(leaver.PosX - 1, leaver.PosY));
        Order(leaver, static () => Offered(TileIcon.Move));
        // The leaver's cell is free just because he is ordered away from it. Cancelling his run
        // takes that away, so the follower's order has to fall with it.
        Order(follower, () => leaver.Position);
        Assert.True(follower.IsMoving);

        Scene.SelectPlayer(leaver);
        Panel.OnCancelAction();
        Assert.True(leaver.IsIdle && follower.IsIdle);
        Assert.All(Played(), static order => Assert.True(order.IsIdle));
    }

    [Fact]
    public void A_power_up_that_needs_no_tile_is_used_at_once_and_submitted()
    {
        var player = Own(1);
        // The callback finds the player by his code in the match it is given, so it doesn't rely
        // on that being the one the scene shows.
        MatchPosition.Arrange(match =>
        {
            match.GetPlayer(player.MatchCode)!.BasePlayer.Type = match.Rules.GetPlayerType("atk1-0-0");
            match.AwardPowerupPts(0, 70);
        });
        var updates = 0;
        Scene.playerActionUpdated += _ => updates++;
        Scene.SelectPlayer(player);
        Panel.OnActivatePowerup();
        // A single update must come, as there is no tile to wait for, and 40 of the 70 points are
        // bound at once.
        Assert.Equal((1, 40), (updates, Match.TotalPowerupCost(0)));
        Assert.Equal("perfect-timing", Match.Rules.GetPowerup(Played()[1].PowerupID).Tag);
    }

    /// <summary>One for kicks, and one that needs no tile.</summary>
    [Theory]
    [InlineData("atk0-0-0")]
    [InlineData("atk1-0-0")]
    public void A_power_up_that_is_on_goes_off_by_its_button(string type)
    {
        var player = Own(0);
        MatchPosition.Arrange(match =>
        {
            match.GetPlayer(player.MatchCode)!.BasePlayer.Type = match.Rules.GetPlayerType(type);
            match.PlayerWithBall = type == "atk0-0-0" ? match.GetPlayer(player.MatchCode) : null;
            match.AwardPowerupPts(0, 70);
        });
        Scene.SelectPlayer(player);
        Panel.OnActivatePowerup();
        Assert.True(Panel.puGlow.Enabled);
        Panel.OnActivatePowerup();
        // In powerupPrimed as in PowerupID, -1 means that there is none. All three have to be
        // reset, or the tiles would go on being shown for a power-up that is off.
        Assert.Equal((false, -1, false), (Panel.puGlow.Enabled, Panel.powerupPrimed, GroundTileData.rainbow));
        Assert.Equal(-1, Played()[0].PowerupID);
    }

    [Fact]
    public void A_longer_kick_is_off_after_choosing_to_run()
    {
        var passer = Own(0);
        passer.BasePlayer.Type = Match.Rules.GetPlayerType("atk0-0-0");
        MatchPosition.Arrange(static match => match.AwardPowerupPts(0, 70));
        Scene.SelectPlayer(passer);
        Panel.OnActivatePowerup();
        // On this switch false stands for running and true for kicking. A power-up for kicks is of
        // no use to a runner, so the choice turns it off.
        Panel.kickSwitch.Choose(false);
        Assert.False(Panel.puGlow.Enabled);
    }

    [Fact]
    public void A_tap_on_a_name_means_its_player()
    {
        _game.Host.Step(30);
        var name = Scene.playerWrangler.Get(Own(1))!.nameController!;
        // The label lies away from the figure, so this press can't be explained by a hit on the
        // player or his tile.
        var place = GalleryScript.MiddleOf(name.backgroundPanel.Object);
        Press(place, place, 1);
        Assert.Same(Own(1), Selected);
    }

    [Fact]
    public void A_press_that_came_too_late_for_the_last_turn_does_not_end_the_next()
    {
        Scene.turnPanel.OnSubmit();
        _game.Until(MatchState.TurnPlayback);
        _game.Until(MatchState.TurnStaging);
        // The button is pressed 5 frames into the new turn, when the press was probably meant for
        // the one before.
        _game.Host.Step(5);
        var end = GalleryScript.MiddleOf(Scene.turnPanel.submitButton.Object);
        Press(end, end, 1);
        Assert.Equal((MatchState.TurnStaging, false), (DoZiriVadeded.State, DoZiriVadeded.SubmittedThisTurn));
        // Nobody means to end a turn so soon without any order; whoever has given one does.
        _game.Host.Step(200);
        // Press waits another 30 frames after the release, so a turn that ended by this press
        // would show here.
        Press(end, end, 1);
        Assert.Equal((MatchState.TurnStaging, false), (DoZiriVadeded.State, DoZiriVadeded.SubmittedThisTurn));
        Order(Own(1), static () => Offered(TileIcon.Move));
        Press(end, end, 1);
        // With both sides done the playback may have begun already, so either sign counts.
        Assert.True(DoZiriVadeded.SubmittedThisTurn || DoZiriVadeded.State == MatchState.TurnPlayback);
    }

    [Fact]
    public void Arming_a_power_up_takes_back_the_run_and_whoever_relied_on_it()
    {
        var (leaver, follower) = (Own(3), Own(1));
        Place(follower, new FPoint(leaver.PosX, leaver.PosY + 1));
        MatchPosition.Arrange(static match => match.AwardPowerupPts(0, 70));
        Order(leaver, static () => Offered(TileIcon.Move));
        // This run is possible only while the leaver has his. Arming the power-up cancels the
        // leaver's order to have a new tile chosen, and the follower's has to go too.
        Order(follower, () => leaver.Position);
        Scene.SelectPlayer(leaver);
        Panel.OnActivatePowerup();
        Assert.True(GroundTileData.rainbow && leaver.IsIdle && follower.IsIdle);
        // The power-up is armed, but without a tile it is no order, so the match gets nothing of
        // it.
        Assert.All(Played(), static order => Assert.True(order.IsIdle));
    }

    [Fact]
    public void Arming_a_planned_power_up_again_takes_it_back_until_a_tile_is_chosen()
    {
        var runner = Own(3);
        MatchPosition.Arrange(static match => match.AwardPowerupPts(0, 70));
        Scene.SelectPlayer(runner);
        Panel.OnActivatePowerup();
        _game.Host.Step(30);
        var target = Offered(TileIcon.Move);
        Scene.SelectGroundTile(target.X, target.Y);
        // Choosing a tile turns the armed power-up into an order, and from then on it costs
        // points.
        Assert.True(runner.IsMoving && Match.TotalPowerupCost(0) > 0);
        Scene.SelectPlayer(runner);
        // Arming again drops the planned order with its cost. As no tile is chosen this time, the
        // turn must go without the power-up.
        Panel.OnActivatePowerup();
        Assert.Equal(0, Match.TotalPowerupCost(0));
        Assert.Equal(-1, Played()[3].PowerupID);
    }

    [Fact]
    public void The_panel_tells_what_the_power_up_costs_and_whether_it_can_be_used()
    {
        // The panel shows a tenth of the cost, rounded down: 50 becomes "5" and 25 becomes "2".
        // The points at hand suffice for 25 but not for 50.
        var (runner, passer) = (Own(1), Own(0));
        (runner.BasePlayer.Type.Powerup.Cost, passer.BasePlayer.Type.Powerup.Cost) = (50, 25);
        // The costs are set on the player types and not on the players, so they are put back even
        // if a check fails.
        try
        {
            Scene.SelectPlayer(runner);
            Assert.Equal(("5", false), (Panel.puCostText.Text, Panel.btnActivatePowerup.Interactable));
            // He has the ball, but his power-up is for those who haven't.
            Scene.SelectPlayer(passer);
            Assert.Equal(("2", LocMan.Get("PLIMIT_PLAYER_MUST_NOT_HAVE_BALL"), true), (Panel.puCostText.Text, Panel.puInfo.Text, Panel.btnActivatePowerup.Interactable));
            // The button can be pressed although the power-up doesn't suit him. It then explains
            // itself in a dialog and arms nothing.
            Panel.OnActivatePowerup();
            _game.Host.Step();
            Assert.Equal((-1, true), (Panel.powerupPrimed, UIManager.DialogMgr.DialogActive));
        }
        finally
        {
            (runner.BasePlayer.Type.Powerup.Cost, passer.BasePlayer.Type.Powerup.Cost) = (30, 40);
        }
    }

    [Theory]
    [InlineData("en")]
    [InlineData("pl")]
    public void Whatever_the_panel_says_about_a_power_up_has_room_in_it(string language)
    {
        LocMan.Instance!.SetLanguage(language);
        // The key is what stands before the first comma of a line. This takes the limits and the
        // short descriptions, the texts that can appear in this label.
        var says = TextAssets.Source.Find(Languages.All.First(shipped => shipped.Tag == language).DataFile)!.Text.Split('\n')
            .Select(static line => line.Split(',')[0]).Where(static key => key.StartsWith("PLIMIT_") || key.StartsWith("POWERUP_") && key.EndsWith("_SHORT"));
        Scene.SelectPlayer(Own(1));
        Assert.All(says, key =>
        {
            Panel.puInfo.Text = LocMan.Get(key);
            // The text as it would be laid out must not be higher than its label. The lower limit
            // catches one that comes out empty.
            Assert.InRange(Panel.puInfo.PreferredHeight, 1, Panel.puInfo.Object.Rect.Rect.Height);
        });
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_longer_kick_is_paid_only_where_he_could_not_kick_without_it(bool isNew)
    {
        var passer = Own(0);
        passer.BasePlayer.Type = Match.Rules.GetPlayerType("atk0-0-0");
        MatchPosition.Arrange(static match => match.AwardPowerupPts(0, 70));
        Scene.SelectPlayer(passer);
        Panel.OnActivatePowerup();
        _game.Host.Step(30);
        KickTo(isNew);
        // The power-up is armed in both cases, but points are taken only if the chosen tile is
        // beyond his ordinary reach.
        Assert.Equal((true, isNew), (passer.IsKicking, Match.TotalPowerupCost(0) > 0));
        // He changes his mind.
        Scene.SelectPlayer(passer);
        Panel.kickSwitch.Choose(true);
        _game.Host.Step(30);
        // The new target is one that he reaches anyway, so points bound by the first choice have
        // to be set free.
        KickTo(false);
        Assert.Equal((true, 0), (passer.IsKicking, Match.TotalPowerupCost(0)));

        void KickTo(bool isFar)
        {
            // A kick value of 0 means that he can't reach the tile without the power-up. The
            // search wants such a tile if isFar is true, and one he reaches if it is false.
            var target = Scene.tiles.SelectMany(static column => column).First(tile => Scene.tileManager.IsOffered(tile.Cell) && isFar == (passer.GetKickValueForField(tile.posX, tile.posY, 0) == 0)).Cell;
            Scene.SelectGroundTile(target.X, target.Y);
        }
    }

    [Theory]
    [InlineData(8, false)]
    [InlineData(1, true)]
    public void The_panel_warns_of_a_longer_kick_that_reaches_nothing_new(int row, bool warns)
    {
        var passer = Own(0);
        passer.BasePlayer.Type = Match.Rules.GetPlayerType("atk0-0-0");
        Place(passer, new FPoint(6, row));
        Scene.SelectPlayer(passer);
        // From row 8 the longer kick opens new tiles. From row 1, close to the end of the pitch,
        // it opens none, and the panel says so before any points are spent.
        Assert.Equal(warns, Panel.puInfo.Text == LocMan.Get("POWERUP_NO_GAIN"));
    }

    [Fact]
    public void A_team_mate_on_an_offered_tile_gets_the_ball_and_otherwise_the_selection()
    {
        var (passer, receiver) = (Own(0), Own(1));
        Place(receiver, new FPoint(passer.PosX - 1, passer.PosY));
        // Until he is seen there.
        _game.Host.Step(20);
        // Nobody is selected yet, so this tap selects him. The same tap further down, with the
        // passer selected and his kicks shown, passes him the ball.
        Tap(receiver.Position);
        Assert.Same(receiver, Selected);
        Scene.SelectPlayer(passer);
        // A side that is chosen stays so.
        EventSystem.Click(Panel.kickSwitch.leftText!.Object);
        Assert.False(Panel.kickSwitch.rightSelected);
        EventSystem.Click(Panel.kickSwitch.rightText!.Object);
        // The second click on the same side must not switch back, or the tap below would mean a
        // run.
        EventSystem.Click(Panel.kickSwitch.rightText.Object);
        _game.Host.Step(30);
        Tap(receiver.Position);
        Assert.Equal((true, receiver.Position), (passer.IsLowKicking, passer.KickTarget));
    }

    /// <summary>He covers the tiles behind him, and those are offered as well.</summary>
    [Theory]
    [InlineData(0.2f)]
    [InlineData(0.7f)]
    [InlineData(1.1f)]
    public void A_press_anywhere_on_a_player_means_the_offered_tile_under_him(float height)
    {
        var (passer, receiver) = (Own(0), Own(1));
        // The figure stands in front of other offered tiles, so a press at its chest or head lands
        // on one of those if just the ground is considered.
        Place(receiver, new FPoint(passer.PosX, passer.PosY + 1));
        Scene.SelectPlayer(passer);
        Panel.kickSwitch.Choose(true);
        Press(receiver);
        Assert.Equal((true, receiver.Position), (passer.IsLowKicking, passer.KickTarget));

        var (runner, opponent) = (Own(2), Match.GetPlayer(1, 2)!);
        Place(opponent, new FPoint(runner.PosX, runner.PosY + 1));
        Scene.SelectPlayer(runner);
        Press(opponent);
        // An opponent may be run at, so his tile is offered and the press means it, wherever on
        // his body it lands.
        Assert.Equal((true, opponent.Position), (runner.IsMoving, runner.MoveTarget));

        // He has nothing to do yet, so nobody can run to where he stands.
        var idle = Own(3);
        Place(idle, new FPoint(runner.PosX - 1, runner.PosY));
        Scene.SelectPlayer(runner);
        // The tile of an idle team mate isn't offered, so the press falls back to selecting him.
        Press(idle);
        Assert.Same(idle, Selected);

        void Press(PlayerInstance player)
        {
            _game.Host.Step(30);
            // Measured from the figure as it is shown, after 30 frames in which it can reach its
            // new place. The local function hides the method of the same name, hence the "this".
            var place = MatchPosition.PixelOf(Scene.playerWrangler.Get(player)!.shown!.Transform.Position + height * Vector3.UnitY);
            this.Press(place, place, 1);
        }
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(0.36f, true)]
    public void A_press_beside_a_team_mates_head_means_the_tile_that_is_seen_there(float aside, bool runs)
    {
        var (runner, idle) = (Own(2), Own(3));
        Place(idle, new FPoint(runner.PosX - 1, runner.PosY));
        Scene.SelectPlayer(runner);
        _game.Host.Step(30);
        // The tile one row ahead, which the team mate partly covers. A press right on his head
        // selects him, while 0.36 beside it the tile is in sight and gets the run.
        var hidden = new FPoint(idle.PosX, idle.PosY - 1);
        var place = MatchPosition.PixelOf(Scene.playerWrangler.Get(idle)!.shown!.Transform.Position + new Vector3(aside, 0.9f, 0));
        Press(place, place, 1);
        Assert.Equal((runs, runs ? null : idle), (runner.IsMoving, Selected));
        if (runs) Assert.Equal(hidden, runner.MoveTarget);
    }

    /// <summary>In a wide window the goal's tiles lie behind each other, and are seen through team mates.</summary>
    [Fact]
    public void A_shot_goes_to_the_tile_that_is_seen_through_a_team_mate()
    {
        _game.Host.Resize(1280, 800);
        var (shooter, mate) = (Own(1), Own(2));
        Place(shooter, new FPoint(3, 1));
        Place(mate, new FPoint(4, 0));
        MatchPosition.Arrange(match => (match.PlayerWithBall, match.BallPosition) = (match.GetPlayer(shooter.MatchCode), shooter.Position));
        Scene.MoveCameraToBall();
        _game.Host.Step(120);
        Scene.SelectPlayer(shooter);
        Panel.kickSwitch.Choose(true);
        _game.Host.Step(30);
        var behind = Scene.tiles[3][0];
        // Both the mate's own tile and the one seen through him are offered, so the press has a
        // real choice. It has to take the one that is seen at that pixel, not the one under his
        // feet.
        Assert.Equal((TileIcon.LowKick, TileIcon.LowKick), (behind.GetMainIcon(), Scene.tiles[4][0].GetMainIcon()));
        var head = MatchPosition.PixelOf(Scene.playerWrangler.Get(mate)!.shown!.Transform.Position + Vector3.UnitY);
        Press(head, head, 1);
        Assert.Equal((true, behind.Cell), (shooter.IsLowKicking, shooter.KickTarget));
    }

    [Fact]
    public void A_short_press_is_a_tap_however_far_it_slips_and_a_long_one_moves_the_camera()
    {
        var (from, slip) = (MatchPosition.PixelOf(Own(1).Position), new Vector2(0, 12));
        // The same slip of 12 pixels is ignored after 3 frames and drags the camera after 20, so
        // the time decides here and not the distance.
        Press(from, from + slip, frames: 3);
        Assert.Same(Own(1), Selected);
        Scene.SelectPlayer(null);
        Press(from, from + slip, frames: 20);
        Assert.Null(Selected);
        Assert.NotEqual(from, MatchPosition.PixelOf(Own(1).Position));
    }

    [Fact]
    public void A_tap_on_an_opponent_shows_his_reach()
    {
        var opponent = Match.GetPlayer(1, 1)!;
        Scene.SelectPlayer(Own(1));
        Tap(opponent.Position);
        // One's own selection ends, and the opponent's reach is shown as if the mouse were over
        // him.
        Assert.Null(Selected);
        Assert.Same(opponent, Scene.tileManager.HoveredPlayer);
    }

    [Fact]
    public void The_countdown_turns_yellow_and_red_until_the_turn_is_sent()
    {
        var colors = new List<Color>();
        // One colour above 10 seconds, another from 10 down to 6, a third from 5 on; each pair of
        // values lies at the ends of its range.
        foreach (var seconds in (int[])[11, 10, 6, 5, 1])
        {
            DoZiriVadeded.netClient?.SetStateTime(seconds);
            _game.Host.Step();
            colors.Add(Scene.turnPanel.lblTurnTime.Color);
        }
        Assert.Equal(Color.White, colors[0]);
        Assert.Equal((colors[1], colors[3]), (colors[2], colors[4]));
        Assert.Equal(3, colors.Distinct().Count());
        Assert.True(Scene.turnPanel.turnTimeGlow.Animating);
        // The time runs out, and the turn goes as it is.
        _game.Host.StepUntil(static () => DoZiriVadeded.SubmittedThisTurn, 90);
        DoZiriVadeded.netClient?.SetStateTime(3);
        _game.Host.Step();
        Assert.Equal((Color.White, false), (Scene.turnPanel.lblTurnTime.Color, Scene.turnPanel.turnTimeGlow.Animating));
    }

    [Fact]
    public void A_lob_warns_of_opponents_on_its_first_cell()
    {
        var passer = Own(0);
        Scene.SelectPlayer(passer);
        Panel.kickSwitch.OnSwitch();
        _game.Host.Step(30);
        var target = Offered(TileIcon.Lob);
        Scene.SelectGroundTile(target.X, target.Y);
        var warning = Marker("LobWarning_1_1");
        var free = ColorOf(warning);
        // The opponent is put on the lob's first cell directly in the match, so the path has to be
        // drawn again before the warning can change its colour.
        Match.GetPlayer(1, 3)!.Position = passer.GetKickQueueStep(0);
        Scene.actionPaths.UpdateActionFor(passer);
        Assert.True(warning.ActiveSelf && ColorOf(warning) != free);
        Scene.SelectPlayer(passer);
        Panel.OnCancelAction();
        Assert.False(warning.ActiveSelf || Marker("HighKick_1_1").ActiveSelf);
    }

    [Fact]
    public void The_highlight_starts_again_when_orders_become_shorter()
    {
        var (walker, runner) = (Own(0), Own(1));
        // The long run comes first, so the highlight still has a good way to go after it has
        // passed the short one.
        Order(runner, static () => Furthest());
        Order(walker, static () => Offered(TileIcon.Move));
        var firstDot = Marker("PathLine_1_1").Children.First(static dot => dot.Name == "Dot 1");
        // The highlight is on the last steps of the long run when that is taken back.
        _game.Host.StepUntil(() => ColorOf(firstDot).A > 0.5f);
        _game.Host.Step(100);
        Scene.SelectPlayer(runner);
        Panel.OnCancelAction();
        // Were the highlight to go on along steps that no longer exist, the first dot would not
        // light up again within these 120 frames.
        _game.Host.StepUntil(() => ColorOf(firstDot).A > 0.5f, 120);
    }

    [Fact]
    public void One_tap_takes_a_penalty()
    {
        MatchPosition.Arrange(static match =>
        {
            match.HomePenalty = true;
            match.PrepareForPenalty(1);
        });
        Scene.SelectPlayer(Own(0));
        _game.Host.Step(30);
        Assert.True(Scene.tileManager.PlayerKickShown);
        // Nobody else can take it, and he can do nothing else.
        Scene.OnNextPlayer();
        Panel.OnCancelAction();
        Assert.Equal((Own(0), false, false), (Selected, Scene.turnPanel.btnNextPlayer.IsOpen, Panel.powerupShutter.IsOpen));
        var target = Scene.tiles.SelectMany(static column => column).First(static tile => tile.GetMainIcon() >= 0).Cell;
        // Choosing the tile submits the turn at once, without the button.
        Scene.ProcessSelection(null, true, target.X, target.Y);
        Assert.True(DoZiriVadeded.SubmittedThisTurn);
        Assert.Equal(target, Own(0).KickTarget);
    }

    /// <summary>Its camera looks along the pitch, also in a wide window.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_takes_or_awaits_a_penalty_sees_the_tiles_pictures_upright(bool isOwn)
    {
        // In a wide window the pitch lies across, and its tiles' pictures are turned to suit that.
        // For the penalty camera they have to be turned back.
        _game.Host.Resize(1600, 900);
        _game.Host.Step(90);
        MatchPosition.Arrange(match =>
        {
            (match.HomePenalty, match.AwayPenalty) = (isOwn, !isOwn);
            match.PrepareForPenalty(1);
        });
        Scene.SwitchToCamera(Scene.penaltyCamera);
        _game.Host.Step(2);
        // Leaves out the camera's tilt, so just its direction over the ground counts. A product of
        // at least 0.9 allows about 25 degrees between the two; the upper limit leaves room for
        // rounding.
        var ahead = Scene.penaltyCamera.Transform.Forward with { Y = 0 };
        Assert.InRange(Vector3.Dot(Scene.tiles[4][0].tilePlane!.Transform.Forward, Vector3.Normalize(ahead)), 0.9f, 1.01f);
    }

    [Fact]
    public void The_goalkeeper_may_stay_at_a_penalty()
    {
        MatchPosition.Arrange(static match =>
        {
            match.AwayPenalty = true;
            match.PrepareForPenalty(0);
        });
        var goalkeeper = Enumerable.Range(0, Match.Rules.PlayerCount).Select(Own).Single(static player => player.IsGoalkeeper);
        Scene.SwitchToCamera(Scene.penaltyCamera);
        Scene.SelectPlayer(goalkeeper);
        _game.Host.Step(30);
        // His own cell is offered as a move, which gives him something to tap if he wants to stay.
        // The tap then submits a turn in which he is idle.
        Assert.Equal((TileIcon.Move, false), (Scene.tiles[goalkeeper.PosX][goalkeeper.PosY].GetMainIcon(), Scene.tileManager.PlayerKickShown));
        Tap(goalkeeper.Position);
        Assert.Equal((MatchState.TurnPlayback, true), (DoZiriVadeded.State, goalkeeper.IsIdle));
    }

    /// <summary>
    /// Gives one's own player by his index from 0, and fails with a clear message instead of
    /// passing on a null.
    /// </summary>
    private static PlayerInstance Own(int player) => Match.GetPlayer(0, player) ?? throw new ArgumentException($"There is no player {player}.");

    /// <summary>The nearest cell where the selected player is offered this.</summary>
    private static FPoint Offered(int icon) => Scene.tiles.SelectMany(static column => column)
        .Where(tile => tile.GetMainIcon() == icon)
        .MinBy(static tile => Vector3.Distance(tile.position, Scene.playerSelection.SelectedPlayer!.Transform.Position))!.Cell;

    /// <summary>
    /// Row 0 is at the goal to attack, so the lowest row is the furthest run forward.
    /// </summary>
    private static FPoint Furthest() => Scene.tiles.SelectMany(static column => column)
        .Where(static tile => tile.GetMainIcon() >= 0)
        .MinBy(static tile => tile.posY)!.Cell;

    /// <summary>
    /// Marker names count sides and players from 1, so "PathLine_1_2" belongs to Own(1). Single
    /// fails if a name is missing or occurs twice.
    /// </summary>
    private static SceneObject Marker(string name) =>
        Scene.actionPaths.objPathMarkersContainer!.Children.Single(marker => marker.Name == name);

    private static Color ColorOf(SceneObject marker) => marker.GetComponent<MeshRenderer>()!.Material.Color;

    private static void Place(PlayerInstance player, FPoint cell) => MatchPosition.Arrange(match => match.GetPlayer(player.MatchCode)?.Position = cell);

    /// <summary>
    /// Gives an order without aiming at pixels. The target is a function because the offered tiles
    /// are known only after the player is selected and some frames have passed.
    /// </summary>
    private void Order(PlayerInstance player, Func<FPoint> target)
    {
        Scene.SelectPlayer(player);
        _game.Host.Step(30);
        var cell = target();
        Scene.SelectGroundTile(cell.X, cell.Y);
    }

    /// <summary>Ends the planning and returns what the match has made of it.</summary>
    private PlayerAction[] Played()
    {
        // The result is there once the playback has begun. Its first row holds the actions of side
        // 0, indexed like Own.
        Scene.turnPanel.OnSubmit();
        _game.Until(MatchState.TurnPlayback);
        return DoZiriVadeded.netClient?.LatestTurnResult?.Actions[0] ?? [];
    }

    private void Tap(FPoint cell) => Press(MatchPosition.PixelOf(cell), MatchPosition.PixelOf(cell), 1);

    /// <summary>
    /// Holds the button at the first place for the given number of frames and moves to the second
    /// just before releasing it. A slip is therefore seen at the very end, and the hold alone tells
    /// a tap from a drag. The 30 frames afterwards let the scene react.
    /// </summary>
    private void Press(Vector2 from, Vector2 to, int frames)
    {
        var input = _game.Host.App.Input;
        input.Move(from);
        _game.Host.Step();
        input.Press(MouseButton.Left);
        _game.Host.Step(frames);
        input.Move(to);
        input.Release(MouseButton.Left);
        _game.Host.Step(30);
    }
}
