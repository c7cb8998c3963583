namespace Zendria.Engine.Graphics;

/// <summary>Draws the 3D scene. Called between raylib's begin and end of a picture, before the flat layers.</summary>
public interface ISceneRenderer
{
    void Draw(int width, int height);
}
