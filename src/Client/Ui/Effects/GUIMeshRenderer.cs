namespace Zendria.Client.Ui.Effects;

/// <summary>Hands a shape to the mesh element of its object, every frame, so that it may change.</summary>
public sealed class GUIMeshRenderer : Component
{
    private ElementMesh? _renderer;

    public FlatMesh? mesh { get; set; }

    public Material? material { get; set; }

    public Texture? texture { get; set; }

    protected override void OnCreated() => _renderer = Object.GetComponent<ElementMesh>();

    protected override void OnFrame()
    {
        if (mesh is not { } shape || _renderer is not { } target) return;
        target.Positions = shape.Positions;
        target.Colors = shape.Colors;
        target.Uvs = shape.Uvs;
        target.Triangles = shape.Triangles;
        (target.Material, target.Texture) = (material, texture);
    }
}
