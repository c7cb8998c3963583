namespace Zendria.Client.MatchScene.Visuals.Paths;

/// <summary>Materials of what lies flat on the pitch and shows orders.</summary>
internal static class PathMaterials
{
    private const float SeenThrough = 0.55f;

    public static Material Make(string name, Color color) =>
        new(ShaderNames.Flat) { MainTexture = DataWrangler.GetTexture("Pictures/paths/" + name), Color = color };

    /// <summary>What has been ordered can be followed even behind a crowd.</summary>
    public static Material MakeSeenThrough(string name, Color color)
    {
        var material = Make(name, color);
        material.SetFloat(Renderer.ThroughSolids, SeenThrough);
        return material;
    }
}
