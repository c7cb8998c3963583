namespace Zendria.Engine.Graphics;

/// <summary>A part of a texture: a rectangle in pixels from the lower left corner, and a pivot in fractions of it.</summary>
public sealed class Sprite(Texture texture, Rect rect, Vector2 pivot)
{
    public Sprite(Texture texture)
        : this(texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(0.5f))
    {
    }

    public Texture Texture => texture;

    public Rect Rect => rect;

    public Vector2 Pivot => pivot;
}
