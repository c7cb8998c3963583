/*
 * Checks the planning of a penalty, where the user's taker or goalkeeper gives the only order and
 * a single tap on a tile ends the turn. Each test uses MatchPosition.Arrange to mark which side
 * has the penalty and calls PrepareForPenalty with the number of the other side. It then selects
 * the player or repeats the change into TurnStaging, lets frames pass until the tiles are shown,
 * and sends taps, presses or keys. Most results are read from MatchDirector, the selection and the
 * player's order.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Client.Services.Localisation;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Input;
using Zendria.Gallery.Match.Planning;
using Zendria.Gallery.Shell;

namespace Zendria.Client.Planning.Tests;

/// <summary>Whoever takes or awaits a penalty has a single order to give.</summary>
public sealed class PenaltyPlanningTests : PlanningFixture
{
    [Fact]
    public void One_tap_takes_a_penalty()
    {
        MatchPosition.Arrange(static match =>
        {
            match.HomePenalty = true;
            // The number passed is that of the side without the penalty: 1 when home shoots, 0
            // when away does.
            match.PrepareForPenalty(match.HomePenalty ? 1 : 0);
        });
        Scene.SelectPlayer(Own(0));
        Game.Host.Step(30);
        Assert.True(Scene.tileManager.PlayerKickShown);
        // Nobody else can take it, and he can do nothing else.
        Scene.OnNextPlayer();
        Panel.OnCancelAction();
        // Neither call may have changed anything: the taker stays selected, and the ways to
        // another player or to a power-up stay closed.
        Assert.Equal((Own(0), false, false), (Selected, Scene.turnPanel.btnNextPlayer.IsOpen, Panel.powerupShutter.IsOpen));
        var target = Scene.tiles.SelectMany(static column => column).First(static tile => tile.GetMainIcon() >= 0).Cell;
        Scene.ProcessSelection(null, true, target.X, target.Y);
        // The selection alone submits the turn, with no confirmation after it.
        Assert.True(MatchDirector.SubmittedThisTurn);
        Assert.Equal(target, Own(0).KickTarget);
    }

    /// <summary>Whoever presses while the last one is shown, or is surprised by the next, would shoot without having looked.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_press_that_was_meant_for_the_last_turn_takes_no_penalty(bool hasBegun)
    {
        MatchPosition.Arrange(static match =>
        {
            match.HomePenalty = true;
            match.PrepareForPenalty(1);
        });
        // The change of state is announced by hand, so the planning begins as it does after a turn
        // that was played.
        Scene.handleStateChange(MatchState.TurnPlayback, MatchState.TurnStaging);
        Game.Host.Step(60);
        var target = Scene.tiles.SelectMany(static column => column).First(static tile => tile.GetMainIcon() >= 0).Cell;
        var input = Game.Host.App.Input;
        input.Move(MatchPosition.PixelOf(target));
        Game.Host.Step();
        // The button goes down either before the new turn begins or one frame after it, and in
        // both cases it is released during the new turn. Such a press must neither shoot nor lose
        // the selection.
        if (hasBegun) Press();
        Scene.handleStateChange(MatchState.TurnPlayback, MatchState.TurnStaging);
        Game.Host.Step();
        if (!hasBegun) Press();
        input.Release(MouseButton.Left);
        Game.Host.Step(30);
        Assert.Equal((MatchState.TurnStaging, Own(0)), (MatchDirector.State, Selected));
        // The same spot works after the 30 steps above, so only the early press is ignored and not
        // the tile itself.
        Tap(target);
        Assert.Equal((MatchState.TurnPlayback, target), (MatchDirector.State, Own(0).KickTarget));

        void Press()
        {
            input.Press(MouseButton.Left);
            Game.Host.Step();
        }
    }

    [Fact]
    public void Without_a_spot_to_shoot_at_only_the_time_ends_the_turn()
    {
        MatchPosition.Arrange(static match =>
        {
            match.HomePenalty = true;
            match.PrepareForPenalty(1);
        });
        Scene.SelectPlayer(Own(0));
        // Even after a long wait neither the submit button nor the space bar may end the turn,
        // since no target has been chosen.
        Game.Host.Step(360);
        Tap(GalleryScript.MiddleOf(Scene.turnPanel.submitButton.Object));
        Game.Host.Press(Key.Space);
        Assert.Equal((Own(0), false), (Selected, MatchDirector.SubmittedThisTurn));
        // With the state's time set to 1, the turn has to be submitted without any input within 90
        // steps.
        MatchDirector.netClient?.SetStateTime(1);
        Game.Host.StepUntil(static () => MatchDirector.SubmittedThisTurn, 90);
    }

    /// <summary>Its camera looks along the pitch, also in a wide window.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    [InlineData(false, true)]
    public void Whoever_takes_or_awaits_a_penalty_looks_where_his_side_attacks_and_sees_the_tiles_upright(bool isOwn, bool isAway)
    {
        if (isAway) MatchPosition.PlayAway();
        Game.Host.Resize(1600, 900);
        Game.Host.Step(90);
        // The user's side and the shooting side are combined into the two flags. A user who plays
        // away and has the penalty gives true and true, so HomePenalty is false and AwayPenalty
        // true.
        MatchPosition.Arrange(match =>
        {
            (match.HomePenalty, match.AwayPenalty) = (isOwn != isAway, isOwn == isAway);
            match.PrepareForPenalty(match.HomePenalty ? 1 : 0);
        });
        Scene.SwitchToCamera(Scene.penaltyCamera);
        Game.Host.Step(2);
        // The camera also looks down, so the height is dropped to keep only its direction along
        // the ground. What remains is shorter than 1 and is normalised before the comparison
        // below.
        var ahead = Scene.penaltyCamera.Transform.Forward with { Y = 0 };
        Assert.Equal(isAway, ahead.Z < 0);
        // A product of at least 0.9 allows the tile to be turned about 26 degrees from the view,
        // and the upper limit leaves room for rounding.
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
        var goalkeeper = OwnGoalkeeper;
        Scene.SwitchToCamera(Scene.penaltyCamera);
        Scene.SelectPlayer(goalkeeper);
        Game.Host.Step(30);
        var own = Scene.tiles[goalkeeper.PosX][goalkeeper.PosY];
        // He covers it himself.
        Assert.Equal((TileIcon.Move, true, false), (own.GetMainIcon(), own.Badge!.Object.ActiveInHierarchy, Scene.tileManager.PlayerKickShown));
        // Whoever still presses for the last shot hasn't chosen the middle.
        for (var press = 0; press < 3; press++) Game.Host.Press(Key.Space);
        // Three presses of the space bar only lead to the question whether he should stay, and
        // nothing is submitted.
        Assert.Equal((false, LocMan.Get("GAME_ASK_STAY")), (MatchDirector.SubmittedThisTurn, Scene.turnPanel.lblQuestion.Text));
        Tap(goalkeeper.Position);
        // Tapping his own tile answers the question. The turn is played although he remains idle,
        // so staying counts as a decision and not as a missing order.
        Assert.Equal((MatchState.TurnPlayback, true), (MatchDirector.State, goalkeeper.IsIdle));
    }
}
