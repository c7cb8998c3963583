/*
 * Checks sticker sheets by their measurements, and a shirt preview by drawing a frame and sampling
 * its pixels. Each test runs its own headless game.
 */
using SkiaSharp;
using Zendria.Client.Customization;
using Zendria.Client.Foundation;

namespace Zendria.Client.Tests.Customization;

public sealed class PictureTests
{
    [Theory]
    [InlineData("emo-snore", 1)]
    [InlineData("baklja", 4)]
    public void Sticker_sheets_divide_into_whole_frames(string tag, int grid)
    {
        using var host = new CleanGame();
        var sheet = DataWrangler.GetSprite("DataFiles/stickers/" + tag)?.Texture;
        // A missing sheet gives null here, which is not 0, so the test fails instead of skipping
        // it. With a grid of 1 any width passes, and only the square shape and the thumbnail are
        // really tested.
        Assert.Equal(0, sheet?.Width % grid);
        Assert.Equal(sheet?.Width, sheet?.Height);
        Assert.True(DataWrangler.HasSprite($"DataFiles/stickers/thumbs/{tag}-thumb"));
    }

    [Fact]
    public void A_shirt_is_laid_onto_a_flat_garment()
    {
        using var host = new CleanGame(256, 256);
        var root = host.App.Scenes.Active.AddRect("Canvas");
        root.AddComponent<Canvas>();
        var image = root.AddGroup("Shirt").AddComponent<Image>().Centered(Anchor.Center, 0, 0, 1280, 1280);
        var material = PreviewMaterials.PolyRemapped.In(new Color(0, 0, 1), new Color(1, 0, 0));
        Util.SetCustomizationPreview("jersey-shirts", "raglan", false, image, material, material, new Sprite(new PixelTexture(1, 1)));
        host.Step();
        using var picture = host.TakePicture();
        // Raglan sleeves take the second colour: the chest must be blue, the sleeve red, and the
        // corner black because no garment reaches it.
        var (chest, sleeve, outside) = (picture.GetPixel(128, 150), picture.GetPixel(54, 90), picture.GetPixel(10, 240));
        Assert.True(chest.Blue > 180 && chest.Red < 20, $"{chest}");
        Assert.True(sleeve.Red > 180 && sleeve.Blue < 20, $"{sleeve}");
        Assert.Equal(new SKColor(0xFF000000), outside);
        Assert.Empty(host.Errors);
    }
}
