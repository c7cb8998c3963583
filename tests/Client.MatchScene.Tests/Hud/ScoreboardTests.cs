/*
 * Checks what the two team boards show: power-up points, experience, shoot-out dots, the line-up
 * and, besides them, the statistic bars. The tests change the match or call the scene directly,
 * let time pass where values are animated, and then read the controls. Home and Away look into the
 * current HudFixture.Scene at each use, so they need a living fixture.
 */
using Zendria.Client.Foundation;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Hud;

namespace Zendria.Client.MatchScene.Tests.Hud;

public sealed class ScoreboardTests
{
    private static TeamSemaphoreController Home => HudFixture.Scene.semaphores[0];

    private static TeamSemaphoreController Away => HudFixture.Scene.semaphores[1];

    [Fact]
    public void A_planned_power_up_counts_as_spent()
    {
        using var game = new HudFixture();
        game.Step(1);
        Assert.Equal((60, 35), (Home.powerupBar.Value, Away.powerupBar.Value));
        var player = HudFixture.Match.GetPlayer(0, 1)!;
        // The power-up is only planned here and no turn is processed. Its cost still leaves the
        // bar as soon as the scene hears of the changed action.
        player.Action.PowerupID = player.BasePlayer.Type.Powerup.ID;
        HudFixture.Scene.OnPlayerActionUpdated(HudFixture.Scene.playerWrangler.Get(player));
        game.Step(1);
        Assert.Equal(60 - player.BasePlayer.Type.Powerup.Cost, Home.powerupBar.Value);
    }

    [Fact]
    public void Rules_without_points_for_power_ups_hide_their_bar()
    {
        using var game = new HudFixture();
        HudFixture.Match.Rules.PowerupPtsMax = 0;
        Home.PullData();
        Assert.False(Home.powerupSlider.ActiveSelf);
    }

    [Fact]
    public void A_new_award_counts_on_from_what_is_shown()
    {
        using var game = new HudFixture();
        Home.SetXP(100);
        HudFixture.Scene.AwardXP(0, 100);
        game.Step(0.5f);
        // The first award is half counted, from 100 towards 200, so about 150 is shown. One frame
        // later the board must still be near that value, neither back at 100 nor ahead at 200,
        // although its goal is now 250.
        HudFixture.Scene.AwardXP(0, 50);
        game.Host.Step();
        Assert.InRange(int.Parse(Home.xpText.Text.Replace(" XP", "")), 148, 156);
        game.Step(1.1f);
        Assert.Equal("250 XP", Home.xpText.Text);
        Away.SetXP(0);
        // Number 7 is credited to the away board, where 0 was for the home board.
        HudFixture.Scene.AwardXP(7, 30);
        game.Step(1.1f);
        Assert.Equal("30 XP", Away.xpText.Text);
    }

    [Fact]
    public void A_shoot_out_shows_each_kick_and_marks_the_one_being_taken()
    {
        using var game = new HudFixture(MatchState.TurnStaging, static match =>
        {
            match.StartPenaltyShootout(awayShootsFirst: false);
            // Three kicks are over with the home side beginning: home, away, home. The fourth, now
            // due, is the away side's second, which is why its dot at index 1 differs from the
            // waiting one at index 2.
            match.TurnID += 3;
            match.SetShootoutState(0, 0, true);
        });
        game.Step(1);
        var colors = Home.shootoutDots.Select(static dot => dot.Color).ToArray();
        // Green without red is the home side's first kick and red without green its second. The
        // dots at 2 and 3 are still to come and look alike.
        Assert.Equal((0, 1), (colors[0].R, colors[0].G));
        Assert.Equal((1, 0), (colors[1].R, colors[1].G));
        Assert.Equal(colors[2], colors[3]);
        Assert.True(Home.shootoutDots[1].Transform.LocalScale.X < Home.shootoutDots[0].Transform.LocalScale.X);
        Assert.NotEqual(Away.shootoutDots[1].Color, Away.shootoutDots[2].Color);
        Assert.Equal((true, false), (Home.shootoutShutter.IsShown, Home.gameplayHUD.IsShown));
    }

    [Fact]
    public void The_line_up_wears_its_kits()
    {
        using var game = new HudFixture(MatchState.Intro);
        game.Step(1);
        Assert.True(Home.lineupShutter.IsOpen);
        var rows = Home.lineupList!.ItemControllers.Cast<LineupPlayerController>().ToList();
        Assert.Equal(HudFixture.Match.Rules.PlayerCount, rows.Count);
        foreach (var row in rows)
        {
            // The goalkeeper's number stands on the colour of the alternative kit, the others' on
            // the primary one.
            var set = row.MyItem.Type.IsGoalkeeper ? "jersey-alternative" : "jersey-primary";
            var shirt = MatchDirector.homeTeam.Customization!.getSlotData("jersey-shirt", set)!.getColor("primary");
            Assert.Equal(Util.fromPreset(shirt), row.numberBack.Color);
        }
    }

    [Fact]
    public void A_statistic_highlights_the_better_side()
    {
        using var game = new HudFixture();
        var bar = HudFixture.Scene.statBars[0];
        // The left share is its value divided by the sum: 1 against 3 gives 0.25. Flipping puts
        // the away side on the left and makes it 0.75. With 0 against 0 there is no sum to divide
        // by, so the halves are equal, and a tie highlights the left.
        foreach (var (home, away, flipped, leftShare, leftLeads) in new[]
        {
            (0f, 0f, false, 0.5f, true), (3, 3, false, 0.5f, true), (1, 3, false, 0.25f, false), (1, 3, true, 0.75f, true),
        })
        {
            bar.Set("Passes", "home", "away", home, away, flipped);
            Assert.Equal((leftShare, 1 - leftShare), (bar.sliderLeft.Value, bar.sliderRight.Value));
            Assert.Equal(leftLeads, bar.leftFill.Style == bar.orangeFill);
            Assert.Equal(flipped ? "away" : "home", bar.lblLeftValue.Text);
        }
    }
}
