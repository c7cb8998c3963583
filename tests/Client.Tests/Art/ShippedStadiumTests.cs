using Newtonsoft.Json.Linq;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Core.Customization;

namespace Zendria.Client.Tests.Art;

/// <summary>Whoever adds a stadium to the data is told here what it lacks.</summary>
public sealed class ShippedStadiumTests
{
    private static readonly string s_assets = AssetFolder.Find();

    [Fact]
    public void Every_stadium_of_the_data_has_a_look_a_picture_and_sounds()
    {
        var known = new CustomizationManager("DataFiles/master-server", false).getNodesForType("stadium-base-types")!.Select(node => node.Tag);
        Assert.Equal(known.Order(), StadiumLook.All.Select(look => look.Tag).Order());

        var arenas = JObject.Parse(File.ReadAllText(Path.Combine(s_assets, "DataFiles/backend/world.json")))["arenas"]!;
        Assert.All(arenas, arena => Assert.Contains(StadiumLook.All, look => look.Tag == (string?)arena["stadium"]));

        Assert.All(StadiumLook.All, look => Assert.True(File.Exists(Path.Combine(s_assets, $"DataFiles/arena-icons/{look.Tag}.png")), look.Tag));
        string[] sounds = ["step-{0}-1", "step-{0}-2", "step-{0}-3", "bounce-{0}"];
        Assert.All(
            StadiumLook.All.SelectMany(look => sounds.Select(sound => string.Format(null, sound, look.Ground))),
            sound => Assert.True(File.Exists(Path.Combine(s_assets, $"Sounds/{sound}.ogg")), sound));
    }
}
