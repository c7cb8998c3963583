namespace Zendria.Engine.Ui;

/// <summary>Something visible that fills its object's rectangle. Graphics are drawn in tree order.</summary>
public abstract class Graphic : Component
{
    /// <summary>Colours the graphic; alpha fades it. Parts above 1 count as 1.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>False lets the pointer through to whatever lies below.</summary>
    public bool CatchesPointer { get; set; } = true;

    /// <summary>A second colour on top, for controls that show their state.</summary>
    internal Color Tint { get; set; } = Color.White;

    protected Color ShownColor => Color * Tint;

    /// <summary>How opaque the graphic is drawn, with the groups above it.</summary>
    protected float AlphaIn(DrawContext context) => Math.Min(1, ShownColor.A) * context.Alpha;

    protected internal abstract void Draw(DrawContext context);
}
