/*
 * Checks the stadium data against StadiumLook.All, looks for the picture and the sounds that each
 * look needs, and measures how well shirts stand out on each pitch. For the last, PaintTiles
 * paints the surface off screen and boils it down to one Lab colour a tile, and each shirt of the
 * palette is compared with each of these.
 */
using Newtonsoft.Json.Linq;
using SkiaSharp;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Core.Customization;

namespace Zendria.Client.Tests.Art;

/// <summary>Whoever adds a stadium to the data is told here what it lacks.</summary>
public sealed class ShippedStadiumTests
{
    /// <summary>An orange shirt on sand is this far away, and easy to see. What was hard to see is nearer.</summary>
    private const float LeastDifference = 11;

    private static readonly string s_assets = AssetFolder.Find();

    [Fact]
    public void Every_stadium_of_the_data_has_a_look_a_picture_and_sounds()
    {
        var known = new CustomizationManager("DataFiles/master-server", false).getNodesForType("stadium-base-types")!.Select(node => node.Tag);
        // Equal sorted lists mean that neither side has a tag the other lacks, nor one twice.
        Assert.Equal(known.Order(), StadiumLook.All.Select(look => look.Tag).Order());

        var arenas = JObject.Parse(File.ReadAllText(Path.Combine(s_assets, "DataFiles/backend/world.json")))["arenas"]!;
        Assert.All(arenas, arena => Assert.Contains(StadiumLook.All, look => look.Tag == (string?)arena["stadium"]));

        Assert.All(StadiumLook.All, look => Assert.True(File.Exists(Path.Combine(s_assets, $"DataFiles/arena-icons/{look.Tag}.png")), look.Tag));
        // The gap is filled with the ground of the look, so looks on the same ground share their
        // four sounds.
        string[] sounds = ["step-{0}-1", "step-{0}-2", "step-{0}-3", "bounce-{0}"];
        Assert.All(
            StadiumLook.All.SelectMany(look => sounds.Select(sound => string.Format(null, sound, look.Ground))),
            sound => Assert.True(File.Exists(Path.Combine(s_assets, $"Sounds/{sound}.ogg")), sound));
    }

    [Fact]
    public void No_shirt_that_the_house_chooses_is_lost_on_a_pitch()
    {
        // Colours whose tags are in KitLook.GroundColors are left out and may come close to a
        // pitch.
        var shirts = new CustomizationManager("DataFiles/master-server", false).getPalette("team-colors")!.Colors
            .Where(color => !KitLook.GroundColors.Contains(color.Tag)).ToList();
        Assert.All(StadiumLook.All, look =>
        {
            var tiles = PaintTiles(look.Surface);
            // Only the lower bound matters here; 200 just closes the range.
            Assert.All(shirts, shirt => Assert.All(tiles, tile =>
                Assert.InRange(LabColor.Difference2000(LabColor.FromRgb(new Vector3(shirt.R, shirt.G, shirt.B) / 255), tile), LeastDifference, 200)));
        });
    }

    /// <summary>The colour of each tile, as seen from afar.</summary>
    private static List<Vector3> PaintTiles(PitchSurface surface)
    {
        var plan = FieldPlan.Default;
        using var near = new SKBitmap(plan.Width * 16, plan.Length * 16);
        using (var canvas = new SKCanvas(near))
        {
            // Scaling comes first, so the shift after it counts in tiles and puts the origin in
            // the middle of the picture. The other way round it would shift by pixels.
            canvas.Scale(16);
            canvas.Translate(plan.HalfWidth, plan.HalfLength);
            // A fixed seed paints the same pitch at each run, so the result can't change by
            // chance.
            surface.Paint(canvas, plan, new SKRect(-plan.HalfWidth, -plan.HalfLength, plan.HalfWidth, plan.HalfLength), new Random(5));
        }
        // Each tile shrinks from 16 by 16 pixels to one. The mipmaps make that one an average
        // instead of a sample of a few pixels.
        using var far = near.Resize(new SKImageInfo(plan.Width, plan.Length), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return [.. far.Pixels.Select(static pixel => LabColor.FromRgb(new Vector3(pixel.Red, pixel.Green, pixel.Blue) / 255))];
    }
}
