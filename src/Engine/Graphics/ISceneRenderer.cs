namespace Zendria.Engine.Graphics;

/// <summary>Draws the 3D scene. Called before the flat layers.</summary>
public interface ISceneRenderer
{
    /// <returns>Whether it has filled the whole picture.</returns>
    bool Draw(int width, int height);
}
