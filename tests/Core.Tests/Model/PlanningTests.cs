/*
 * Tests a player's planned action: its JSON, text and byte forms, and the rules that accept,
 * refuse or withdraw a plan. Most tests take a match from KickOff, place players by code such as
 * H1 or A2, and queue moves and kicks through the Enqueue methods, whose result tells whether the
 * plan was taken. Plans of team mates depend on each other, so the order of the calls matters: a
 * later call can clear what an earlier one queued.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Tests.Model;

public sealed class PlanningTests
{
    /// <summary>
    /// A move counts only with both coordinates present and not negative, so the first three rows
    /// all give the empty action. The bytes open with their own total length, low byte first: 0A00
    /// is 10, made of 2 for the length, 3 for the move, 4 for the kick and 1 at the end.
    /// </summary>
    [Theory]
    [InlineData("{}", "ACTION { }", "0500" + "0000FF")]
    [InlineData("{\"moveX\":3}", "ACTION { }", "0500" + "0000FF")]
    [InlineData("{\"moveX\":-1,\"moveY\":4}", "ACTION { }", "0500" + "0000FF")]
    [InlineData(
        "{\"moveX\":3,\"moveY\":4,\"highKick\":true,\"kickX\":5,\"kickY\":6}",
        "ACTION { MOVE to 3, 4 + HIGH KICK to 5, 6 }",
        "0A00" + "010304" + "01010506" + "FF")]
    public void An_action_has_the_shared_forms(string json, string text, string bytes)
    {
        var action = new PlayerAction(JObject.Parse(json));
        var buffer = action.SerializeToBinary(new ByteBuffer());
        Assert.Equal(text, action.ToString());
        Assert.Equal(bytes, Convert.ToHexString(buffer.GetShrunken()));
        // Writing leaves the buffer at its end, so it must be rewound before the same bytes are
        // read.
        Assert.Equal(text, new PlayerAction(buffer.Rewind()).ToString());
        Assert.Equal(text, new PlayerAction(action.SerializeToJSON()).ToString());
    }

    [Fact]
    public void A_run_follows_the_mask_and_the_away_side_sees_it_turned()
    {
        var match = KickOff.ByHome();
        var away = match.Player("A2");
        match.Player("A3").Place(0, 0);
        away.Place(2, 5);
        Assert.True(away.EnqueueMoveTo(4, 6));
        Assert.Equal(new FPoint(3, 6), away.GetMoveQueueStep(0));
        Assert.Equal(new FPoint(4, 6), away.GetMoveQueueStep(away.MoveQueueLength - 1));

        var home = match.Player("H2");
        // The same run seen from the other side: x becomes 8 - x and y becomes 15 - y, so (2, 5)
        // to (4, 6) turns into (6, 10) to (4, 9). Each step has to turn the same way, not just the
        // two ends.
        home.Place(6, 10);
        Assert.True(home.EnqueueMoveTo(4, 9));
        Assert.Equal(
            Enumerable.Range(0, away.MoveQueueLength).Select(away.GetMoveQueueStep).Select(t => new FPoint(8 - t.X, 15 - t.Y)),
            Enumerable.Range(0, home.MoveQueueLength).Select(home.GetMoveQueueStep));
        Assert.Equal(
            "Asking for player movement step < 0 (= -1) - H2",
            Assert.Throws<InvalidOperationException>(() => home.GetMoveQueueStep(-1)).Message);
    }

    [Fact]
    public void Whoever_stays_takes_his_tile_back_from_a_team_mate()
    {
        var match = KickOff.ByHome();
        var (stays, follows) = (match.Player("H3"), match.Player("H4"));
        stays.Place(5, 11);
        Assert.True(stays.EnqueueMoveTo(6, 10));
        Assert.True(follows.EnqueueMoveTo(5, 11));

        // H4 was let onto (5, 11) only because H3 was leaving it. Naming his own tile drops H3's
        // run, and H4's plan has to go with it, or both would end on one tile.
        Assert.True(stays.EnqueueMoveTo(5, 11));

        Assert.True(stays.IsIdle && follows.IsIdle);
    }

    [Fact]
    public void A_claimed_tile_is_refused_and_the_own_tile_clears_the_plan()
    {
        var match = KickOff.ByHome();
        var (first, second) = (match.Player("H1"), match.Player("H2"));
        second.Place(6, 8);
        // A kick is queued as well, so that the idle check further down shows that the own tile
        // clears kick and move together.
        Assert.True(first.EnqueueKickTo(6, 10));
        Assert.True(first.EnqueueMoveTo(5, 7));
        Assert.False(second.EnqueueMoveTo(5, 7));
        Assert.True(second.IsIdle);

        Assert.True(first.EnqueueMoveTo(4, 8));
        Assert.True(first.IsIdle);
        // The tile refused before is free again once the claim on it is gone.
        Assert.True(second.EnqueueMoveTo(5, 7));
    }

    /// <summary>
    /// The non-zero move value shows that the player's mask reaches the tile, so the refusal must
    /// come from the checks that EnqueueMoveTo adds to the mask.
    /// </summary>
    [Theory]
    [InlineData("H1", 3, 12, 2, 14)]
    [InlineData("H3", 5, 14, 5, 15)]
    public void Nobody_may_run_where_his_plan_would_be_refused_later(string code, int x, int y, int toX, int toY)
    {
        var player = KickOff.ByHome().Player(code);
        player.Place(x, y);
        Assert.NotEqual(0, player.GetMoveValueForField(toX, toY, -1, false));
        Assert.False(player.EnqueueMoveTo(toX, toY));
    }

    [Fact]
    public void Only_the_holder_kicks_unless_his_power_up_relays()
    {
        var match = KickOff.ByHome(AddRelay);
        var player = match.Player("H3");
        Assert.False(player.EnqueueKickTo(4, 12));
        // AddRelay adds the relay second, which gives it ID 1. H3 doesn't hold the ball, so only
        // this choice makes his kick legal.
        player.Action.PowerupID = 1;
        Assert.True(player.EnqueueKickTo(4, 12));
        Assert.True(match.IsActionValid(player));

        // The kick rested on the power-up, so cancelling must remove both; -1 stands for no
        // power-up.
        player.CancelPowerup();
        Assert.True(player.IsIdle);
        Assert.Equal(-1, player.Action.PowerupID);
    }

    [Fact]
    public void Clearing_a_plan_also_clears_those_that_relied_on_it()
    {
        var match = KickOff.ByHome();
        var (first, second) = (match.Player("H1"), match.Player("H2"));
        second.Place(3, 9);
        Assert.True(first.EnqueueMoveTo(5, 7));
        // H2 may enter (4, 8) only because H1 is planned to leave it, so resetting H1 takes away
        // the ground for H2's run.
        Assert.True(second.EnqueueMoveTo(4, 8));
        first.ResetAction();
        Assert.True(second.IsIdle);
    }

    [Fact]
    public void A_power_up_is_looked_up_in_the_default_rules()
    {
        // Called only for its effect on the default rules: PlayerAction is given no rules and has
        // to find ID 1 there. An unknown ID such as 9 throws while the action is being read.
        KickOff.ByHome(AddRelay);
        var action = new PlayerAction(JObject.Parse("{\"powerup\":1}"));
        Assert.Equal("relay", action.Powerup.Tag);
        Assert.Equal("{\"powerup\":1}", action.SerializeToJSON().ToString(Formatting.None));
        Assert.Throws<KeyNotFoundException>(() => new PlayerAction(JObject.Parse("{\"powerup\":9}")));
    }

    /// <summary>
    /// The order fixes the IDs: "first" takes 0, so the relay gets 1.
    /// </summary>
    private static void AddRelay(GameRules rules)
    {
        rules.AddPowerup(new PowerupDefinition { Tag = "first" });
        rules.AddPowerup(new PowerupDefinition { Tag = "relay", RelayBall = true });
    }
}
