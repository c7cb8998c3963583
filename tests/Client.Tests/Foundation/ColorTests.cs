/*
 * Checks the colour arithmetic of Util: distances between Lab colours, the way from RGB to Lab and
 * back, the sweep of highlights, and the colours taken from a kit. Lab colours travel as vectors
 * with L, a and b in X, Y and Z. Computed values are mostly compared within a small tolerance,
 * while presets and fallbacks must match exactly.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.Foundation;
using Zendria.Core.Customization;

namespace Zendria.Client.Tests.Foundation;

public sealed class ColorTests
{
    [Theory]
    [InlineData(50, 2.5f, 0, 73, 25, -18, 27.1492f)]
    [InlineData(50, 2.5f, 0, 50, 0, -2.5f, 4.3065f)]
    [InlineData(50, 2.6772f, -79.7751f, 50, 0, -82.7485f, 2.0425f)]
    [InlineData(50, 2, 3, 50, 2, 3, 0)]
    public void Colours_differ_as_the_published_pairs_do(
        float l1, float a1, float b1, float l2, float a2, float b2, float expected) =>
        Assert.Equal(expected, Util.deltaE2k(new Vector3(l1, a1, b1), new Vector3(l2, a2, b2)), 0.0005f);

    [Fact]
    public void Colours_survive_the_way_through_lab()
    {
        var color = new Color(0.2f, 0.6f, 0.9f);
        var back = Util.lab2rgb(Util.rgb2lab(color));
        Assert.True(Vector3.Distance(new(color.R, color.G, color.B), new(back.R, back.G, back.B)) < 0.002f);
        Assert.Equal(100, Util.rgb2lab(Color.White).X, 0.01f);
        // So strong an a lies outside what RGB can show; green would fall below 0 and must be cut
        // off there.
        Assert.Equal(0, Util.lab2rgb(new Vector3(50, 200, 0)).G);
        Assert.Equal(0, Util.deltaE(new Vector3(50, 2, 3), new Vector3(50, 2, 3)));
    }

    [Fact]
    public void Highlights_sweep_from_magenta_to_yellow_and_back()
    {
        Assert.Equal(new Color(1, 0, 1), Util.powerColor(0));
        // Halfway to 0.2, blue lies between 1 and 4/255, which is about 0.508 and within the
        // tolerance.
        Assert.Equal(0.5f, Util.powerColor(0.1f).B, 0.02f);
        Assert.Equal(new Color(1, 235 / 255f, 4 / 255f), Util.powerColor(0.2f));
    }

    [Fact]
    public void A_shirt_gives_its_colours_and_a_readable_one()
    {
        // Without a kit there are fixed colours to fall back on: magenta, light green and black.
        Util.computeTeamColors(null, "jersey-primary", out var primary, out var secondary, out var contrast);
        Assert.Equal((new Color(1, 0, 1), new Color(0.5f, 1, 0.5f), Color.Black), (primary, secondary, contrast));
        // Both colours have full green, so it is the added red that makes yellow count as bright.
        Assert.True(Util.isBright(new Color(1, 1, 0)));
        Assert.False(Util.isBright(new Color(0, 1, 0)));

        var manager = new CustomizationManager("DataFiles/master-server", false);
        var kit = new CustomizationInstance(manager, manager.TeamCustomizationScheme!, true);
        var shirt = kit.getSlotData("jersey-shirt", "jersey-primary")!;
        Util.computeTeamColors(kit, "jersey-primary", out primary, out _, out contrast);
        Assert.Equal(Util.fromPreset(shirt.getColor("primary")), primary);
        // The contrast depends on the shirt's primary colour: black on a bright one, otherwise
        // white.
        Assert.Equal(Util.isBright(primary) ? Color.Black : Color.White, contrast);
        Assert.Equal(new Color(1, 128 / 255f, 0), Util.fromPreset(new PresetColor(JObject.Parse(
            """{"tag":"o","name":"O","rgb":"#ff8000","flags":""}"""))));
    }
}
