namespace Zendria.Engine.Graphics;

/// <summary>Draws over the 3D scene. The canvas has its origin at the top left and one unit per pixel.</summary>
public interface IFlatLayer
{
    void Draw(SKCanvas canvas, int width, int height);
}
