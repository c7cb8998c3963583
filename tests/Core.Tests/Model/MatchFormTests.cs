/*
 * Checks how MatchSnapshot travels as bytes and JSON: complete states, the dynamic part alone,
 * static data, and the orders submitted by one side. KickOff supplies a match at its start,
 * BusyMatch fills it with plans and unusual values, and MatchWithPlan gives one player an order
 * that a bad submission must not disturb. Copies are compared by state hash and, for complete
 * states, by writing them out again. The two flags after the buffer choose whether the home and
 * the away plans are included.
 */
using System.Security.Cryptography;

namespace Zendria.Core.Tests.Model;

public sealed class MatchFormTests
{
    [Fact]
    public void The_dynamic_state_has_the_shared_bytes()
    {
        var bytes = KickOff.ByAway().SerializeDynamicDataToBinary(new ByteBuffer(), true, true).GetShrunken();
        // The length is checked before the hash so that a field gained or lost shows as a number,
        // not just as a different digest.
        Assert.Equal(195, bytes.Length);
        Assert.Equal(
            "1beb647ef60179ebe1dd96a1efa4361e4433435884005ccdd4d4f2f3737dd22e",
            Convert.ToHexStringLower(SHA256.HashData(bytes)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_complete_state_reads_back_from_both_forms(bool withRules)
    {
        var match = BusyMatch();
        var bytes = match.SerializeCompleteStateToBinary(new ByteBuffer(), true, true, withRules);
        var json = match.SerializeCompleteStateToJSON(true, true, withRules);
        foreach (var copy in new[] { new MatchSnapshot(bytes.Rewind()), new MatchSnapshot(json) })
        {
            Assert.True(copy.Valid);
            Assert.Equal(withRules, copy.RulesDeserialized);
            Assert.Equal(match.GetStateHash(), copy.GetStateHash());
            // The state hash leaves out some values, powerup points among them, so equal hashes
            // are not enough. Writing the copy out again compares the rest.
            Assert.Equal(bytes, copy.SerializeCompleteStateToBinary(new ByteBuffer(), true, true, withRules));
            Assert.True(JToken.DeepEquals(json, copy.SerializeCompleteStateToJSON(true, true, withRules)));
        }
    }

    [Fact]
    public void The_dynamic_state_can_be_cut_out_and_read_alone()
    {
        var match = BusyMatch();
        var complete = match.SerializeToBinary(new ByteBuffer()).Rewind();
        var state = MatchSnapshot.ExtractDynamicState(complete);
        // Cutting out the state must also move the reader past the complete block, to the end of
        // the buffer.
        Assert.Equal(complete.Length, complete.Position);
        Assert.Equal(match.GetStateHash(), MatchSnapshot.FromDynamicStateOnly(state, null).GetStateHash());
    }

    [Fact]
    public void The_opponents_plans_stay_hidden_and_players_keep_their_identity()
    {
        var match = BusyMatch();
        // Leaves out the away plans. Reading this state back into the same match therefore clears
        // A2's move, while H1 keeps its kick.
        var state = match.SerializeDynamicDataToBinary(new ByteBuffer(), true, false).Rewind();
        var (home, away) = (match.Player("H1"), match.Player("A2"));
        Assert.True(match.DeserializeDynamicDataFromBinary(state));
        Assert.True(home.IsKicking);
        Assert.True(away.IsIdle);
        // Reading updates the player objects in place, so references taken before it, including
        // the one in PlayerWithBall, stay good.
        Assert.Same(home, match.Player("H1"));
        Assert.Same(home, match.PlayerWithBall);
    }

    [Fact]
    public void A_state_whose_values_are_all_texts_reads()
    {
        var match = KickOff.ByAway();
        var json = match.SerializeDynamicDataToJSON(true, true);
        // The list is copied first because Replace changes the tree that Descendants is walking
        // through.
        foreach (var value in json.Descendants().OfType<JValue>().ToArray())
        {
            value.Replace(value.ToString());
        }

        // The turn number is part of the hash, so the recorded kick-off hash can only come back if
        // the read really restores turn 0.
        match.TurnID = 3;
        Assert.True(match.DeserializeDynamicDataFromJSON(json));
        Assert.Equal(1747682579, match.GetStateHash());
    }

    /// <summary>
    /// The pitch is 9 columns wide, numbered 0 to 8, so 9 is the first column outside, as -1 is the
    /// first row outside.
    /// </summary>
    [Theory]
    [InlineData("posX", 9)]
    [InlineData("posY", -1)]
    public void Nobody_is_put_outside_the_pitch(string coordinate, int value)
    {
        var match = KickOff.ByAway();
        var json = match.SerializeDynamicDataToJSON(true, true);
        json["playerInstances"]![0]![1]![coordinate] = value;
        Assert.Throws<InvalidDataException>(() => match.DeserializeDynamicDataFromJSON(json));
    }

    [Fact]
    public void A_penalty_kick_that_was_planned_keeps_its_way()
    {
        var match = KickOff.ByAway();
        match.HomePenalty = true;
        match.PrepareForPenalty(1);
        Assert.True(match.Player("H1").EnqueueKickTo(3, 0));
        var copy = MatchSnapshot.FromDynamicStateOnly(match.SerializeDynamicDataToJSON(true, true), null);
        // The copy gets only the dynamic state and no call to PrepareForPenalty here, yet it must
        // hold both steps of the kick.
        Assert.Equal(2, copy.Player("H1").KickQueueLength);
    }

    [Fact]
    public void Unusable_rules_are_refused_and_replace_nothing()
    {
        var match = KickOff.ByHome();
        var json = match.SerializeStaticDataToJSON(true);
        // One second is under the minimum of 5. The match answers false instead of throwing, and
        // must put its old rules back as the static default too, since constructing rules replaces
        // that.
        json["rules"]!["turnTime"] = "1";
        Assert.False(match.DeserializeStaticDataFromJSON(json));
        Assert.Equal(20, match.Rules.TurnTime);
        Assert.Same(match.Rules, GameRules.DefaultRules);
    }

    /// <summary>
    /// The order for H2 is good in every case and the second entry spoils the submission: a tile
    /// out of reach, a player of the other side, an unknown code, something that is no object, or
    /// two powerups that cost 12 with 10 points in hand. Orders are taken all together or not at
    /// all, so H2 must keep its old move.
    /// </summary>
    [Theory]
    [InlineData("""[{"mid":"H2","action":{"moveX":3,"moveY":8}},{"mid":"H3","action":{"moveX":0,"moveY":0}}]""")]
    [InlineData("""[{"mid":"H2","action":{"moveX":3,"moveY":8}},{"mid":"A1","action":{}}]""")]
    [InlineData("""[{"mid":"H2","action":{"moveX":3,"moveY":8}},{"mid":"H9","action":{}}]""")]
    [InlineData("""[{"mid":"H2","action":{"moveX":3,"moveY":8}},7]""")]
    [InlineData("""[{"mid":"H2","action":{"powerup":1,"moveX":3,"moveY":8}},{"mid":"H4","action":{"powerup":1,"moveX":4,"moveY":11}}]""")]
    public void A_refused_submission_leaves_the_old_orders(string submission)
    {
        var match = MatchWithPlan();
        Assert.False(match.DeserializeActionsFromJSON(JArray.Parse(submission), true, false));
        Assert.Equal("ACTION { MOVE to 1, 8 }", match.Player("H2").Action.ToString());
    }

    /// <summary>
    /// These end in an exception rather than false: an unknown powerup, a kick by a player without
    /// the ball, and the same player twice. The all-or-nothing rule still holds.
    /// </summary>
    [Theory]
    [InlineData("""[{"mid":"H2","action":{"moveX":3,"moveY":8}},{"mid":"H3","action":{"powerup":9}}]""")]
    [InlineData("""[{"mid":"H2","action":{"moveX":3,"moveY":8}},{"mid":"H3","action":{"kickX":3,"kickY":8}}]""")]
    [InlineData("""[{"mid":"H2","action":{"moveX":3,"moveY":8}},{"mid":"H2","action":{}}]""")]
    public void A_broken_submission_leaves_the_old_orders(string submission)
    {
        var match = MatchWithPlan();
        Assert.ThrowsAny<Exception>(() => match.DeserializeActionsFromJSON(JArray.Parse(submission), true, false));
        Assert.Equal("ACTION { MOVE to 1, 8 }", match.Player("H2").Action.ToString());
    }

    [Fact]
    public void A_submission_carries_every_plan_of_a_side()
    {
        var match = BusyMatch();
        var plans = match.SerializeActionsToJSON(true, false);
        // Clears the plans first, so whatever is found afterwards came from the submission. A2
        // stays idle because only the home plans were written.
        match.ResetQueues();
        Assert.True(match.DeserializeActionsFromJSON(plans, true, false));
        Assert.True(match.Player("H1").IsKicking);
        Assert.True(match.Player("A2").IsIdle);
    }

    private static MatchSnapshot MatchWithPlan()
    {
        var match = KickOff.ByHome(rules =>
        {
            rules.AddPowerup(new PowerupDefinition { Tag = "zero" });
            // Has ID 1 after "zero" with ID 0. With the 10 points set below, one use for 6 can be
            // paid but two cannot.
            rules.AddPowerup(new PowerupDefinition { Tag = "sprint", Cost = 6 });
        });
        foreach (var type in match.Rules.PlayerTypes.Where(type => !type.IsGoalkeeper))
            type.Powerup = match.Rules.GetPowerup(1);
        match.HomePts = 10;
        Assert.True(match.Player("H2").EnqueueMoveTo(1, 8));
        return match;
    }

    private static MatchSnapshot BusyMatch()
    {
        var match = KickOff.ByHome();
        match.CurrentStadium = new Stadium("Home ground");
        Assert.True(match.Player("H1").EnqueueKickTo(6, 10));
        Assert.True(match.Player("A2").EnqueueMoveTo(4, 5));
        match.TurnID = 7;
        match.HomeScore = 2;
        match.AwayPts = 4;
        // Does not fit into 16 bits, whose largest value is 65535, so a field written too narrowly
        // would show up.
        match.HomeXP = 70000;
        (match.HomeTurnTime, match.AwayStats.Passes) = (12, 9);
        match.homePlayersSet = "jersey-alternative";
        return match;
    }
}
