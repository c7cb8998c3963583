namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Draws all figures below it at once. They share one mesh with up to four blend shapes, and each has its own place,
/// weights and the colours "_RemapR", "_RemapG" and "_RemapB". "_Scarf" and "_Cap" are 1
/// for those who wear one, in the colour "_FanColor"; "_Scarf" is 2 for those who hold it in their hands.
/// </summary>
public sealed class CrowdRenderer : Renderer
{
    internal IReadOnlyList<SkinnedMeshRenderer> Figures { get; private set; } = [];

    /// <summary>How far the three colours fade to grey, 0 to 1. "_FanColor" doesn't.</summary>
    public float Calm { get; set; }

    protected override void OnCreated()
    {
        Figures = Object.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true);
        foreach (var figure in Figures) figure.IsPartOfCrowd = true;
    }
}
