/*
 * Follows a power-up from the panel's button to the order that the match finally holds. Points
 * have to be awarded and the player selected before OnActivatePowerup is called; a second call
 * takes back what the first one armed. The tests read the state from the panel's glow and primed
 * number, from the static rainbow flag of the tiles and from the total cost in the match. Played
 * closes the planning, so it comes last, and its array is indexed by the player's number.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Client.Services.Localisation;
using Zendria.Gallery.Match.Planning;

namespace Zendria.Client.Planning.Tests;

/// <summary>Power-ups are armed, paid and put aside by their button.</summary>
public sealed class PowerupPlanningTests : PlanningFixture
{
    [Fact]
    public void A_power_up_that_needs_no_tile_is_used_at_once_and_submitted()
    {
        var player = Own(1);
        MatchPosition.Arrange(match =>
        {
            match.GetPlayer(player.MatchCode)!.BasePlayer.Type = match.Rules.GetPlayerType("atk1-0-0");
            match.AwardPowerupPts(0, 70);
        });
        var updates = 0;
        // Subscribed before the button is used, so that the count shows exactly one update for one
        // press.
        Scene.playerActionUpdated += _ => updates++;
        Scene.SelectPlayer(player);
        Panel.OnActivatePowerup();
        // Of the 70 points awarded, 40 are bound by this power-up without a tile being chosen.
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
            // The type for kicks gets the ball, while the other is tried with nobody on it.
            match.PlayerWithBall = type == "atk0-0-0" ? match.GetPlayer(player.MatchCode) : null;
            match.AwardPowerupPts(0, 70);
        });
        Scene.SelectPlayer(player);
        Panel.OnActivatePowerup();
        Assert.True(Panel.puGlow.Enabled);
        Panel.OnActivatePowerup();
        // The glow, the primed number and the colouring of the tiles must all go back together; -1
        // means that nothing is primed.
        Assert.Equal((false, -1, false), (Panel.puGlow.Enabled, Panel.powerupPrimed, GroundTileData.rainbow));
        Assert.Equal(-1, Played()[0].PowerupID);
    }

    [Fact]
    public void A_longer_kick_is_off_after_choosing_to_run()
    {
        var passer = ArmLongPass();
        Panel.kickSwitch.Choose(false);
        Assert.False(Panel.puGlow.Enabled);
    }

    [Fact]
    public void Arming_a_power_up_takes_back_the_run_and_whoever_relied_on_it()
    {
        var (leaver, follower) = (Own(3), Own(1));
        // The follower starts one row from the leaver, and his target is the cell the leaver is
        // about to quit. His order depends on the other run, so the leaver must be ordered first.
        Place(follower, new FPoint(leaver.PosX, leaver.PosY + 1));
        MatchPosition.Arrange(static match => match.AwardPowerupPts(0, 70));
        Order(leaver, static () => Offered(TileIcon.Move));
        Order(follower, () => leaver.Position);
        Scene.SelectPlayer(leaver);
        Panel.OnActivatePowerup();
        // The leaver loses his run because he is armed anew, and the follower because his target
        // is no longer vacated.
        Assert.True(GroundTileData.rainbow && leaver.IsIdle && follower.IsIdle);
        Assert.All(Played(), static order => Assert.True(order.IsIdle));
    }

    [Fact]
    public void Arming_a_planned_power_up_again_takes_it_back_until_a_tile_is_chosen()
    {
        var runner = Own(3);
        MatchPosition.Arrange(static match => match.AwardPowerupPts(0, 70));
        Scene.SelectPlayer(runner);
        Panel.OnActivatePowerup();
        Game.Host.Step(30);
        var target = Offered(TileIcon.Move);
        Scene.SelectGroundTile(target.X, target.Y);
        // Choosing the tile is what makes the power-up cost something here.
        Assert.True(runner.IsMoving && Match.TotalPowerupCost(0) > 0);
        Scene.SelectPlayer(runner);
        Panel.OnActivatePowerup();
        // Arming again drops the planned run with its cost, and nothing is charged until another
        // tile is chosen.
        Assert.Equal(0, Match.TotalPowerupCost(0));
        Assert.Equal(-1, Played()[3].PowerupID);
    }

    /// <summary>Each side has points of its own.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_panel_tells_what_the_power_up_costs_and_whether_it_can_be_used(bool isAway)
    {
        if (isAway) MatchPosition.PlayAway();
        MatchPosition.Arrange(match =>
        {
            match.PlayerWithBall = match.GetPlayer(MatchDirector.MyTeamID, 0);
            // The points go to the other side, 1 when the player's team is 0 and the reverse, so a
            // panel that read the wrong side would enable the runner's button.
            match.AwardPowerupPts(1 - MatchDirector.MyTeamID, 70);
        });
        var (runner, passer) = (Own(1), Own(0));
        (runner.BasePlayer.Type.Powerup.Cost, passer.BasePlayer.Type.Powerup.Cost) = (50, 25);
        // The costs belong to the power-up of a type, not to one player, so they are put back even
        // when an assertion fails.
        try
        {
            Scene.SelectPlayer(runner);
            // The panel shows the cost in tens and drops the rest: 50 becomes 5, and 25 becomes 2
            // below.
            Assert.Equal(("5", false), (Panel.puCostText.Text, Panel.btnActivatePowerup.Interactable));
            // He has the ball, but his power-up is for those who haven't.
            Scene.SelectPlayer(passer);
            // The button stays usable although the power-up is not allowed, because pressing it
            // opens the dialog checked below and primes nothing.
            Assert.Equal(("2", LocMan.Get("PLIMIT_PLAYER_MUST_NOT_HAVE_BALL"), true), (Panel.puCostText.Text, Panel.puInfo.Text, Panel.btnActivatePowerup.Interactable));
            Panel.OnActivatePowerup();
            Game.Host.Step();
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
        // Takes the key before the first comma of each line. All keys with PLIMIT_ count, but
        // those with POWERUP_ only if they end in _SHORT, so POWERUP_NO_GAIN is left out.
        var says = TextAssets.Source.Find(Languages.All.First(shipped => shipped.Tag == language).DataFile)!.Text.Split('\n')
            .Select(static line => line.Split(',')[0]).Where(static key => key.StartsWith("PLIMIT_") || key.StartsWith("POWERUP_") && key.EndsWith("_SHORT"));
        Scene.SelectPlayer(Own(1));
        Assert.All(says, key =>
        {
            // Each text is put into the real label, so its wrapped height is compared with the
            // room the label has.
            Panel.puInfo.Text = LocMan.Get(key);
            Assert.InRange(Panel.puInfo.PreferredHeight, 1, Panel.puInfo.Object.Rect.Rect.Height);
        });
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_longer_kick_is_paid_only_where_he_could_not_kick_without_it(bool isNew)
    {
        var passer = ArmLongPass();
        Game.Host.Step(30);
        KickTo(isNew);
        // The kick is planned in both cases, but costs points only if the tile was out of his
        // normal reach.
        Assert.Equal((true, isNew), (passer.IsKicking, Match.TotalPowerupCost(0) > 0));
        // He changes his mind.
        Scene.SelectPlayer(passer);
        Panel.kickSwitch.Choose(true);
        Game.Host.Step(30);
        // The second kick goes to a tile he reaches anyway, so whatever the first one cost must be
        // given back.
        KickTo(false);
        Assert.Equal((true, 0), (passer.IsKicking, Match.TotalPowerupCost(0)));

        void KickTo(bool isFar)
        {
            // A kick value of 0 marks a tile he cannot reach unaided. First throws if no offered
            // tile is of the wanted kind, so the test cannot pass without a kick.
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
        // Only the row differs between the cases: from row 8 the longer kick gains tiles, from row
        // 1 it does not.
        Place(passer, new FPoint(6, row));
        Scene.SelectPlayer(passer);
        // Selecting him is enough for the warning; the power-up is not armed here.
        Assert.Equal(warns, Panel.puInfo.Text == LocMan.Get("POWERUP_NO_GAIN"));
    }
}
