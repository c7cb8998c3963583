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
    /// <summary>Shows every letter as a capital, however the text is written.</summary>
    public bool Capitals { get; init; }
    /// <summary>Texts too long for their place shrink down to this size before they are cut.</summary>
    public float Smallest { get; init; } = 14;
    /// <summary>Lines that a text too long for its place may take; 0 for as many as fit.</summary>
    public int MostLines { get; init; }
}
