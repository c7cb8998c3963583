namespace Zendria.Engine.Graphics.Flat;

/// <summary>How a text looks. Outline and drop are shares of the size, so a style scales as a whole.</summary>
public sealed record TextStyle(FontFace Face, float Size, Color Color)
{
    public Color? LowerColor { get; init; }
    public Color OutlineColor { get; init; }
    public float Outline { get; init; }
    public float Drop { get; init; }
    public float Spacing { get; init; }
    public float LineHeight { get; init; } = 1.15f;
}
