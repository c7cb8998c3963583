/*
 * Plays the guided first match in a headless scene and checks that it can be followed, stopped and
 * not upset by impatient input. Begin starts a local practice match with the tutorial active, and
 * AwaitFirstOrder moves on to the first message that asks for an action. From there a test either
 * clicks the targets that a Pupil finds, or lets Learn follow the whole tutorial while a callback
 * adds input or takes measurements in each frame. Runner, MatchDirector and SceneFixture are
 * reached through static members, so a game must have begun before they are read.
 */
using System.Numerics;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Tutorial;
using Zendria.Engine.Input;
using Zendria.Gallery.Shell;
using Zendria.Gallery.Tutorial;

namespace Zendria.Client.Tutorial.Tests;

/// <summary>The guided match on the shipped rules, played with the mouse.</summary>
public sealed class FirstMatchTests
{
    private static TutorialRunner Runner => SceneFixture.Scene.tutRunner!;

    [Fact]
    public void Whoever_has_learned_enough_may_stop_and_play_on_alone()
    {
        using var game = Begin();
        AwaitFirstOrder(game);
        // Following the order selects a player, which gives the test a selection that stopping has
        // to clear.
        game.Host.ClickAt(new Pupil(static () => Runner).FindTarget());
        Assert.True(MatchDirector.Current.playerSelection.HasSelection);
        game.Host.Click(MatchDirector.Current.turnPanel.btnMenu.Object);
        game.Host.StepUntil(static () => UIManager.DialogMgr.DialogActive);
        game.Host.Step(60);
        UIManager.DialogMgr.OnQuestionBoxYes();
        game.Host.StepUntil(static () => !Runner.Running);
        // Stopping counts as having finished the tutorial, and the opponent is handed to the AI so
        // that the match can go on.
        Assert.True(SettingsManager.Instance["tutorial.main-gameplay"].AsBool && GameBootstrapper.otherClient!.AIEnabled);
        // He would be asked where to run, and see no tile.
        Assert.False(MatchDirector.Current.playerSelection.HasSelection);
        // Nobody has to change his shirt, not even the goalkeepers.
        var players = MatchDirector.Current.playerWrangler;
        Assert.All(players.jerseyOverrides.Concat(players.keeperOverrides), static wears => Assert.Equal(default, wears));
        // A turn must still be playable without the guide.
        MatchDirector.Current.turnPanel.OnSubmit();
        game.Host.StepUntil(static () => MatchDirector.State == MatchState.TurnPlayback);
    }

    [Fact]
    public void The_lessons_follow_the_window_and_space_ends_a_turn_where_they_ask_for_that()
    {
        using var game = Begin();
        AwaitFirstOrder(game);
        var says = Runner.MessagePanel.txtMessage;
        // Resized in the middle of a lesson, so the targets clicked below are those of the new
        // window.
        game.Host.Resize(1600, 900);
        game.Host.Step(20);
        for (var pupil = new Pupil(static () => Runner); says.Text != LocMan.Get("TUT_MAIN_08"); game.Host.StepUntil(static () => Runner.MessagePanel.IsFullyShown))
        {
            // Until the eighth message asks for it, Space must not submit the turn.
            game.Host.Press(Key.Space);
            Assert.False(MatchDirector.SubmittedThisTurn);
            game.Host.ClickAt(pupil.FindTarget());
            // The old message has to go first; otherwise the wait in the loop's header would be
            // met at once by the message just answered.
            game.Host.StepUntil(static () => !Runner.MessagePanel.IsFullyShown);
        }
        // It belongs to whoever writes.
        MatchDirector.Current.OnChatShow();
        game.Host.Press(Key.Space);
        Assert.False(MatchDirector.SubmittedThisTurn);
        MatchDirector.Current.OnChatHide();
        game.Host.Step(60);
        game.Host.Press(Key.Space);
        Assert.True(MatchDirector.SubmittedThisTurn);
        game.Host.StepUntil(() => Runner.MessagePanel.IsFullyShown && says.Text == LocMan.Get("TUT_MAIN_09"));

        // While the turn plays, too, the gear only asks whether to stop: the next lesson would begin behind the menu.
        game.Until(MatchState.TurnPlayback);
        // The click must open the question and leave the menu's shutter closed.
        game.Host.Click(MatchDirector.Current.turnPanel.btnMenu.Object);
        Assert.Equal((true, false), (UIManager.DialogMgr.DialogActive, MatchDirector.Current.menuShutter.IsOpen));
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1600, 900)]
    public void The_picture_rests_while_a_turn_is_planned(int width, int height)
    {
        using var game = Begin();
        game.Host.Resize(width, height);
        // No turn has the number -1, so the first one seen sets its own reference point.
        var (turn, planned) = (-1, Vector2.Zero);
        var moved = new List<string>();
        game.Host.Learn(static () => Runner, _ =>
        {
            if (MatchDirector.State != MatchState.TurnStaging || !Runner.MessagePanel.IsFullyShown) return;
            var (scene, now) = (SceneFixture.Scene, SceneFixture.Match.TurnID);
            // One fixed spot of the field serves as the measure: if the camera moves, its place on
            // the screen does too.
            var seen = scene.mainCamera.WorldToScreen(scene.FieldToWorldCoords(4, 5));
            // The reference stays as it was while the shift is at most 3, so a slow drift adds up
            // and is noticed as well.
            if (now == turn && Vector2.Distance(seen, planned) <= 3) return;
            if (now == turn) moved.Add($"{Runner.StepID}: {planned} {seen}");
            (turn, planned) = (now, seen);
        });
        // Without this, a run in which nothing was measured would pass with an empty list.
        Assert.True(turn > 0);
        Assert.Empty(moved);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void Whoever_cannot_wait_for_the_next_turn_does_not_end_it_before_its_lesson(int framesHeld)
    {
        using var game = Begin();
        var input = game.Host.App.Input;
        game.Host.Learn(static () => Runner, frame =>
        {
            var isWatching = MatchDirector.State == MatchState.TurnPlayback;
            // The pointer rests on the submit button throughout the playback, where an early press
            // would do harm.
            if (isWatching) input.Move(GalleryScript.MiddleOf(MatchDirector.Current.turnPanel.submitButton.Object));
            // The button is released on the next frame divisible by framesHeld. With 1 that is the
            // frame after the press; with 5, a press in frame 12 ends in frame 15. While the
            // playback lasts, it is pressed again a frame later.
            if (isWatching && !input.IsHeld(MouseButton.Left)) input.Press(MouseButton.Left);
            else if (input.IsHeld(MouseButton.Left) && frame % framesHeld == 0) input.Release(MouseButton.Left);
        });
        Assert.Equal((1, 0), (SceneFixture.Match.HomeScore, SceneFixture.Match.AwayScore));
    }

    [Fact]
    public void The_key_on_the_button_skips_the_replay_of_the_first_goal()
    {
        using var game = Begin();
        var (input, secondsLeft) = (game.Host.App.Input, 0);
        game.Host.Learn(static () => Runner, frame =>
        {
            // Press and release take turns, even and odd frames, so that Space arrives as separate
            // presses.
            if (frame % 2 == 1) input.Release(Key.Space);
            else if (MatchDirector.State == MatchState.PostGoal) input.Press(Key.Space);
            // Keeps the last reading before the state ends. A replay watched to its end would
            // leave next to nothing, and a goal that never came would leave 0; both fall below 5.
            if (MatchDirector.State == MatchState.PostGoal) secondsLeft = MatchDirector.netClient!.StateTimeRemaining;
        });
        Assert.InRange(secondsLeft, 5, 20);
    }

    [Theory]
    [InlineData(true, 115, 42)]
    [InlineData(false, 109, 39)]
    public void Whoever_does_as_he_is_told_scores_and_is_left_to_himself(bool hasPowerups, int steps, int messages)
    {
        var rules = GameRules.LoadShipped();
        if (!hasPowerups) rules.PowerupPtsMax = 0;
        // Has to be set before Begin, which starts the match. Without powerups the tutorial is six
        // steps and three messages shorter.
        GameBootstrapper.initRules = rules;
        using var game = Begin();
        var lessons = game.Host.Learn(static () => Runner);
        // The clocks stood still while he was taught.
        Assert.Equal((150, true), (MatchDirector.netClient!.GameTimeRemaining, SettingsManager.Instance["tutorial.main-gameplay"].AsBool));
        Assert.Empty(game.Host.Errors.Select(static error => error.Text));
        Assert.Equal((steps, messages, 1, 0), (Runner.StepID, lessons.Count, SceneFixture.Match.HomeScore, SceneFixture.Match.AwayScore));
    }

    private static void AwaitFirstOrder(SceneFixture game)
    {
        game.Host.StepUntil(static () => MatchDirector.State == MatchState.TurnStaging && Runner.MessagePanel.IsFullyShown);
        // The first message only wants to be read on; the one awaited next offers no such button
        // and goes away by doing what it says.
        game.Host.Click(Runner.MessagePanel.btnNext.Object);
        game.Host.StepUntil(static () => Runner.MessagePanel is { IsFullyShown: true, IsNextOffered: false });
    }

    private static SceneFixture Begin()
    {
        var game = new SceneFixture(GameBootstrapper.LaunchMode.LocalPractice);
        // The tutorial counts as unseen only while this is false, so it is set before the frames
        // that bring up the match director.
        SettingsManager.Instance["tutorial.main-gameplay"].AsBool = false;
        game.Host.StepUntil(static () => MatchDirector.Instance is { TutorialActive: true });
        return game;
    }
}
