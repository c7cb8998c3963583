/*
 * Pins down the rules by which colours and cosmetic chances are chosen, without building a scene.
 * Dress turns short descriptions such as "plain royal white" into the shirts of a team, which
 * KitClash then compares; Parse does the same for the ring colours given to TeamDisc, and Luma
 * measures how bright the chosen ones are. KitClash.Resolve answers with a pair, home first and
 * away second, and the side that watches decides which of the two may change.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Customization;
using Zendria.Gallery.Kits;

namespace Zendria.Client.MatchScene.Tests;

public sealed class SceneRulesTests
{
    /// <summary>
    /// The numbers are exact results for salts 0 to 7, reduced to 0 to 99. Any change to the hash,
    /// even an equally random one, fails here, as two clients that hash differently would show
    /// different things.
    /// </summary>
    [Fact]
    public void Both_players_of_a_match_see_the_same_chance() => Assert.Equal(
        [45, 38, 2, 81, 41, 65, 46, 70], Enumerable.Range(0, 8).Select(static salt => CosmeticRandom.Hash(12345, 3, salt) % 100));

    [Theory]
    [InlineData("plain royal white", PlayerWrangler.ColorsOverride.ForceWhite)]
    [InlineData("plain sunshine white", PlayerWrangler.ColorsOverride.ForceBlack)]
    public void The_opponent_changes_when_both_kits_look_alike(string shirt, PlayerWrangler.ColorsOverride against)
    {
        // One team plays itself, so the shirts are certain to clash, and the only question left is
        // who changes and into what.
        var team = Dress(shirt, "plain lavender white");
        Assert.Equal((PlayerWrangler.ColorsOverride.DontTouch, against), KitClash.Resolve(team, team, UserSide.Home));
        Assert.Equal((PlayerWrangler.ColorsOverride.DontTouch, against), KitClash.Resolve(team, team, UserSide.Spectator));
        // Whoever watches keeps the own colours: for the away side it is the home team that
        // changes. A spectator is treated like the home side.
        Assert.Equal((against, PlayerWrangler.ColorsOverride.DontTouch), KitClash.Resolve(team, team, UserSide.Away));
    }

    /// <summary>
    /// Each shirt is a pattern followed by its colours. The order of the colours does not matter
    /// for scarlet and white stripes, and white shared by two striped shirts is not enough for a
    /// clash.
    /// </summary>
    [Theory]
    // Grey with orange, and orange: everybody calls both orange.
    [InlineData("hoops slate tangerine", "plain tangerine white", true)]
    [InlineData("halves tangerine claret", "hoops tangerine sunshine", true)]
    [InlineData("stripes scarlet white", "stripes white scarlet", true)]
    // Dark and light green, dark and light blue.
    [InlineData("plain forest white", "chevron clover claret", true)]
    [InlineData("plain royal white", "plain azure white", true)]
    [InlineData("stripes scarlet white", "stripes royal white", false)]
    [InlineData("plain scarlet white", "plain sky black", false)]
    public void Shirts_clash_by_what_one_sees_of_them(string home, string away, bool clashes)
    {
        var (own, other) = (Dress(home, "plain black black"), Dress(away, "plain lavender white"));
        // Seen from home it is the away team that would change, so an override there is the sign
        // of a clash.
        Assert.Equal(clashes, KitClash.Resolve(own, other, UserSide.Home).Away != PlayerWrangler.ColorsOverride.DontTouch);
    }

    [Fact]
    public void A_goalkeeper_in_the_other_sides_colour_changes_alone()
    {
        // The teams wear scarlet and azure, which differ. The own goalkeeper's royal is a blue
        // like the opponents' azure, while the other goalkeeper's sunshine is far from scarlet.
        var (own, other) = (Dress("plain scarlet white", "plain royal white"), Dress("plain azure white", "plain sunshine black"));
        Assert.Equal(default, KitClash.Resolve(own, other, UserSide.Home));
        Assert.NotEqual(PlayerWrangler.ColorsOverride.DontTouch, KitClash.ResolveKeeper(own, default, other, default));
        Assert.Equal(PlayerWrangler.ColorsOverride.DontTouch, KitClash.ResolveKeeper(other, default, own, default));
    }

    /// <summary>
    /// In both rows the goalkeeper wears the opponents' shirt and has to change. His own players
    /// are white in the first and black in the second, so he must get the opposite, or he would
    /// look like them instead.
    /// </summary>
    [Theory]
    [InlineData("plain white white", "plain royal white", "plain royal white", PlayerWrangler.ColorsOverride.ForceBlack)]
    [InlineData("plain black black", "plain sunshine black", "plain sunshine black", PlayerWrangler.ColorsOverride.ForceWhite)]
    public void A_goalkeeper_who_changes_looks_like_neither_team(string players, string keeper, string opponents, PlayerWrangler.ColorsOverride wears) =>
        Assert.Equal(wears, KitClash.ResolveKeeper(Dress(players, keeper), default, Dress(opponents, "plain lavender white"), default));

    /// <summary>
    /// In the first row the kit's first colour is too close to the own ring, so the second is
    /// taken; in the next the first colour differs already and stays.
    /// </summary>
    [Theory]
    // Brown with light in it is orange.
    [InlineData("ffb020", "6b3f26", "2a8fe0", "2a8fe0")]
    [InlineData("ffb020", "2a8fe0", "ffffff", "2a8fe0")]
    public void The_sides_rings_are_told_apart(string own, string first, string second, string ring)
    {
        var kit = new TeamColors(Parse(first), Parse(second), Color.White);
        Assert.Equal((Parse(own), Parse(ring)), TeamDisc.ChooseRings(new(Parse(own), Color.White, Color.Black), kit));
    }

    /// <summary>
    /// The rows include the hardest cases: white has a luma of 1 and must be darkened for a light
    /// plate, and 1b1d21 has about 0.11 and must be lightened for a dark one.
    /// </summary>
    [Theory]
    [InlineData("6b1229", "12603a")]
    [InlineData("ffffff", "1b1d21")]
    [InlineData("ffffff", "ffffff")]
    [InlineData("1b1d21", "1b1d21")]
    public void Rings_stand_out_from_light_and_dark_plates(string own, string other)
    {
        var (first, second) = (Parse(own), Parse(other));
        Assert.InRange(Luma(TeamDisc.ChooseOnLight(new(first, first, Color.Black))), 0, 0.75f);
        Assert.InRange(Luma(TeamDisc.ChooseOnDark(second)), 0.35f, 1);
    }

    private static Color Parse(string text) => Color.Hex(Convert.ToUInt32(text, 16));

    /// <summary>
    /// The first description dresses the players, the second the goalkeeper. Zip stops at the
    /// shorter side, so a missing second one would leave the goalkeeper as the team was created.
    /// </summary>
    private static UserTeam Dress(params string[] shirts)
    {
        var team = RandomTeam.Create(1);
        foreach (var (set, shirt) in new[] { KitLook.PlayersSet, KitLook.GoalkeeperSet }.Zip(shirts))
        {
            var (parts, slot) = (shirt.Split(' '), team.Customization!.getSlotData("jersey-shirt", set)!);
            slot.ChosenNode = CustomizationManager.Instance!.getResourceNode("jersey-shirts", parts[0]);
            // The words after the pattern go to the colour slots in order: "hoops slate tangerine"
            // puts slate into the first slot and tangerine into the second.
            foreach (var (color, tag) in slot.BaseSlot.ColorSlots.Zip(parts.Skip(1)))
                slot.SetColor(color, CustomizationManager.Instance.getPalette(color.PaletteTag)!.getColorByTag(tag)!);
        }
        return team;
    }

    /// <summary>
    /// The weights add up to 1, so the result stays between 0 and 1 for components in that range.
    /// </summary>
    private static float Luma(Color color) => 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;
}
