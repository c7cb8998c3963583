namespace Zendria.Client.Customization;

/// <summary>The materials with which lists show customization items. Copy one and set its colours.</summary>
public static class PreviewMaterials
{
    /// <summary>For pictures that show the item as it is.</summary>
    public static Material Remapped { get; } = LayerPicture.NewCrestMaterial();

    /// <summary>For pictures that are laid onto a flat garment.</summary>
    public static Material PolyRemapped { get; } = new(FlatShaders.Mapped);

    /// <summary>The material in two colours, and gold.</summary>
    public static Material In(this Material material, Color first, Color second)
    {
        var colored = material.Copy();
        SetColors(colored, first, second);
        return colored;
    }

    public static void SetColors(Material material, Color first, Color second) =>
        LayerPicture.SetColors(material, first, second, CrestLayer.Gold);
}
