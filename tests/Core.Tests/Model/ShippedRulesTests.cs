/*
 * Checks the rules loaded by GameRules.LoadShipped as data: that they are valid, that each
 * power-up can be paid for and that the masks fit together. The tests share one loaded instance
 * and only read it.
 */
namespace Zendria.Core.Tests.Model;

public class ShippedRulesTests
{
    private static readonly GameRules s_rules = GameRules.LoadShipped();

    [Fact]
    public void They_are_valid_and_hold_the_types_that_the_tutorial_names()
    {
        Assert.True(s_rules.Valid);
        Assert.All(["mid0-0-0", "atk0-0-0", "def0-0-0", "glk0-0-0"], tag => Assert.NotNull(s_rules.GetPlayerType(tag)));
        // The starting line-up must use player IDs 0 to 4, in that order and without gaps.
        Assert.Equal(Enumerable.Range(0, 5), s_rules.FormationEntries.Select(entry => entry.PlayerID));
        Assert.Equal(2, s_rules.PenaltyLength);
    }

    [Fact]
    public void Every_effect_can_be_had_and_paid_for()
    {
        var powerups = s_rules.PlayerTypes.Select(type => type.Powerup).ToList();

        Assert.All(powerups, powerup => Assert.True(powerup.IsPowerup && powerup.Cost <= s_rules.PowerupPtsMax));
        // Since the player types are where power-ups come from, equal counts mean that none is
        // defined without a type that carries it.
        Assert.Equal(s_rules.PowerupCount, powerups.Distinct().Count());
        // The type argument is spelled out because the bare lambdas in the list give the compiler
        // no type to infer. Each effect needs at least one power-up that has it.
        Assert.All<Func<PowerupDefinition, bool>>(
            [p => p.BallImmunity, p => p.MoveFieldSkip, p => p.KickFieldSkip, p => p.ActionDelay,
                p => p.ProvokePenalty, p => p.RelayBall, p => p.MoveMask > 0, p => p.KickMask > 0],
            effect => Assert.Contains(powerups, powerup => effect(powerup)));
    }

    [Fact]
    public void Every_field_player_can_lift_the_ball()
    {
        Assert.All(s_rules.PlayerTypes.Where(type => !type.IsGoalkeeper), type => Assert.True(HasHighKick(type)));
    }

    [Fact]
    public void A_power_up_takes_no_tile_away()
    {
        // Mask 0 is the usual one and the others start at 1; each of those is compared with mask 0
        // of the same type.
        foreach (var type in s_rules.PlayerTypes)
        {
            for (var mask = 1; mask < type.KickMasksCount; mask++) AssertWider(type.GetKickMask(0)!, type.GetKickMask(mask)!);
            for (var mask = 1; mask < type.MovementMasksCount; mask++) AssertWider(type.GetMovementMask(0)!, type.GetMovementMask(mask)!);
        }

        static void AssertWider(MatrixMask usual, MatrixMask wide)
        {
            // Coordinates run from the centre, so the same offset is compared in both masks. Only
            // tiles the usual mask allows are checked; the wider mask must hold the same value
            // there and may add others.
            for (var x = -usual.CenterX; x <= usual.CenterX; x++)
            for (var y = -usual.CenterY; y <= usual.CenterY; y++)
                if (usual.GetMaskValueC(x, y, false) is > 0 and var value) Assert.Equal((x, y, value), (x, y, wide.GetMaskValueC(x, y, false)));
        }
    }

    /// <summary>
    /// Walks the square mask by one running number: the remainder gives the column and the quotient
    /// the row, so with a size of 5 cell 7 would be (2, 1). The value 2 marks a high kick.
    /// </summary>
    private static bool HasHighKick(PlayerType type) =>
        Enumerable.Range(0, s_rules.KickSize * s_rules.KickSize).Any(
            cell => type.GetKickMask(0)!.GetMaskValueUL(cell % s_rules.KickSize, cell / s_rules.KickSize, false) == 2);
}
