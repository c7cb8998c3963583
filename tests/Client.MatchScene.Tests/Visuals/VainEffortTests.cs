/*
 * Checks which reason VainEffort.Find gives one side when a player's effort in a turn came to
 * nothing. Each test opens a HudFixture first, because the match and its rules are then read
 * through the static HudFixture.Match. The first tests build a turn with Play from short order
 * strings; the later ones place players by hand and call TurnProcessor.Process themselves. Find
 * then gets the turn, the rules and a side's number, and its text key is compared, with null
 * meaning that there is nothing to explain.
 */
using Zendria.Client.MatchScene.Tests.Hud;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation.Results;
using static Zendria.Client.MatchScene.Tests.Visuals.ArrangedTurn;

namespace Zendria.Client.MatchScene.Tests.Visuals;

/// <summary>What is explained to somebody who tried something that came to nothing.</summary>
public sealed class VainEffortTests
{
    /// <summary>
    /// Two digits name a tile, column before row, so "44&gt;45" starts on (4,4) and ends on (4,5).
    /// In the first case the two therefore swap tiles and pass each other, while in the second the
    /// owner leaves in the other direction.
    /// </summary>
    [Theory]
    [InlineData("44>45", "45>44", "GEV_WHY_CROSSED")]
    [InlineData("44>43", "45>44", "GEV_WHY_GONE")]
    [InlineData("44*42", "45>44", "GEV_WHY_GONE")]
    [InlineData("44*42", "45>44!", "GEV_WHY_GONE")]
    [InlineData("44*42", "77>76!", "GEV_WHY_NEVER_MET")]
    [InlineData("44*42", "77>76", null)]
    [InlineData("44!", "45>44", "GEV_WHY_IRON")]
    [InlineData("44", "45>44", null)]
    public void Whoever_runs_for_the_ball_in_vain_reads_why(string owner, string rival, string? reason)
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var missed = VainEffort.Find(Play(owner, rival, null), HudFixture.Match.Rules, 1);
        Assert.Equal(reason, missed?.Reason);
        // Comparing the player as well ensures that without a reason nothing is reported at all,
        // and that otherwise the reason belongs to the rival of side 1.
        Assert.Equal(reason == null ? null : Defender(1).MatchCode, missed?.Player);
    }

    // The ball is lost to somebody else a step later, which would wipe the word away at once.
    [Theory]
    [InlineData("44>45!", "GEV_WHY_CROSSED")]
    [InlineData("44>45", null)]
    public void An_iron_tackle_in_vain_is_explained_whoever_wins_the_ball(string rival, string? reason)
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var turn = Play("45>43", rival, null, "43");
        // The theft in step 2 has to happen in both cases, or the test would no longer cover an
        // explanation that competes with a change of possession.
        Assert.Contains(turn.Events[2], static happened => happened.EventType == GameplayEventType.Steal);
        var missed = VainEffort.Find(turn, HudFixture.Match.Rules, 1);
        // Reason and step are compared together: the explained tackle must be reported for step 2,
        // and the plain one gives null for both.
        Assert.Equal((reason, reason == null ? null : 2), (missed?.Reason, missed?.Step));
        Assert.Null(VainEffort.Find(turn, HudFixture.Match.Rules, 0));
    }

    [Fact]
    public void Whoever_runs_with_the_ball_has_met_it()
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        Assert.Null(VainEffort.Find(Play("44>43!", "77", null), HudFixture.Match.Rules, 0));
    }

    // Where he runs, and where a defender and the goalkeeper stand. Nobody can be fouled outside the area, nor by the goalkeeper.
    [Theory]
    [InlineData("34>31", "31", "40", TurnResultType.HomePenalty, null)]
    [InlineData("34>31", "51", "31", TurnResultType.OK, "GEV_WHY_NO_DEFENDER")]
    [InlineData("35>32", "32", "40", TurnResultType.OK, "GEV_WHY_OUTSIDE")]
    public void Whoever_wins_no_penalty_reads_why(string hunter, string defender, string keeper, TurnResultType result, string? reason)
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var match = HudFixture.Match;
        Scatter(match);
        var player = match.GetPlayer(0, 1)!;
        player.BasePlayer.Type = match.Rules.GetPlayerType("atk2-0-0")!;
        // The points are filled before ActivatePowerup is called further down, so that a lack of
        // them can't keep the power-up from being used.
        match.HomePts = match.Rules.PowerupPtsMax;
        Place(Defender(1), defender);
        Place(match.GetPlayer(1, 4)!, keeper);
        (match.BallPosition, match.PlayerWithBall) = (Defender(0).Position, Defender(0));
        // He stands on the first tile of his run while the power-up is activated, and only then
        // does Place give him the whole run. For "34>31" that is a start on (3,4) and an end on
        // (3,1).
        player.Position = Tile(hunter);
        player.ActivatePowerup();
        Place(player, hunter);
        var turn = TurnProcessor.Process(match, null, false);
        Assert.Equal(result, turn.Type);
        Assert.Equal(reason, VainEffort.Find(turn, match.Rules, 0)?.Reason);
        // The side that defended gets no explanation from the same turn, whichever way it ended.
        Assert.Null(VainEffort.Find(turn, match.Rules, 1));
    }

    [Fact]
    public void Whoever_waits_in_vain_for_a_pass_to_play_on_reads_so()
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        var match = HudFixture.Match;
        Scatter(match);
        match.HomePts = match.Rules.PowerupPtsMax;
        (match.BallPosition, match.PlayerWithBall) = (Defender(0).Position, Defender(0));
        var mate = match.GetPlayer(0, 0)!;
        // This is the same tile with which the order "48*47" begins: column 4, row 8.
        mate.Position = new FPoint(4, 8);
        mate.ActivatePowerup();
        Place(mate, "48*47");
        Assert.Equal("GEV_WHY_NO_PASS", VainEffort.Find(TurnProcessor.Process(match, null, false), match.Rules, 0)?.Reason);
    }
}
