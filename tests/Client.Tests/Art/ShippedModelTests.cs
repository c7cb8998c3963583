/*
 * Loads the shipped models and checks that each body, in both its sizes, takes the clips of the
 * one shared model, and that those clips are the ones players.json lists.
 */
using Newtonsoft.Json.Linq;
using Zendria.Engine.Graphics3D;

namespace Zendria.Client.Tests.Art;

/// <summary>The models that the art scripts make have to fit each other and the game.</summary>
public sealed class ShippedModelTests
{
    private const string Bodies = "DataFiles/master-server/customization/resources/player-bodies";
    private static readonly string s_assets = AssetFolder.Find();

    [Theory]
    [InlineData("NapadTelo")]
    [InlineData("OdbranaBody")]
    [InlineData("BrisomoTelo")]
    [InlineData("GolmanTelo")]
    public void Bodies_wear_a_kit_and_move_by_the_shared_clips(string tag)
    {
        var clips = Load("Models/player-clips");
        foreach (var name in new[] { tag, $"{tag}-small" })
        {
            var body = Load($"{Bodies}/{name}").WithClipsOf(clips);
            // The order counts as well: the part named after the tag comes first, the skin second.
            Assert.Equal([tag, "Skin"], body.Parts.Select(part => part.Name));
            var heights = body.Parts.SelectMany(part => part.Mesh.Vertices).Select(vertex => vertex.Y).ToArray();
            // Taken over the vertices of both parts, the lowest point has to lie on the ground, at
            // 0 give or take a hundredth.
            Assert.InRange(heights.Min(), -0.01f, 0.01f);
            // The small variant has to keep to the same range of heights as the other.
            Assert.InRange(heights.Max(), 0.74f, 0.80f);
        }
    }

    [Fact]
    public void Listed_clips_are_there_and_meet_the_ball_in_time()
    {
        var clips = Load("Models/player-clips");
        var listed = (JObject)JObject.Parse(File.ReadAllText(Path.Combine(s_assets, "Models/players.json")))["clips"]!;

        // Both lists are sorted and compared whole, so a clip that is missing on either side
        // fails.
        Assert.Equal(listed.Properties().Select(clip => clip.Name).Order(), clips.Clips.Select(clip => clip.Name).Order());
        Assert.All(["KickLow", "KickHigh", "Header", "KeeperCatch", "KeeperDiveLeft", "KeeperDiveRight"],
            name => Assert.Equal(0.25, (double)listed[name]!["contact"]!));
    }

    private static Model Load(string path) => Model.Load(Path.Combine(s_assets, path + ".glb"));
}
