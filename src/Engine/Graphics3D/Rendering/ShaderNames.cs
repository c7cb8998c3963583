namespace Zendria.Engine.Graphics3D;

/// <summary>
/// The shaders that a material can name. All take "_Color" and the main texture; the lit ones also take "_RimColor",
/// "_RimFactor", "_Gloss", and "_Bold" for a stronger outline; <see cref="Surface"/> also takes "_Metal", which polishes it.
/// </summary>
public static class ShaderNames
{
    /// <summary>Lit. The mesh's vertex colours tell how open each place lies to the sky.</summary>
    public const string Surface = "surface";

    /// <summary>Lit, with the mesh's vertex colours as paint and their alpha as openness.</summary>
    public const string Painted = "painted";

    /// <summary>
    /// Lit, for meshes without bones. Red, green and blue of the main texture pick the colours "_RemapR", "_RemapG" and
    /// "_RemapB". The interface knows a shader of the same name.
    /// </summary>
    public const string Remap = FlatShaders.Remap;

    /// <summary>The level ground that shadows fall on.</summary>
    public const string Ground = "ground";

    /// <summary>Unlit and see-through. Flat markers are drawn from the ground up, all else from far to near. Takes "_TintColor" too.</summary>
    public const string Flat = "flat";

    /// <summary>Like <see cref="Flat"/>, but it only adds light.</summary>
    public const string Glow = "glow";
}
