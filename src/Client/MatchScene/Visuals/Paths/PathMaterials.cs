namespace Zendria.Client.MatchScene.Visuals.Paths;

/// <summary>Materials of what lies flat on the pitch and shows orders.</summary>
internal static class PathMaterials
{
    // What has been ordered can be followed even behind a crowd.
    private const float SeenThrough = 0.3f;

    public static Material Make(string name, Color color)
    {
        var material = new Material(ShaderNames.Flat) { MainTexture = DataWrangler.GetTexture("Pictures/paths/" + name), Color = color };
        material.SetFloat(Renderer.ThroughSolids, SeenThrough);
        return material;
    }
}
