/*
 * Checks what a tap, press or hover on the pitch means: selecting a player, ordering a run or
 * pass, moving the camera, or nothing. Tests place players, select one and wait some frames,
 * because the tiles on offer and the drawn bodies follow with a delay. World positions are then
 * turned into pixels and sent through the real input, so the camera's view decides what lies under
 * the pointer. Results are read from the selection, the players' orders, the tile highlights and
 * the messages collected by Told.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Client.Services.Localisation;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Input;
using Zendria.Gallery.Match.Planning;
using Zendria.Gallery.Shell;

namespace Zendria.Client.Planning.Tests;

/// <summary>Who and what a tap on the pitch means.</summary>
public sealed class PitchTapTests : PlanningFixture
{
    [Fact]
    public void A_tap_selects_and_a_second_one_orders_a_run_that_the_match_carries_out()
    {
        var runner = Own(1);
        Tap(runner.Position);
        Assert.Same(runner, Selected);
        var target = Offered(TileIcon.Move);
        Tap(target);
        // Giving the order ends the selection, so the next tap starts afresh.
        Assert.Null(Selected);
        Assert.Equal((true, target), (runner.IsMoving, runner.MoveTarget));
        Assert.True(Marker("PathLine_1_2").ActiveSelf);
        // The order must also be in what the match carries out, where the second entry belongs to
        // Own(1).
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
        Game.Host.Step(30);
        // The offered tile in the lowest column is used, so no other offered tile lies on the side
        // to which the press strays. Its edge is 0.5 from its middle: a press at 0.65 misses it by
        // 0.15 and still counts, while one at 0.9 misses by 0.4 and doesn't.
        var outermost = Scene.tiles.SelectMany(static column => column).Where(static tile => tile.GetMainIcon() >= 0).MinBy(static tile => tile.posX)!;
        var place = MatchPosition.PixelOf(outermost.position - distance * Vector3.UnitX);
        Tap(place);
        // The selection ends in both cases, even when the press was too far away to give an order.
        Assert.Equal((false, counts), (Scene.playerSelection.HasSelection, runner.IsMoving));
        if (counts) Assert.Equal(outermost.Cell, runner.MoveTarget);
    }

    [Fact]
    public void A_mouse_over_an_offered_tile_shows_the_way_without_ordering_it()
    {
        var (runner, ribbon) = (Own(1), Marker("PathLine_1_2"));
        Scene.SelectPlayer(runner);
        Game.Host.Step(30);
        Game.Host.App.Input.Move(MatchPosition.PixelOf(Offered(TileIcon.Move)));
        Game.Host.Step(2);
        Assert.True(ribbon.ActiveSelf && runner.IsIdle);
        // The corner isn't on offer, so moving there has to remove the path that was only
        // previewed.
        Game.Host.App.Input.Move(MatchPosition.PixelOf(new FPoint(0, 0)));
        Game.Host.Step(2);
        Assert.False(ribbon.ActiveSelf);
        Assert.All(Played(), static order => Assert.True(order.IsIdle));
    }

    [Fact]
    public void Who_rests_after_moving_the_view_gives_no_order_when_he_lets_go()
    {
        var (runner, input) = (Own(1), Game.Host.App.Input);
        Scene.SelectPlayer(runner);
        Game.Host.Step(30);
        var target = MatchPosition.PixelOf(Offered(TileIcon.Move));
        input.Move(target);
        input.Press(MouseButton.Left);
        Game.Host.Step(5);
        // The button stays down while the pointer moves 80 pixels and then rests for 40 steps.
        // Resting mustn't turn the drag back into a tap, so the release gives no order and keeps
        // the selection.
        input.Move(target + new Vector2(0, 80));
        Game.Host.Step(40);
        input.Release(MouseButton.Left);
        Game.Host.Step(5);
        Assert.Equal((runner, true), (Selected, runner.IsIdle));
    }

    /// <summary>Others stand all around whoever has the ball.</summary>
    [Theory]
    [InlineData("5,8 2,9 4,8 4,11 4,15 3,7 3,6 6,8 6,4 3,0")]
    [InlineData("4,6 5,6 6,5 3,10 4,15 5,4 3,6 1,8 3,5 4,0")]
    [InlineData("4,8 4,7 6,6 3,8 4,14 3,8 4,9 5,8 2,4 4,1")]
    public void In_a_crowd_no_name_lies_on_a_face_and_a_tap_on_it_means_its_player(string cells)
    {
        Game.Host.Resize(1408, 792);
        MatchPosition.Arrange(match =>
        {
            // The first five cells belong to team 0 and the rest to team 1, so entry 7 is player 2
            // of team 1. The column is a single digit and the row is everything after the comma:
            // "4,11" is column 4, row 11.
            foreach (var (i, cell) in cells.Split(' ').Index()) match.GetPlayer(i / 5, i % 5)!.Position = new FPoint(cell[0] - '0', int.Parse(cell[2..]));
            match.PlayerWithBall = match.GetPlayer(0, 0);
        });
        Game.Host.Step(150);
        // A face is taken to be 1.2 above the ground, for the players of both teams.
        var faces = Scene.playerWrangler.allMgrs.Select(static view => MatchPosition.PixelOf(view!.Transform.Position + 1.2f * Vector3.UnitY)).ToList();
        // Only the names of team 0 are tested, and only those that are nearly opaque, since a name
        // may be faded out in a crowd.
        var names = Scene.playerWrangler.teamMgrs[0].Select(static view => view.nameController!)
            .Where(static label => label.backgroundPanel.Object.GetComponent<CanvasGroup>()!.Alpha > 0.9f)
            .Select(static label => (label.Player!.PlayerInstance, Area: label.backgroundPanel.Object.Rect.WorldArea)).ToList();
        // The ball carrier's name has to be among them. Without this check the loop below could
        // run over an empty list and prove nothing.
        Assert.Contains(names, static name => name.PlayerInstance == Own(0));
        foreach (var (player, area) in names)
        {
            Assert.DoesNotContain(faces, area.Contains);
            // Each name is tapped near its left end, in its middle and near its right end, because
            // a neighbour may be close to just one of them.
            foreach (var part in (float[])[0.1f, 0.5f, 0.9f])
            {
                // The selection is cleared and given time before every tap, so that the names are
                // back at the places measured above.
                Scene.SelectPlayer(null);
                Game.Host.Step(30);
                Tap(area.Min + area.Size * new Vector2(part, 0.5f));
                Assert.Same(player, Selected);
            }
        }
    }

    [Fact]
    public void A_tap_on_a_name_means_its_player_and_so_does_a_double_click_though_the_name_moves_away()
    {
        Game.Host.Step(30);
        var name = Scene.playerWrangler.Get(Own(1))!.nameController!;
        // The place is worked out once, before the first tap. The second tap hits the same pixel
        // although the name has moved on, and must neither choose somebody else nor give an order.
        var place = GalleryScript.MiddleOf(name.backgroundPanel.Object);
        Tap(place);
        Assert.Same(Own(1), Selected);
        Tap(place);
        Assert.Equal((Own(1), true), (Selected, Own(1).IsIdle));
    }

    [Fact]
    public void A_team_mate_on_an_offered_tile_gets_the_ball_and_otherwise_the_selection()
    {
        var (passer, receiver) = (Own(0), Own(1));
        Place(receiver, new FPoint(passer.PosX - 1, passer.PosY));
        // Until he is seen there.
        Game.Host.Step(20);
        Tap(receiver.Position);
        Assert.Same(receiver, Selected);
        Scene.SelectPlayer(passer);
        // A side that is chosen stays so.
        EventSystem.Click(Panel.kickSwitch.leftText!.Object);
        Assert.False(Panel.kickSwitch.rightSelected);
        EventSystem.Click(Panel.kickSwitch.rightText!.Object);
        // A second click on the side that is already chosen mustn't switch back, or the tap below
        // would no longer give a low kick.
        EventSystem.Click(Panel.kickSwitch.rightText.Object);
        Game.Host.Step(30);
        Tap(receiver.Position);
        Assert.Equal((true, receiver.Position), (passer.IsLowKicking, passer.KickTarget));
    }

    /// <summary>He covers the tiles behind him, and those are offered as well.</summary>
    [Theory]
    [InlineData(0.2f, false)]
    [InlineData(0.7f, false)]
    [InlineData(1.1f, false)]
    [InlineData(1.1f, true)]
    public void A_press_anywhere_on_a_player_means_the_offered_tile_under_him(float height, bool isAway)
    {
        if (isAway) MatchPosition.PlayAway();
        // Away from the user's own goal.
        var ahead = isAway ? 1 : -1;
        var (passer, receiver) = (Own(0), Own(1));
        // Subtracting puts him one row nearer to the user's own goal. For home, where ahead is -1,
        // a passer in row 10 gets him in row 11; for away, one in row 5 gets him in row 4.
        Place(receiver, new FPoint(passer.PosX, passer.PosY - ahead));
        MatchPosition.Arrange(match => match.PlayerWithBall = match.GetPlayer(passer.MatchCode));
        Scene.SelectPlayer(passer);
        Panel.kickSwitch.Choose(true);
        TapBody(receiver, height);
        Assert.Equal((true, receiver.Position), (passer.IsLowKicking, passer.KickTarget));

        // The same is checked for a run onto an opponent's tile, with the opponent on the same
        // side of the runner.
        var (runner, opponent) = (Own(2), Match.GetPlayer(1 - MatchDirector.MyTeamID, 2)!);
        Place(opponent, new FPoint(runner.PosX, runner.PosY - ahead));
        Scene.SelectPlayer(runner);
        TapBody(opponent, height);
        Assert.Equal((true, opponent.Position), (runner.IsMoving, runner.MoveTarget));
    }

    /// <summary>It shows through his head, and his own tile is offered as well.</summary>
    [Fact]
    public void A_press_on_the_ball_behind_an_opponent_means_its_tile()
    {
        var (runner, opponent) = (Own(2), Match.GetPlayer(1, 2)!);
        // The ball lies diagonally ahead of the runner, and the opponent stands in its column but
        // in the runner's row. He is thus directly in front of it, and both tiles are within one
        // step.
        var ball = new FPoint(runner.PosX - 1, runner.PosY - 1);
        MatchPosition.Arrange(match => (match.PlayerWithBall, match.BallPosition) = (null, ball));
        Place(opponent, new FPoint(ball.X, runner.PosY));
        Scene.SelectPlayer(runner);
        Game.Host.Step(30);
        // The pixel comes from the drawn ball and not from its tile, as the ball is what the user
        // aims at.
        Tap(MatchPosition.PixelOf(Scene.ball.ballObject!.Transform.Position));
        Assert.Equal((true, ball), (runner.IsMoving, runner.MoveTarget));
    }

    [Fact]
    public void A_loose_ball_shows_through_the_hair_of_whoever_hides_it()
    {
        var (player, ball) = (Own(2), new FPoint(2, 8));
        Game.Host.Resize(1600, 900);
        MatchPosition.Arrange(match => (match.PlayerWithBall, match.BallPosition) = (null, ball));
        Place(player, new FPoint(3, 8));
        Scene.MoveCameraToBall();
        Game.Host.Step(120);
        // The ball has one child named "Hidden", whose opacity tells whether the ball shows
        // through what covers it.
        var shown = Scene.ball.ballObject!.Children.Single(static child => child.Name == "Hidden").GetComponent<MeshRenderer>()!;
        Assert.True(shown.Material.Color.A > 0.5f);
    }

    /// <summary>It lies at that tile's edge.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(0.4f, false)]
    [InlineData(1, true)]
    public void A_press_between_an_opponents_ball_and_the_middle_of_the_next_tile_means_what_is_nearer(float way, bool isBall)
    {
        var (runner, opponent) = (Own(2), Match.GetPlayer(1, 2)!);
        Place(opponent, new FPoint(runner.PosX, runner.PosY - 1));
        MatchPosition.Arrange(match => match.PlayerWithBall = match.GetPlayer(opponent.MatchCode));
        Scene.SelectPlayer(runner);
        Game.Host.Step(30);
        var ball = Scene.ball.ballObject!.Transform;
        var tile = Scene.tiles[opponent.PosX - 1][opponent.PosY];
        // The ball is put 0.2 to the right of the neighbouring tile's middle, while the opponent's
        // own tile starts only at 0.5. Judged by the ground alone, a press on the ball would
        // therefore mean the wrong tile.
        ball.Position = tile.position + new Vector3(0.2f, ball.Position.Y, 0);
        // The press moves from the tile's middle at 0 to the ball at 1. At 0.4 it is still nearer
        // to the middle, so the tile wins.
        Tap(Vector2.Lerp(MatchPosition.PixelOf(tile.position), MatchPosition.PixelOf(ball.Position), way));
        Assert.Equal((true, isBall ? opponent.Position : tile.Cell), (runner.IsMoving, runner.MoveTarget));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void A_carried_ball_doesnt_lie_at_the_feet_of_whoever_stands_beside_its_carrier(int side)
    {
        var (carrier, other) = (Match.GetPlayer(1, 2)!, Match.GetPlayer(1, 3)!);
        Place(carrier, new FPoint(4, 9));
        Place(other, new FPoint(4 + side, 9));
        MatchPosition.Arrange(match => match.PlayerWithBall = match.GetPlayer(carrier.MatchCode));
        Game.Host.Step(60);
        var ball = Scene.ball.ballObject!.Transform.Position;
        float DistanceTo(PlayerInstance player) => Vector3.Distance(ball, Scene.tiles[player.PosX][player.PosY].position);
        // The middles of the two tiles are 1 apart. A ball that lay 0.2 towards the neighbour
        // would be only about 0.8 from him and fail, so it has to keep to the front or to the far
        // side.
        Assert.True(DistanceTo(carrier) < 0.7f && DistanceTo(other) > 1.2f);
    }

    [Fact]
    public void A_ball_that_the_goalkeeper_has_doesnt_lie_in_his_goal()
    {
        Game.Host.Resize(1600, 900);
        var place = OwnGoalkeeper.Position;
        // An opponent is placed directly in front of the goalkeeper, which is one row up from row
        // 0 and one row down from the last row. That leaves no free tile straight ahead for the
        // ball.
        Place(Match.GetPlayer(1 - MatchDirector.MyTeamID, 3)!, new FPoint(place.X, place.Y + (place.Y == 0 ? 1 : -1)));
        MatchPosition.Arrange(match => match.PlayerWithBall = match.GetPlayer(OwnGoalkeeper.MatchCode));
        Game.Host.Step(60);
        // Half the length of the field is the goal line at either end, so the absolute value
        // serves both sides.
        Assert.True(MathF.Abs(Scene.ball.ballObject!.Transform.Position.Z) < MatchDirector.rules.FieldLength / 2f);
    }

    /// <summary>He has nothing to do yet, so nobody can run to where he stands. The tile that he hides has a badge over his head.</summary>
    [Theory]
    [InlineData(0.1f, false)]
    [InlineData(0.6f, false)]
    [InlineData(1.07f, true)]
    [InlineData(null, true)]
    public void A_press_on_somebody_chooses_him_and_one_on_his_head_means_the_tile_behind_it(float? height, bool runs)
    {
        var (runner, idle) = (Own(2), Own(3));
        // He stands in the column beside the runner, and the tile one row beyond him is the one
        // that his body hides.
        Place(idle, new FPoint(runner.PosX - 1, runner.PosY));
        Scene.SelectPlayer(runner);
        Game.Host.Step(30);
        var hidden = Scene.tiles[idle.PosX][idle.PosY - 1];
        // Without a height, the press goes to the badge of the hidden tile instead of to a part of
        // his body.
        var place = height is { } body ? PixelOf(idle, body) : MatchPosition.PixelOf(hidden.Badge!.Transform.Position);
        // What a press will take is told before.
        Game.Host.App.Input.Move(place);
        Game.Host.Step(2);
        // Either the player is hovered or the tile is framed, never both, and the tap that follows
        // must do what was shown.
        Assert.Equal((runs ? null : idle, runs), (Scene.playerSelection.HoveredPlayerInstance, Scene.tileManager.AimFrame!.ActiveSelf));
        Tap(place);
        Assert.Equal((runs, runs ? null : idle), (runner.IsMoving, Selected));
        if (runs) Assert.Equal(hidden.Cell, runner.MoveTarget);
    }

    /// <summary>A lesson speaks of it.</summary>
    [Fact]
    public void A_tile_that_is_only_shown_needs_no_badge_though_somebody_hides_it()
    {
        var idle = Own(3);
        Place(idle, new FPoint(Own(2).PosX - 1, Own(2).PosY));
        var hidden = Scene.tiles[idle.PosX][idle.PosY - 1];
        // ShowTile only displays the tile and doesn't offer it, so it gets its icon but no badge
        // to press.
        Scene.tileManager.ShowTile(hidden.posX, hidden.posY, TileIcon.Move, Color.White);
        Game.Host.Step(30);
        Assert.Equal((TileIcon.Move, false, false), (hidden.GetMainIcon(), Scene.tileManager.IsOffered(hidden.Cell), hidden.Badge!.Object.ActiveInHierarchy));
    }

    [Fact]
    public void A_press_takes_what_was_highlighted_though_the_pointer_slips_over_the_border()
    {
        var (runner, idle) = (Own(2), Own(3));
        Place(idle, new FPoint(runner.PosX - 1, runner.PosY));
        Scene.SelectPlayer(runner);
        Game.Host.Step(30);
        var hidden = new FPoint(idle.PosX, idle.PosY - 1);
        // The search starts in the middle of the tile and moves one pixel at a time until the next
        // one no longer aims at it. This finds the last pixel that counts whatever the camera's
        // angle.
        var last = MatchPosition.PixelOf(hidden);
        while (Aims(last - Vector2.UnitY)) last.Y--;
        Assert.True(Aims(last));
        // The press begins on that last pixel and slips one further before it ends. The run must
        // still go to the tile that was highlighted when it began.
        Press(last, last - Vector2.UnitY, 1);
        Assert.Equal((true, hidden), (runner.IsMoving, runner.MoveTarget));

        // Tells whether a pointer at this pixel aims at the hidden tile. It first moves the
        // pointer off the pitch, so that a target held from the previous try can't affect the
        // answer.
        bool Aims(Vector2 pixel)
        {
            foreach (var place in new[] { Vector2.Zero, pixel })
            {
                Game.Host.App.Input.Move(place);
                Game.Host.Step();
            }
            return Scene.viewScroller.Target == hidden;
        }
    }

    /// <summary>He can't be told anything.</summary>
    [Theory]
    [InlineData(0.1f, false)]
    [InlineData(0.75f, true)]
    [InlineData(1.07f, true)]
    public void All_of_an_opponent_that_hides_an_offered_tile_means_it(float height, bool runs)
    {
        var (runner, opponent) = (Own(2), Match.GetPlayer(1 - MatchDirector.MyTeamID, 2)!);
        Scene.SelectPlayer(runner);
        Game.Host.Step(30);
        // The opponent's own tile isn't on offer but the one beyond him is, so an order can only
        // mean the latter.
        var place = FindPlaceBeforeOffered();
        Place(opponent, place);
        Scene.SelectPlayer(runner);
        TapBody(opponent, height);
        // A press at his feet gives no run and one higher up does. The selection is empty
        // afterwards either way, since an opponent can't be selected.
        Assert.Equal((runs, false), (runner.IsMoving, Selected != null));
        if (runs) Assert.Equal(new FPoint(place.X, place.Y - 1), runner.MoveTarget);
    }

    /// <summary>The ball would be lost behind him.</summary>
    [Fact]
    public void A_kick_never_goes_past_a_team_mate_who_is_pressed()
    {
        var (passer, mate) = (Own(0), Own(1));
        Scene.SelectPlayer(passer);
        Panel.kickSwitch.Choose(true);
        Game.Host.Step(30);
        // He stands where the ball can't be passed, in front of a tile where it can. Pressing an
        // opponent at about this height would mean the tile beyond, but for a team mate this must
        // not happen.
        Place(mate, FindPlaceBeforeOffered());
        TapBody(mate, 0.7f);
        Assert.Equal((true, mate), (passer.IsIdle, Selected));
        // Or he would believe that the pass is planned.
        Assert.Equal([LocMan.Get("GAME_PLAN_TOO_FAR")], Told);
    }

    [Fact]
    public void A_press_out_of_reach_says_so_unless_it_asks_for_nothing()
    {
        var (runner, corner) = (Own(1), new FPoint(0, 0));
        // Own(2) gets his order in advance, because the third case below needs somebody who
        // already has one.
        Order(Own(2), static () => Offered(TileIcon.Move));
        // Beside the pitch, on a team mate, and for somebody who has his order.
        foreach (var (player, place) in new[] { (runner, Vector2.Zero), (runner, MatchPosition.PixelOf(Own(3).Position)), (Own(2), MatchPosition.PixelOf(corner)) })
        {
            Scene.SelectPlayer(player);
            Game.Host.Step(30);
            Tap(place);
            // The tap is accepted each time and ends the selection, but without any message.
            Assert.NotSame(player, Selected);
            Assert.Empty(Told);
        }
        Scene.SelectPlayer(runner);
        Game.Host.Step(30);
        Tap(corner);
        Assert.Null(Selected);
        // Only here has somebody without an order been sent to a place on the pitch that he can't
        // reach, so exactly one message appears.
        Assert.Equal([LocMan.Get("GAME_PLAN_TOO_FAR")], Told);
    }

    [Fact]
    public void An_order_that_needs_no_armed_power_up_says_that_it_is_kept()
    {
        var passer = ArmLongPass();
        Game.Host.Step(30);
        Tap(Offered(TileIcon.LowKick));
        // The low kick goes ahead while the cost stays 0, so the armed power-up isn't spent on an
        // order that works without it.
        Assert.Equal((true, 0), (passer.IsKicking, Match.TotalPowerupCost(0)));
        Assert.Equal([LocMan.Format("GAME_PLAN_POWERUP_KEPT", LocMan.Get("POWERUP_LONG_PASS"))], Told);
    }

    /// <summary>It is seen beside a team mate who could get a pass.</summary>
    [Theory]
    [InlineData(0.45f, -0.4f)]
    [InlineData(0.3f, 0.2f)]
    public void A_press_on_the_goal_out_of_reach_means_nobody_before_it(float aside, float ahead)
    {
        var (passer, mate) = (Own(0), Own(1));
        // The mate stands one row in front of the goal and the passer three rows further back in
        // the same column, so mate and goal nearly overlap on the screen.
        Place(mate, new FPoint(3, 1));
        Place(passer, new FPoint(3, 4));
        Scene.SelectPlayer(passer);
        Panel.kickSwitch.Choose(true);
        Game.Host.Step(30);
        // The mate has to be within reach of a pass. Otherwise nothing could go to him by mistake
        // and the test would prove nothing.
        Assert.True(Scene.tileManager.IsOffered(mate.Position));
        Tap(MatchPosition.PixelOf(Scene.tiles[3][0].position + new Vector3(aside, 0, ahead)));
        Assert.Equal((true, null), (passer.IsIdle, Selected));
        Assert.Equal([LocMan.Get("GAME_PLAN_TOO_FAR")], Told);
    }

    /// <summary>His tiles would cover the plan, and nobody has asked for them.</summary>
    [Fact]
    public void Whoever_is_under_the_mouse_when_an_order_is_given_shows_his_reach_only_once_it_comes_back()
    {
        var (runner, opponent) = (Own(2), Match.GetPlayer(1, 2)!);
        Place(opponent, new FPoint(runner.PosX, runner.PosY - 1));
        Scene.SelectPlayer(runner);
        // The tap leaves the pointer on the opponent, which is the situation to be tested: he is
        // under the mouse although nobody moved it there to look at him.
        TapBody(opponent, 0.2f);
        Assert.Equal((true, null), (runner.IsMoving, Scene.tileManager.HoveredPlayer));
        // Moving about on him still shows nothing, leaving him clears this, and only coming back
        // shows his reach.
        foreach (var (place, hovered) in new[] { (PixelOf(opponent, 0.3f), null), (Vector2.Zero, null), (PixelOf(opponent, 0.3f), opponent) })
        {
            Game.Host.App.Input.Move(place);
            Game.Host.Step(2);
            Assert.Same(hovered, Scene.tileManager.HoveredPlayer);
        }
    }

    [Fact]
    public void A_press_on_the_ring_round_somebodys_feet_means_him()
    {
        Scene.SelectPlayer(Own(1));
        Game.Host.Step(30);
        // The offsets put the press about 0.52 from the middle of his feet. Each of them is below
        // 0.5, so it is still on his tile.
        Tap(MatchPosition.PixelOf(Scene.playerWrangler.Get(Own(3))!.Transform.Position + new Vector3(0.42f, 0, 0.3f)));
        Assert.Same(Own(3), Selected);
    }

    [Fact]
    public void A_short_press_is_a_tap_however_far_it_slips_and_a_long_one_moves_the_camera()
    {
        var (from, slip) = (MatchPosition.PixelOf(Own(1).Position), new Vector2(0, 12));
        // Both presses slip by the same 12 pixels, so only their length of 3 or 20 frames decides
        // between a tap and a drag.
        Press(from, from + slip, frames: 3);
        Assert.Same(Own(1), Selected);
        Scene.SelectPlayer(null);
        Press(from, from + slip, frames: 20);
        Assert.Null(Selected);
        // The player hasn't moved, so a different pixel for his tile means that the camera has.
        Assert.NotEqual(from, MatchPosition.PixelOf(Own(1).Position));
    }

    [Fact]
    public void A_tap_on_an_opponent_shows_his_reach()
    {
        var opponent = Match.GetPlayer(1, 1)!;
        Scene.SelectPlayer(Own(1));
        Tap(opponent.Position);
        // An opponent takes the place of the selected player only as the hovered one; he is never
        // selected himself.
        Assert.Null(Selected);
        Assert.Same(opponent, Scene.tileManager.HoveredPlayer);
    }

    /// <summary>
    /// Collects the texts of the popups that are in the container at the moment of the call. Tests
    /// compare it with a complete list, so an unexpected extra message fails them too.
    /// </summary>
    private static IEnumerable<string?> Told =>
        Scene.popupContainer.GetComponentsInChildren<PopupController>().Select(static popup => popup.myText?.Text);

    /// <summary>
    /// Measures from the model that is drawn, not from the cell in the match, so the player needs a
    /// view whose model is already shown. The height is in world units above its origin.
    /// </summary>
    private static Vector2 PixelOf(PlayerInstance player, float height) =>
        MatchPosition.PixelOf(Scene.playerWrangler.Get(player)!.shown!.Transform.Position + height * Vector3.UnitY);

    /// <summary>Free, not offered, and before a tile that is.</summary>
    private static FPoint FindPlaceBeforeOffered() => Scene.tiles.SelectMany(static column => column).Select(static tile => tile.Cell).First(static cell =>
        !Scene.tileManager.IsOffered(cell) && Scene.tileManager.IsOffered(new FPoint(cell.X, cell.Y - 1)) && Scene.playerWrangler.allMgrs.All(view => view?.PlayerInstance?.Position != cell));

    /// <summary>
    /// Waits before it works out the pixel, because a player who has just been placed is drawn on
    /// his new tile only some frames later. An earlier pixel could miss him.
    /// </summary>
    private void TapBody(PlayerInstance player, float height)
    {
        Game.Host.Step(30);
        Tap(PixelOf(player, height));
    }
}
