/*
 * Checks how pictures and texts are found by path, and which picture a customization preview
 * shows. One test reads a temporary folder through ShippedResources; the others go through
 * DataWrangler to the shipped data or to textures added by the test. Paths use forward slashes and
 * leave out the extension.
 */
using Zendria.Client.Customization;
using Zendria.Client.Foundation;

namespace Zendria.Client.Tests.Foundation;

public sealed class ResourceTests
{
    /// <summary>
    /// Textures added by a test need this exact start, as the preview looks them up by their full
    /// path.
    /// </summary>
    private const string Folder = "DataFiles/master-server/customization/";

    [Fact]
    public void Shipped_pictures_are_textures_and_sprites()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            // The game serves only to make a picture of 3 by 2 pixels, and it is closed before the
            // folder is read.
            using (var host = new CleanGame(3, 2))
            {
                host.SavePicture(Path.Combine(folder.FullName, "Icons", "ball.png"));
            }

            var resources = new ShippedResources(folder.FullName);
            Assert.Equal(["Icons/ball"], resources.Sprites.Search("Icons", "b*"));
            var texture = resources.Textures.Get("Icons/ball", true)!;
            // Sprite and texture must share one object, so the picture is not loaded twice.
            Assert.Same(texture, resources.Sprites.Get("Icons/ball", true)!.Texture);
            var pixels = new byte[3 * 2 * 4];
            texture.CopyPixels(pixels);
            Assert.Equal((3, 2, 255), (texture.Width, texture.Height, pixels[3]));
        }
        finally
        {
            folder.Delete(true);
        }
    }

    [Fact]
    public void Texts_are_searched_with_their_extension_and_found_without()
    {
        Assert.Equal(["DataFiles/default-rules"], DataWrangler.SearchData("DataFiles", "default*.json"));
        Assert.True(DataWrangler.HasData("DataFiles/default-rules"));
        Assert.False(DataWrangler.HasData("DataFiles/default-rules.json"));
        // The pattern has to match the whole extension; a part of .json finds nothing.
        Assert.Empty(DataWrangler.SearchData("DataFiles", "default-rules.jso"));
    }

    [Fact]
    public void A_missing_resource_is_reported_when_wanted()
    {
        using var host = new CleanGame();
        using var log = new LogLines();
        Assert.Null(DataWrangler.GetSprite("no/such", false));
        Assert.Null(DataWrangler.GetSprite("no/such", true));
        // Both calls give null, but only the one that passes true writes a line.
        Assert.Equal(["[RW] Sprite not found for 'no/such'"], log.Lines);
    }

    [Fact]
    public void A_preview_shows_the_picture_the_garment_or_the_unknown_item()
    {
        using var host = new CleanGame();
        var image = host.App.Scenes.Active.AddRect("Item").AddComponent<Image>();
        var (flat, poly) = (new Material("flat"), new Material("poly"));
        var unknown = new Sprite(new PixelTexture(1, 1));
        var wide = new PixelTexture(256, 128);
        var textures = DataWrangler.Instance!.texturesList;
        textures.Add(Folder + "resources/test-hats/cap", () => wide);

        Util.SetCustomizationPreview("test-hats", "none", true, image, flat, poly, unknown);
        Assert.Equal((null, unknown), (image.Material, image.Sprite));

        Util.SetCustomizationPreview("test-hats", "cap", false, image, flat, poly, unknown);
        // The picture is 256 by 128, and the flat preview shows its right half, which starts at
        // 128.
        Assert.Equal((flat, new Rect(128, 0, 128, 128)), (image.Material, image.Sprite!.Rect));

        // With these two mapping pictures present, and true passed below, the garment is drawn
        // through the poly material instead of a sprite.
        textures.Add(Folder + "front-end/preview-mappings/test-hats-uv", () => wide);
        textures.Add(Folder + "front-end/preview-mappings/test-hats-maps", () => wide);
        Util.SetCustomizationPreview("test-hats", "cap", true, image, flat, poly, unknown);
        Assert.Null(image.Sprite);
        Assert.Same(wide, image.Material!.GetTexture("_PrimTex"));
        // The texture went into a material of the image's own; the shared one must stay untouched,
        // or other previews would show this item too.
        Assert.Null(poly.GetTexture("_PrimTex"));
    }
}
