/*
 * Checks the panel with which a turn is ended: its hint, its countdown and its button.
 * PlanningFixture brings the match to the planning and supplies Scene, Game and helpers such as
 * Own, Order and Tap. Tests change the match by MatchPosition.Arrange or set the client's
 * remaining time, then step the host, because the panel takes over a change in the next frame.
 * Those about pressing too soon count frames from the start of a turn.
 */
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Client.Services.Localisation;
using Zendria.Engine.Input;
using Zendria.Gallery.Match.Planning;
using Zendria.Gallery.Shell;

namespace Zendria.Client.Tests.MatchScene.Planning;

/// <summary>The hint, the countdown and the button that ends the turn.</summary>
public sealed class TurnPanelTests : PlanningFixture
{
    [Fact]
    public void The_hint_goes_when_somebody_is_selected_and_the_button_counts_the_orders()
    {
        var panel = Scene.turnPanel;
        Assert.True(panel.pnlHint.IsOpen);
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
        // Has to come before HaveBall, since swapping the sides changes MyTeamID, and the hint
        // looks at whether one's own team has the ball.
        if (isAway) Scene.SwapSides();
        if (isWide) Game.Host.Resize(1600, 900);
        HaveBall(MatchDirector.MyTeamID);
        Assert.Equal(LocMan.Get(hint), Scene.turnPanel.lblHint.Text);
    }

    [Fact]
    public void Without_the_ball_the_hint_tells_how_to_get_it()
    {
        HaveBall(1);
        Assert.Equal(LocMan.Get("GAME_PLAN_HINT_DEFEND"), Scene.turnPanel.lblHint.Text);
        // With null nobody has the ball, which calls for a different hint than when the opponents
        // have it.
        HaveBall(null);
        Assert.Equal(LocMan.Get("GAME_PLAN_HINT_LOOSE"), Scene.turnPanel.lblHint.Text);
    }

    /// <summary>
    /// Side -1 gives the ball to one's own team and 1 to the opponents. Turn 5 shows that the hint
    /// belongs to any kick-off of one's own, not just to the first turn.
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
        // The values lie at the borders: 11 is still white, 10 and 6 share one colour, 5 and 1
        // another.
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
        // Three seconds would be red during planning. Once the turn is sent the number stays white
        // and the glow is off.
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
        // A spectator has taken hold of the camera. The end of the time to plan must not take it
        // from him, while the submit below does move it.
        Assert.Equal((true, false), (Scene.cameraController.animInterrupted, Scene.cameraController.IsMovingToTarget));
        Scene.turnPanel.OnSubmit();
        Assert.True(Scene.cameraController.IsMovingToTarget);
    }

    /// <summary>
    /// With goesOn the turn is expected to last. A press 50 frames into it takes effect with a
    /// delay, unless somebody is selected meanwhile; one after 5 frames is taken for a late press
    /// of the turn before and does nothing. Key and button must behave alike.
    /// </summary>
    [Theory]
    [InlineData(50, true, false)]
    [InlineData(50, false, false)]
    [InlineData(50, false, true)]
    [InlineData(5, true, true)]
    [InlineData(5, false, true)]
    public void A_press_that_comes_too_soon_ends_the_turn_a_little_later_unless_it_was_meant_for_the_last_one_or_somebody_is_chosen(int frames, bool isKey, bool goesOn)
    {
        Scene.turnPanel.OnSubmit();
        Game.Until(MatchState.TurnPlayback);
        Game.Until(MatchState.TurnStaging);
        var turn = MatchDirector.netClient!.TurnID;
        Game.Host.Step(frames);
        if (isKey) Game.Host.Press(Key.Space);
        else Tap(GalleryScript.MiddleOf(Scene.turnPanel.submitButton.Object));
        Game.Host.Step(30);
        // The delay is longer than these 30 frames, which leaves time to select somebody, and is
        // over within the next 90.
        Assert.False(HasEnded());
        // After 5 frames the press is ignored anyway, so selecting somebody would prove nothing
        // there.
        if (goesOn && frames > 5) Scene.SelectPlayer(Own(1));
        Game.Host.Step(90);
        Assert.Equal(!goesOn, HasEnded());

        // Where nobody has moved, the next turn begins at once.
        bool HasEnded() => MatchDirector.SubmittedThisTurn || MatchDirector.State != MatchState.TurnStaging || MatchDirector.netClient!.TurnID > turn;
    }

    [Fact]
    public void Whoever_presses_three_times_to_skip_something_ends_no_turn_with_that()
    {
        Scene.turnPanel.OnSubmit();
        Game.Until(MatchState.TurnPlayback);
        Game.Until(MatchState.TurnStaging);
        // One press 50 frames into a turn would end it after a while. Three of them, 30 frames
        // apart, are taken as impatience with something else and must cancel that.
        for (var i = 0; i < 3; i++)
        {
            Game.Host.Step(30);
            Game.Host.Press(Key.Space);
        }
        Game.Host.Step(60);
        Assert.Equal((false, MatchState.TurnStaging), (MatchDirector.SubmittedThisTurn, MatchDirector.State));
    }

    [Fact]
    public void A_wide_window_has_all_controls_in_the_middle_and_a_tall_one_where_they_were()
    {
        var tall = Places();
        Game.Host.Resize(1600, 900);
        Game.Host.Step(2);
        // The middle of a window 1600 wide is at 800, so the controls may lie up to 300 pixels to
        // either side.
        Assert.All(Places(), static place => Assert.InRange(place.X, 500, 1100));
        Game.Host.Resize(540, 960);
        Game.Host.Step(2);
        // Back at 540 by 960 the places must be exactly the old ones, so nothing of the wide
        // layout may remain.
        Assert.Equal(tall, Places());

        static Vector2[] Places() =>
            [.. new[] { Scene.turnPanel.btnNextPlayer.Object, Scene.turnPanel.pnlTurnTime.Object, Scene.turnPanel.submitButton.Object }.Select(GalleryScript.MiddleOf)];
    }

    // In the middle of a match.
    private void HaveBall(int? side)
    {
        // Turn 1 and a player away from his place keep this from passing for a kick-off, which has
        // a hint of its own.
        MatchPosition.Arrange(match =>
        {
            (match.TurnID, match.GetPlayer(0, 1)!.Position) = (1, new FPoint(0, 9));
            match.PlayerWithBall = side is { } team ? match.GetPlayer(team, 1) : null;
        });
        Game.Host.Step();
    }
}
