namespace Zendria.Engine.Graphics3D;

/// <summary>Something that the 3D scene shows while it runs.</summary>
public abstract class Renderer : Component
{
    /// <summary>Of a see-through material: how strongly it also shows through whatever stands before it, from 0 to 1.</summary>
    public const string ThroughSolids = "_Through";

    public Material Material { get; set; } = new(ShaderNames.Surface);

    internal bool IsFlat => Material.Shader is ShaderNames.Flat or ShaderNames.Glow;

    protected override void OnRunningChanged(bool running) => World3D.Of(App).Renderers.Set(this, running);
}
