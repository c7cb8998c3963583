/*
 * Checks the clock, the banner, the match statistics and the goal graphic in a scene whose timers
 * are paused. The tests set the time, the state or a text themselves and step the frames in which
 * the HUD takes it up. Where the banner is tested for new messages, the one from the scene's start
 * has to go first.
 */
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.Services.Localisation;

namespace Zendria.Client.MatchScene.Tests.Hud;

public sealed class ClockAndBannerTests
{
    private static string? ShownTime => HudFixture.Scene.gameTimePanel.txtGameTime?.Text;

    private static Color? TimeColor => HudFixture.Scene.gameTimePanel.txtGameTime?.Color;

    [Fact]
    public void The_clock_warns_in_the_last_half_minute_and_rests_while_a_turn_is_shown()
    {
        using var game = new HudFixture();
        // The warning begins at exactly 30: 31 still has the running colour, 30 has the ending
        // colour and glows. Times below a minute are shown as bare seconds.
        foreach (var (seconds, text, color, glows) in new[]
        {
            (75, "1:15", GameTimeController.Running, false), (31, "31", GameTimeController.Running, false),
            (30, "30", GameTimeController.Ending, true), (29, "29", GameTimeController.Ending, true),
        })
        {
            HudFixture.Client.SetGameTime(seconds);
            game.Host.Step();
            Assert.Equal((text, color, glows), (ShownTime, TimeColor, HudFixture.Scene.gameTimePanel.gameTimeGlow?.Animating));
        }
        // The clock still stands at 29, so it is the state alone that ends the warning.
        HudFixture.Client.State = MatchState.TurnPlayback;
        game.Host.Step();
        Assert.Equal((GameTimeController.Resting, false), (TimeColor, HudFixture.Scene.gameTimePanel.gameTimeGlow?.Animating));
        // A shootout has no time to show, and the 29 seconds left don't bring the warning back.
        HudFixture.Match.StartPenaltyShootout(false);
        HudFixture.Client.State = MatchState.TurnStaging;
        game.Host.Step();
        Assert.Equal(("--:--", GameTimeController.Running), (ShownTime, TimeColor));
    }

    [Fact]
    public void A_turn_during_which_the_clock_runs_out_is_called_the_last()
    {
        using var game = new HudFixture();
        var banner = HudFixture.Scene.announcer;
        game.Host.StepUntil(() => !banner.HasText);
        HudFixture.Client.SetGameTime(1);
        game.Step(0.5f);
        Assert.False(banner.HasText);
        HudFixture.Client.SetGameTime(0);
        game.Step(0.5f);
        Assert.Equal((true, LocMan.Get("GAME_TURN_LAST")), (banner.HasText, banner.titleText.Text));
    }

    [Fact]
    public void Time_to_spare_is_what_was_left_on_the_clock()
    {
        // Five turns and 45 seconds for the away side give 9.0 a turn, against 0 for the home
        // side.
        using var game = new HudFixture(MatchState.MatchOver, static match => (match.TurnID, match.HomeStats.TurnTime, match.AwayStats.TurnTime) = (5, 0, 5 * 9));
        game.Step(1);
        // Single also demands that just one bar has its right side full.
        var row = HudFixture.Scene.statBars.Single(static bar => bar.sliderRight.Value == 1);
        Assert.Equal(LocMan.Format("GENERIC_STR_SECOND_S", "9.0"), row.lblRightValue.Text);
    }

    [Fact]
    public void The_banner_shows_one_message_after_the_other_and_skips_those_in_between()
    {
        using var game = new HudFixture();
        var banner = HudFixture.Scene.announcer;
        game.Host.StepUntil(() => !banner.HasText);
        // A text set with true is still there after five seconds; the next message replaces it.
        banner.SetText("You win!", true);
        game.Step(5);
        banner.SetText("Forgotten", false);
        // Both messages arrive while the first is shown. Only the latest is kept waiting, so
        // "Forgotten" never appears.
        banner.SetText("Turn 9", false);
        Assert.Equal("You win!", banner.titleText.Text);
        game.Host.StepUntil(() => banner.titleText.Text != "You win!");
        Assert.Equal("Turn 9", banner.titleText.Text);
        // A text set with false lasts between 1.5 and 3 seconds.
        game.Step(1.5f);
        Assert.True(banner.HasText);
        game.Step(1.5f);
        Assert.False(banner.HasText);
        banner.SetText("It's a draw!", true);
        game.Step(4);
        // With no other message waiting, the lasting text is taken down by hand.
        banner.HideText();
        game.Step(1);
        Assert.False(banner.HasText);
    }

    [Fact]
    public void The_goal_graphic_swings_once_and_may_begin_again()
    {
        using var game = new HudFixture();
        var splash = HudFixture.Scene.goalSplash;
        const float swing = 2.5f;
        splash.StartAnimation();
        game.Step(swing / 2);
        // Half-way through, the swing that began at -30 degrees passes 0.
        Assert.Equal(0, splash.pivotObject.Transform.LocalAngles.Y, 1f);
        splash.StartAnimation();
        Assert.Equal(-30, splash.pivotObject.Transform.LocalAngles.Y, 0.1f);
        // The time counts from the second start: the graphic is there after 2.4 seconds and gone
        // after 2.6.
        game.Step(swing - 0.1f);
        Assert.True(splash.pivotObject.ActiveInHierarchy);
        game.Step(0.2f);
        Assert.False(splash.pivotObject.ActiveSelf);
    }
}
