namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Draws all figures below it at once. They share one mesh with up to four blend shapes, and each has its own place,
/// weights and the colours "_RemapR", "_RemapG" and "_RemapB". "_Scarf" and "_Cap" are 1 for those who wear one, in the colour "_FanColor".
/// </summary>
public sealed class CrowdRenderer : Renderer
{
    internal IReadOnlyList<SkinnedMeshRenderer> Figures { get; private set; } = [];

    protected override void OnCreated()
    {
        Figures = Object.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true);
        foreach (var figure in Figures) figure.IsPartOfCrowd = true;
    }
}
