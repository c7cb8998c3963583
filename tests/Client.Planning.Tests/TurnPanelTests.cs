/*
 * Drives the turn panel of a running match scene with key presses, clicks and clock steps, then
 * reads its labels, its question and the state of MatchDirector. A test first arranges the match,
 * with MatchPosition.Arrange or HaveBall, and steps the host before it looks, because the panel
 * follows the match only as frames pass. The tests about ending a turn share three helpers:
 * BeginNextTurn plays one turn through, Press asks by key or by button, and HasEnded tells whether
 * the turn was given away.
 */
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Client.Services.Localisation;
using Zendria.Engine.Input;
using Zendria.Gallery.Match.Planning;
using Zendria.Gallery.Shell;

namespace Zendria.Client.Planning.Tests;

/// <summary>The hint, the countdown and the button that ends the turn.</summary>
public sealed class TurnPanelTests : PlanningFixture
{
    [Fact]
    public void The_hint_goes_when_somebody_is_selected_and_the_button_counts_the_orders()
    {
        var panel = Scene.turnPanel;
        Assert.True(panel.pnlHint.IsOpen);
        // Only a difference from this text is asked for below, so the wording of the label may
        // change freely.
        var nothing = panel.lblPlanned.Text;
        Order(Own(1), static () => Offered(TileIcon.Move));
        Game.Host.Step();
        Assert.False(panel.pnlHint.IsOpen);
        Assert.NotEqual(nothing, panel.lblPlanned.Text);
    }

    /// <summary>Whoever plays away can choose to see the pitch as the home side does.</summary>
    [Theory]
    [InlineData(false, false, "GAME_PLAN_HINT")]
    [InlineData(false, true, "GAME_PLAN_HINT_WIDE")]
    [InlineData(true, false, "GAME_PLAN_HINT_BACK")]
    [InlineData(true, true, "GAME_PLAN_HINT_WIDE_BACK")]
    public void The_hint_leads_to_the_goal_to_attack(bool isAway, bool isWide, string hint)
    {
        if (isAway) Scene.SwapSides();
        if (isWide) Game.Host.Resize(1600, 900);
        // Side and window size are set before this, and HaveBall ends with a step, so the hint
        // read next comes from a frame that knows all three.
        HaveBall(MatchDirector.MyTeamID);
        Assert.Equal(LocMan.Get(hint), Scene.turnPanel.lblHint.Text);
    }

    [Fact]
    public void Without_the_ball_the_hint_tells_how_to_get_it()
    {
        HaveBall(1);
        Assert.Equal(LocMan.Get("GAME_PLAN_HINT_DEFEND"), Scene.turnPanel.lblHint.Text);
        // With null nobody holds the ball, which has to give another hint than a ball held by team
        // 1.
        HaveBall(null);
        Assert.Equal(LocMan.Get("GAME_PLAN_HINT_LOOSE"), Scene.turnPanel.lblHint.Text);
    }

    /// <summary>
    /// The side the ball is reset for decides, not the number of the turn: side -1 gets the hint at
    /// turn 0 and at turn 5, side 1 doesn't get it even at turn 0.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, true)]
    [InlineData(-1, 5, true)]
    [InlineData(1, 0, false)]
    public void The_hint_at_ones_own_kick_off_tells_how_to_keep_the_ball(int side, int turn, bool isTold)
    {
        MatchPosition.Arrange(match =>
        {
            match.TurnID = turn;
            match.ResetBall(side);
        });
        Game.Host.Step();
        Assert.Equal(isTold, Scene.turnPanel.lblHint.Text == LocMan.Get("GAME_PLAN_HINT_KICKOFF"));
    }

    [Fact]
    public void The_countdown_turns_yellow_and_red_until_the_turn_is_sent()
    {
        var colors = new List<Color>();
        // The values lie on both sides of each change of colour: 11 is still white, 10 and 6 share
        // the second colour, 5 and 1 share the third.
        foreach (var seconds in (int[])[11, 10, 6, 5, 1])
        {
            MatchDirector.netClient?.SetStateTime(seconds);
            Game.Host.Step();
            colors.Add(Scene.turnPanel.lblTurnTime.Color);
        }
        Assert.Equal(Color.White, colors[0]);
        Assert.Equal((colors[1], colors[3]), (colors[2], colors[4]));
        Assert.Equal(3, colors.Distinct().Count());
        Assert.True(Scene.turnPanel.turnTimeGlow.Animating);
        // The time runs out, and the turn goes as it is.
        Game.Host.StepUntil(static () => MatchDirector.SubmittedThisTurn, 90);
        // Three seconds would be in the last colour if the turn were still open. As it is sent,
        // the label has to be white and the glow at rest.
        MatchDirector.netClient?.SetStateTime(3);
        Game.Host.Step();
        Assert.Equal((Color.White, false), (Scene.turnPanel.lblTurnTime.Color, Scene.turnPanel.turnTimeGlow.Animating));
    }

    [Fact]
    public void Whoever_watches_goes_on_looking_where_he_likes_when_the_time_to_plan_is_up()
    {
        MatchDirector.MySide = UserSide.Spectator;
        Scene.cameraController.interruptAnim();
        Scene.handleNetClientEvent(new(GenericNetworkClient.ClientEventType.StateTimeExpired));
        Assert.Equal((true, false), (Scene.cameraController.animInterrupted, Scene.cameraController.IsMovingToTarget));
        // Submitting does move the camera, so the check above didn't pass merely because nothing
        // can move it here.
        Scene.turnPanel.OnSubmit();
        Assert.True(Scene.cameraController.IsMovingToTarget);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_drums_to_skip_something_gives_no_turn_away(bool isKey)
    {
        BeginNextTurn();
        // Presses 15 steps apart only keep the question open, however many there are.
        for (var i = 0; i < 8; i++)
        {
            Press(isKey);
            Game.Host.Step(15);
            Assert.Equal((false, MatchState.TurnStaging, true), (MatchDirector.SubmittedThisTurn, MatchDirector.State, Scene.turnPanel.pnlQuestion.IsOpen));
        }
        // With the 15 steps that end the loop, 60 have passed since the last press. That is pause
        // enough for the next one to count as an answer.
        Game.Host.Step(45);
        Press(isKey);
        Assert.True(HasEnded());
    }

    [Fact]
    public void Whoever_drums_slowly_through_a_replay_gives_no_turn_away_either()
    {
        // This is longer than the 60 steps that suffice in the test above, so a pause of that
        // length alone must not end the turn for somebody who has been pressing since the replay.
        const int slowly = 66;
        Scene.turnPanel.OnSubmit();
        Game.Until(MatchState.TurnPlayback);
        while (MatchDirector.State != MatchState.TurnStaging) Drum();
        for (var i = 0; i < 4; i++)
        {
            Drum();
            Assert.False(HasEnded());
        }
        // Drum has already waited 66 steps after its press, so the next press comes after 132
        // steps of quiet, twice the rhythm so far.
        Game.Host.Step(slowly);
        Press(isKey: true);
        Assert.True(HasEnded());

        void Drum()
        {
            Press(isKey: true);
            Game.Host.Step(slowly);
        }
    }

    /// <summary>A power-up that needs no tile is one, too.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void With_an_order_the_first_press_ends_the_turn_however_young_it_is(bool isKey, bool isPowerup)
    {
        var player = Own(1);
        MatchPosition.Arrange(match =>
        {
            if (isPowerup) match.GetPlayer(player.MatchCode)!.BasePlayer.Type = match.Rules.GetPlayerType("atk1-0-0");
            match.AwardPowerupPts(0, 70);
        });
        // The type and the points are set before this, so that the new turn starts with them.
        BeginNextTurn();
        Game.Host.Step();
        Scene.SelectPlayer(player);
        Game.Host.Step(2);
        if (isPowerup) Panel.OnActivatePowerup();
        else GiveOrder();
        // The order alone must not end the turn, or the press below would prove nothing.
        Assert.False(HasEnded());
        Press(isKey);
        Assert.True(HasEnded());
    }

    [Fact]
    public void Whoever_goes_on_planning_is_asked_anew()
    {
        Game.Host.Press(Key.Space);
        // Ninety steps are more than the pause that makes a second press count in the drumming
        // test. It is going on to the next player that makes the press below ask again.
        Game.Host.Step(90);
        Scene.OnNextPlayer();
        Game.Host.Press(Key.Space);
        Assert.False(MatchDirector.SubmittedThisTurn);
        Game.Host.Step(2);
        Assert.True(Scene.turnPanel.pnlQuestion.IsOpen);
        // An order answers the question: it closes by itself, and a single press is then enough.
        GiveOrder();
        Game.Host.Step();
        Assert.False(Scene.turnPanel.pnlQuestion.IsOpen);
        Game.Host.Press(Key.Space);
        Assert.True(HasEnded());
    }

    [Fact]
    public void A_wide_window_has_all_controls_in_the_middle_and_a_tall_one_where_they_were()
    {
        var tall = Places();
        Game.Host.Resize(1600, 900);
        Game.Host.Step(2);
        // The middle of a window 1600 wide is 800, and each control may lie up to 300 to either
        // side of it.
        Assert.All(Places(), static place => Assert.InRange(place.X, 500, 1100));
        Game.Host.Resize(540, 960);
        Game.Host.Step(2);
        Assert.Equal(tall, Places());

        static Vector2[] Places() =>
            [.. new[] { Scene.turnPanel.btnNextPlayer.Object, Scene.turnPanel.pnlTurnTime.Object, Scene.turnPanel.submitButton.Object }.Select(GalleryScript.MiddleOf)];
    }

    /// <summary>
    /// Waits for the playback first, because the state may still be TurnStaging just after the
    /// submit, and waiting for that alone could end in the old turn.
    /// </summary>
    private void BeginNextTurn()
    {
        Scene.turnPanel.OnSubmit();
        Game.Until(MatchState.TurnPlayback);
        Game.Until(MatchState.TurnStaging);
    }

    /// <summary>
    /// Needs a selected player who is offered a tile to move to, so select one before the call.
    /// </summary>
    private static void GiveOrder()
    {
        var target = Offered(TileIcon.Move);
        Scene.SelectGroundTile(target.X, target.Y);
    }

    /// <summary>
    /// The place of the button is looked up at each press, so a click follows the layout of the
    /// moment.
    /// </summary>
    private void Press(bool isKey)
    {
        if (isKey) Game.Host.Press(Key.Space);
        else Game.Host.ClickAt(GalleryScript.MiddleOf(Scene.turnPanel.submitButton.Object));
    }

    // Where the opponent is ready, it is played at once.
    private static bool HasEnded() => MatchDirector.SubmittedThisTurn || MatchDirector.State != MatchState.TurnStaging;

    // In the middle of a match.
    private void HaveBall(int? side)
    {
        MatchPosition.Arrange(match =>
        {
            (match.TurnID, match.GetPlayer(0, 1)!.Position) = (1, new FPoint(0, 9));
            // Without a side the ball is left to nobody. Otherwise player 1 of that team gets it.
            match.PlayerWithBall = side is { } team ? match.GetPlayer(team, 1) : null;
        });
        Game.Host.Step();
    }
}
