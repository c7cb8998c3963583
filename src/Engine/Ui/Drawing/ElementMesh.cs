using System.Diagnostics.CodeAnalysis;

namespace Zendria.Engine.Ui;

/// <summary>
/// Triangles at the element's place in the draw order, in its own coordinates (origin at the pivot, y up).
/// The owner may rewrite the arrays every frame.
/// </summary>
[SuppressMessage("Design", "CA1001", Justification = "The paint goes with the object.")]
public sealed class ElementMesh : Graphic
{
    private SKPoint[] _points = [];
    private SKPoint[] _uvs = [];
    private SKColor[] _colors = [];
    private SKPaint? _paint;
    private (SKImage? Image, Material? Material, int Version, SKRect Box, float Scale) _look;

    public Vector2[] Positions { get; set; } = [];

    /// <summary>One per position, multiplied with the texture.</summary>
    public Color[] Colors { get; set; } = [];

    /// <summary>One per position, as fractions from the lower left corner of the texture.</summary>
    public Vector2[] Uvs { get; set; } = [];

    public ushort[] Triangles { get; set; } = [];

    public Texture? Texture { get; set; }

    public Material? Material { get; set; }

    protected internal override void Draw(DrawContext context)
    {
        var alpha = AlphaIn(context);
        if (Triangles.Length == 0 || alpha <= 0) return;
        Convert(ShownColor with { A = alpha });
        var image = Texture == null ? null : FlatCopy.Of(Texture);
        context.Canvas.SetMatrix(context.Matrix);
        context.Canvas.DrawVertices(
            SKVertexMode.Triangles, _points, image == null ? null : _uvs, _colors, SKBlendMode.Modulate, Triangles,
            FindPaint(image, context.Box, context.Matrix.MapRadius(1)));
        context.Canvas.ResetMatrix();
    }

    protected override void OnDestroyed() => DropPaint();

    /// <summary>The paint of the last frame, as long as nothing but the triangles has changed.</summary>
    private SKPaint FindPaint(SKImage? image, SKRect box, float scale)
    {
        // Only a material's effect depends on the scale; without one a growing mesh keeps its paint.
        var look = (image, Material, Material?.Version ?? 0, box, Material == null ? 0 : scale);
        if (_paint != null && look == _look) return _paint;
        DropPaint();
        using var shader = image?.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        _paint = new SKPaint { IsAntialias = true, Color = SKColors.White, Shader = shader };
        FlatShaders.Apply(_paint, Material, box, scale);
        _look = look;
        return _paint;
    }

    private void DropPaint()
    {
        _paint?.Dispose();
        _paint = null;
    }

    private void Convert(Color color)
    {
        var count = Positions.Length;
        if (_points.Length != count) (_points, _uvs, _colors) = (new SKPoint[count], new SKPoint[count], new SKColor[count]);
        var rect = Object.Rect.Rect;
        var size = new Vector2(Texture?.Width ?? 0, Texture?.Height ?? 0);
        for (var i = 0; i < count; i++)
        {
            _points[i] = new SKPoint(Positions[i].X - rect.Min.X, rect.Max.Y - Positions[i].Y);
            _colors[i] = ((i < Colors.Length ? Colors[i] : Color.White) * color).ToSkia();
            if (i < Uvs.Length) _uvs[i] = new SKPoint(Uvs[i].X * size.X, (1 - Uvs[i].Y) * size.Y);
        }
    }
}
