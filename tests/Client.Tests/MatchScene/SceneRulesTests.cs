/*
 * Pins the cosmetic rules of a match: repeatable chance, kit clashes and ring colours. Most
 * expectations are fixed numbers or brightness ranges, and the kit and ring tests share the Luma
 * helper.
 */
using Zendria.Client.Foundation;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Customization;

namespace Zendria.Client.Tests.MatchScene;

public sealed class SceneRulesTests
{
    /// <summary>
    /// The literals fix the hash for one seed, so a changed algorithm fails even if it is still
    /// deterministic.
    /// </summary>
    [Fact]
    public void Both_players_of_a_match_see_the_same_chance() => Assert.Equal(
        [45, 38, 2, 81, 41, 65, 46, 70], Enumerable.Range(0, 8).Select(static salt => CosmeticRandom.Hash(12345, 3, salt) % 100));

    [Fact]
    public void The_opponent_changes_when_both_kits_look_alike()
    {
        var rules = GameRules.LoadShipped();
        rules.SetAsDefault();
        _ = new CustomizationManager("DataFiles/master-server", registerInstance: true);
        UserTeam.CreateDefaultTeam(rules, "One", out var team, out _);
        var own = Util.fromPreset(team.Customization?.getSlotData("jersey-shirt", "jersey-primary")?.getColor("primary"));
        // The same team plays both sides, so a clash is certain; a bright primary calls for black,
        // a dark one for white.
        var against = Luma(own) > 0.5f ? PlayerWrangler.ColorsOverride.ForceBlack : PlayerWrangler.ColorsOverride.ForceWhite;
        Assert.Equal((PlayerWrangler.ColorsOverride.DontTouch, against), KitClash.Resolve(team, team, UserSide.Home));
        Assert.Equal((PlayerWrangler.ColorsOverride.DontTouch, against), KitClash.Resolve(team, team, UserSide.Spectator));
        // The viewer's own side keeps its colours, so an away viewer sees the first entry change;
        // spectators are treated like home.
        Assert.Equal((against, PlayerWrangler.ColorsOverride.DontTouch), KitClash.Resolve(team, team, UserSide.Away));
    }

    /// <summary>
    /// Both limits are exclusive: 25 + 35 = 60 passes, 25 + 34.9 clashes on the sum, and 24.9
    /// clashes alone although its sum is 84.9.
    /// </summary>
    [Theory]
    [InlineData(0, 60, true)]
    [InlineData(24.9f, 60, true)]
    [InlineData(25, 35, false)]
    [InlineData(25, 34.9f, true)]
    public void Kits_clash_below_a_sum_or_by_their_first_colours_alone(float first, float others, bool clashes) =>
        Assert.Equal(clashes, KitClash.Clashes([first, others, 0, 0]));

    [Theory]
    [InlineData("6b1229", "12603a")]
    [InlineData("ffffff", "1b1d21")]
    [InlineData("ffffff", "ffffff")]
    [InlineData("1b1d21", "1b1d21")]
    public void Rings_stand_out_from_light_and_dark_plates(string own, string other)
    {
        var (first, second) = (Parse(own), Parse(other));
        // White has luma 1, above the 0.75 limit, so a white team cannot keep its own colour on a
        // light plate.
        Assert.InRange(Luma(TeamDisc.ChooseOnLight(new(first, first, Color.Black))), 0, 0.75f);
        Assert.InRange(Luma(TeamDisc.ChooseOnDark(second)), 0.35f, 1);

        static Color Parse(string text) => Color.Hex(Convert.ToUInt32(text, 16));
    }

    private static float Luma(Color color) => 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;
}
