namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Draws all figures below it at once. They share one mesh with up to four blend shapes, and each has its own place,
/// weights and the colours "_RemapR", "_RemapG" and "_RemapB". "_Covered" is how much of the first one hides under the colour "_Cover".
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
