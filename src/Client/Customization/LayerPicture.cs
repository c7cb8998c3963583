using Zendria.Core.Customization;

namespace Zendria.Client.Customization;

/// <summary>What the painters of kits and crests share: where layer pictures lie and how they are coloured.</summary>
internal static class LayerPicture
{
    public const string Folder = "DataFiles/master-server/customization/resources/";

    public static Material NewMaterial() => new(FlatShaders.Remap);

    /// <summary>Crests are drawings with light and outlines, kits are plain cloth.</summary>
    public static Material NewCrestMaterial() => new(FlatShaders.Drawn);

    public static string PathOf(CustomizationTarget target, ResourceNode node) =>
        $"{Folder}{node.SwitchableType}/{node.Tag}{target.SourceSuffix}";

    /// <summary>White for a colour that wasn't chosen.</summary>
    public static Color ToColor(PresetColor? preset) =>
        preset is null ? Color.White : Util.fromPreset(preset);

    public static void SetColors(Material material, Color red, Color green, Color blue)
    {
        material.SetColor(FlatShaders.Red, red);
        material.SetColor(FlatShaders.Green, green);
        material.SetColor(FlatShaders.Blue, blue);
    }

    /// <summary>Empties the image and frees what it showed.</summary>
    public static void Unload(this RawImage image)
    {
        var texture = image.Texture;
        image.Texture = null;
        texture?.Dispose();
    }
}
