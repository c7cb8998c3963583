namespace Zendria.Client.MatchScene.Visuals.Paths;

/// <summary>Materials of what lies flat on the pitch and shows orders.</summary>
internal static class PathMaterials
{
    public static Material Make(string name, Color color) =>
        new(ShaderNames.Flat) { MainTexture = DataWrangler.GetTexture("Pictures/paths/" + name), Color = color };
}
