using Zendria.Client.Foundation;
using Zendria.Core.Foundation;
using Zendria.Core.Model;

namespace Zendria.Client.Tests.Customization;

public sealed class PictureTests
{
    [Fact]
    public void Every_power_up_has_an_icon()
    {
        var rules = new GameRules(JsonText.ParseObject(Util.loadDataAsset("DataFiles/default-rules")));
        var icons = Enumerable.Range(0, rules.PowerupCount).Select(i => rules.GetPowerupByOrdinal(i).FrontEndIcon).ToList();
        Assert.NotEmpty(icons);
        Assert.All(icons, icon => Assert.True(DataWrangler.HasSprite("DataFiles/powerup-icons/" + icon), icon));
    }

    [Theory]
    [InlineData("emo-snore", 1)]
    [InlineData("baklja", 4)]
    public void Sticker_sheets_divide_into_whole_frames(string tag, int grid)
    {
        var sheet = DataWrangler.GetSprite("DataFiles/stickers/" + tag)?.Texture;
        Assert.Equal(0, sheet?.Width % grid);
        Assert.Equal(sheet?.Width, sheet?.Height);
        Assert.True(DataWrangler.HasSprite($"DataFiles/stickers/thumbs/{tag}-thumb"));
    }
}
