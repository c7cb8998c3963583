/*
 * Shows a customization item on an image in one of three ways. Without a picture it is the unknown
 * sprite, without both mapping textures a square cut from the picture, and otherwise a garment
 * painted by a material of its own. Each way sets material and sprite together, so an image used
 * again keeps nothing of the item before.
 */
namespace Zendria.Client.Customization;

/// <summary>The customization preview of <see cref="Util"/>.</summary>
public static class PreviewUtil
{
    private const string Mappings = "DataFiles/master-server/customization/front-end/preview-mappings/";

    extension(Util)
    {
        /// <summary>Shows a customization item: painted onto a flat garment where there is one, else its picture.</summary>
        public static void SetCustomizationPreview(
            string type, string tag, bool useLargeTextures, Image image,
            Material remappedMaterial, Material polyRemappedMaterial, Sprite sprUnknown)
        {
            var item = $"{LayerPicture.Folder}{type}/{tag}";
            // A shirt's body lies under "-main"; its sleeves are fetched separately below.
            if (FindPicture(type == "jersey-shirts" ? item + "-main" : item, useLargeTextures) is not { } picture)
            {
                (image.Material, image.Sprite) = (null, sprUnknown);
                return;
            }

            var uv = DataWrangler.GetTexture($"{Mappings}{type}-uv", false);
            var maps = DataWrangler.GetTexture($"{Mappings}{type}-maps", false);
            if (uv is null || maps is null)
            {
                (image.Material, image.Sprite) = (remappedMaterial, CutSquare(picture));
                return;
            }

            // A copy, because the textures set below belong to this item alone and the caller's
            // material may serve others.
            var material = polyRemappedMaterial.Copy();
            material.SetTexture("_PrimTex", picture);
            // Only shirts have sleeves to miss.
            material.SetTexture("_AuxTex", DataWrangler.GetTexture(item + "-sleeve", type == "jersey-shirts"));
            material.SetTexture("_MainTex", uv);
            material.SetTexture("_MaskTex", maps);
            (image.Material, image.Sprite) = (material, null);
        }
    }

    /// <summary>
    /// The small picture falls back to the full one: "x-thumb" first, then "x".
    /// </summary>
    private static Texture? FindPicture(string path, bool large) =>
        DataWrangler.GetTexture(large ? path : path + "-thumb") ?? DataWrangler.GetTexture(path);

    // The picture's last square shows the front.
    private static Sprite CutSquare(Texture picture)
    {
        // A picture of 1024 by 256 gives a square of 256 that starts at 768; a square picture is
        // shown whole.
        var side = Math.Min(picture.Width, picture.Height);
        return new Sprite(picture, new Rect(picture.Width - side, 0, side, side));
    }
}
