/*
 * Checks the end of a match: the question for a shoot-out after a draw, the one for a rematch, the
 * opponent's answers and the way out. Most tests call EndInDraw to open the first question, then
 * feed the scene network events through handleNetClientEvent and user answers through
 * OnShootoutYes and its like. othersAnswer shows what is known of the opponent. Waiting times
 * matter, because buttons ignore presses for a while after a new question or screen appears.
 */
using Zendria.Client.Foundation;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Simulation.Results;
using Zendria.Engine.Input;

namespace Zendria.Client.MatchScene.Tests.Hud;

public sealed class ShootoutTests
{
    private static MatchDirector Scene => HudFixture.Scene;

    [Fact]
    public void An_early_yes_still_leaves_the_question_to_the_user_and_a_connection_lost_later_is_told()
    {
        using var game = new HudFixture();
        // The opponent's answer arrives before the match is over here. It must not be taken for
        // the user's own, so the question still opens.
        Scene.handleNetClientEvent(new(GenericNetworkClient.ClientEventType.PenaltyShootoutResponse, "Yes"));
        EndInDraw();
        Assert.True(Scene.shootoutConfirmation.IsOpen);

        // The shoot-out begins, so the match is running again and a lost connection has to be
        // announced.
        Scene.handleStateChange(MatchState.MatchOver, MatchState.TurnStaging);
        Scene.handleNetClientEvent(new(GenericNetworkClient.ClientEventType.ConnectionLost, "gone"));
        game.Step(0.1f);
        Assert.True(UIManager.DialogMgr.DialogActive);
    }

    [Fact]
    public void Who_ends_the_last_turn_as_the_match_ends_stays_for_its_result()
    {
        using var game = new HudFixture();
        game.Step(3);
        var client = HudFixture.Client;
        List<GenericNetworkClient.ClientEventArgs> news = [];
        // Events are collected instead of being handled at once. The scene thus hears of the
        // confirmed last turn only when the client is already in MatchOver, which is the overlap
        // under test.
        client.ClientEvent += (_, args) => news.Add(args);
        client.Submit();
        client.ConfirmSync(MatchState.TurnStaging);
        client.SetMatchOver(EndStateType.Draw);
        client.ChangeStateTo(MatchState.MatchOver, client.TurnID + 1, 20, force: true);
        Hear();
        // A fade would mean that the confirmation of the last turn was taken as a wish to leave
        // the match.
        Assert.False(UIManager.Fader.IsAnimating);

        // Submitting in MatchOver is the real request to leave, and its confirmation starts the
        // fade.
        client.Submit();
        client.ConfirmSync(MatchState.MatchOver);
        Hear();
        Assert.True(UIManager.Fader.IsAnimating);

        void Hear()
        {
            news.ForEach(Scene.handleNetClientEvent);
            news.Clear();
            game.Step(0.1f);
        }
    }

    [Fact]
    public void Once_both_want_a_shoot_out_no_news_of_it_covers_what_to_do()
    {
        using var game = new HudFixture(MatchState.MatchOver);
        Scene.OnShootoutYes();
        game.Step(1);
        // Both arrive together.
        Scene.handleNetClientEvent(new(GenericNetworkClient.ClientEventType.PenaltyShootoutResponse, "Yes"));
        Scene.handleStateChange(MatchState.MatchOver, MatchState.TurnStaging);
        game.Step(1);
        // The opponent's yes would have been written here, but the change of state that came with
        // it has to win.
        Assert.False(Scene.othersAnswer.HasText);
    }

    [Fact]
    public void Who_refuses_a_shoot_out_is_not_told_any_longer_that_the_other_side_wants_it()
    {
        using var game = new HudFixture(MatchState.MatchOver);
        EndInDraw();
        Scene.handleNetClientEvent(new(GenericNetworkClient.ClientEventType.PenaltyShootoutResponse, "Yes"));
        game.Step(0.5f);
        Assert.True(Scene.othersAnswer.HasText);
        Scene.OnShootoutNo();
        game.Step(1);
        Assert.False(Scene.othersAnswer.HasText);
    }

    [Fact]
    public void A_shoot_out_that_nobody_wins_is_followed_by_no_second_one()
    {
        using var game = new HudFixture(MatchState.MatchOver);
        // The match has already gone into a shoot-out, so another draw leads straight to the
        // question for a rematch.
        MatchDirector.match.StartPenaltyShootout(awayShootsFirst: false);
        EndInDraw();
        game.Step(1);
        Assert.Equal((false, true), (Scene.shootoutConfirmation.IsOpen, Scene.rematchConfirmation.IsOpen));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_answer_after_a_draw_is_answered_and_the_end_screen_stays_whole(bool asksForRematch)
    {
        using var game = new HudFixture(MatchState.MatchOver);
        EndInDraw();
        Scene.OnShootoutYes();
        game.Step(1);
        Assert.Equal((true, "intro"), (Scene.statsPanel.IsOpen, Scene.gameTimePanel.gameTimeChoreo!.CurrentStateName));
        Assert.True(IsTold("GAME_WAITING"));

        // The refusal ends the first question and opens the second. The text must name this reason
        // rather than stay at waiting.
        Answer(GenericNetworkClient.ClientEventType.PenaltyShootoutResponse);
        Assert.True(IsTold("GAME_PENALTY_NO_RESPONSE"));
        Assert.True(Scene.rematchConfirmation.IsOpen);

        // Otherwise he is still thinking.
        if (asksForRematch) Scene.OnRematchYes();
        game.Step(1);
        // Waiting is shown only to a user who has said yes himself. One who has not answered yet
        // sees no such text, although his opponent hasn't answered either.
        Assert.Equal(asksForRematch, IsTold("GAME_WAITING"));
        Answer(GenericNetworkClient.ClientEventType.RematchResponse);
        Assert.True(IsTold("POST_OTHER_PLAYER_SAID_NO"));
        Assert.False(Scene.rematchConfirmation.IsOpen);

        void Answer(GenericNetworkClient.ClientEventType question)
        {
            Scene.handleNetClientEvent(new(question, "No"));
            game.Step(1);
        }

        static bool IsTold(string key) => Scene.othersAnswer.titleText.Text == LocMan.Get(key);
    }

    [Theory]
    [InlineData(false, 1.5f, 1)]
    [InlineData(true, 3.5f, 1)]
    public void A_press_that_was_meant_for_the_last_turn_does_not_leave_the_match(bool isAsked, float tooSoon, float later)
    {
        using var game = new HudFixture(MatchState.MatchOver);
        if (isAsked) EndInDraw();
        var leave = Scene.turnPanel.submitButton.Object;
        game.Step(tooSoon);
        // No click gets through yet, and the space key is refused as well. Without a question the
        // button opens between 1.5 and 2.5 seconds, and with one between 3.5 and 4.5.
        Assert.Equal(0, game.Host.Click(leave));
        game.Host.Press(Key.Space);
        Assert.False(HudFixture.Client.SubmittedThisTurn);
        game.Step(later);
        game.Host.Click(leave);
        Assert.True(HudFixture.Client.SubmittedThisTurn);
    }

    [Fact]
    public void A_match_whose_time_is_up_is_left_however_short_it_was_shown()
    {
        using var game = new HudFixture(MatchState.MatchOver);
        // The shield against early presses must be up for this to mean anything: the expired time
        // submits in spite of it.
        Assert.True(Scene.turnPanel.submitShield.IsUp);
        Scene.handleNetClientEvent(new(GenericNetworkClient.ClientEventType.StateTimeExpired));
        Assert.True(HudFixture.Client.SubmittedThisTurn);
    }

    [Fact]
    public void A_late_answer_to_the_first_question_does_not_answer_the_second()
    {
        using var game = new HudFixture(MatchState.MatchOver);
        EndInDraw();
        game.Step(1);
        var rematch = Scene.rematchConfirmation;
        Scene.handleNetClientEvent(new(GenericNetworkClient.ClientEventType.PenaltyShootoutResponse, "No"));
        game.Step(0.4f);
        // There is a pause between the two questions in which neither is open, so a late click
        // falls on nothing.
        Assert.False(Scene.shootoutConfirmation.IsOpen || rematch.IsOpen);
        game.Step(1.5f);
        // At 1.9 seconds after the refusal the second question is visible but takes no answer.
        // Half a second later the same click counts.
        foreach (var answer in (string[])["No", "Yes"]) Assert.Equal(0, game.Host.Click(rematch.Object.FindDeepChild(answer)!));
        Assert.True(rematch.IsOpen);
        game.Step(0.5f);
        Assert.Equal(1, game.Host.Click(rematch.Object.FindDeepChild("Yes")!));
    }

    [Fact]
    public void An_opponent_who_leaves_instead_of_answering_is_told_of_as_gone()
    {
        using var game = new HudFixture(MatchState.MatchOver);
        EndInDraw();
        game.Step(1);
        // Set before the refusals are delivered, as they come from a leaving opponent. The scene
        // then speaks of him as gone rather than unwilling, and closes both questions.
        HudFixture.Client.HasOpponentLeft = true;
        Scene.handleNetClientEvent(new(GenericNetworkClient.ClientEventType.PenaltyShootoutResponse, "No"));
        Scene.handleNetClientEvent(new(GenericNetworkClient.ClientEventType.RematchResponse, "No"));
        game.Step(2);
        Assert.Equal(LocMan.Get("POST_REMATCH_GONE"), Scene.othersAnswer.titleText.Text);
        Assert.False(Scene.shootoutConfirmation.IsOpen || Scene.rematchConfirmation.IsOpen);
    }

    [Fact]
    public void What_happens_in_a_penalty_is_told_at_once_and_not_a_turn_later()
    {
        using var game = new HudFixture(prepare: static match => match.StartPenaltyShootout(false));
        game.Step(0.5f);
        Scene.CreatePopup(4, 0, true, "Save!", false, 1);
        game.Step(0.5f);
        var text = Scene.popupContainer.Children[^1].GetComponent<PopupController>()!;
        // Within half a second the text is running and has grown past half its size, without
        // waiting for the next turn. The change to the main camera then clears it away, so it
        // can't appear again there.
        Assert.True(text.IsRunning && text.Transform.LocalScale.X > 0.5f);
        Scene.SwitchToCamera(Scene.mainCamera);
        game.Step(0.1f);
        Assert.Empty(Scene.popupContainer.Children);
    }

    /// <summary>Only online matches go on after a draw.</summary>
    private static void EndInDraw()
    {
        // The result must be known before the change of state, which decides by it whether to ask.
        // The launch mode is static, so it counts as online just for that call and goes back to
        // LocalDebug for what follows.
        HudFixture.Client.SetMatchOver(EndStateType.Draw);
        GameBootstrapper.launchMode = GameBootstrapper.LaunchMode.InfrastructureNetwork;
        Scene.handleStateChange(MatchState.TurnPlayback, MatchState.MatchOver);
        GameBootstrapper.launchMode = GameBootstrapper.LaunchMode.LocalDebug;
    }
}
