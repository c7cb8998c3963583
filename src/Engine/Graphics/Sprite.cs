namespace Zendria.Engine.Graphics;

/// <summary>A part of a texture: a rectangle in pixels from the lower left corner.</summary>
public sealed class Sprite(Texture texture, Rect rect)
{
    public Sprite(Texture texture)
        : this(texture, new Rect(0, 0, texture.Width, texture.Height))
    {
    }

    public Texture Texture => texture;

    public Rect Rect => rect;
}
