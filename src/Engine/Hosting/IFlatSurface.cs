namespace Zendria.Engine.Hosting;

/// <summary>Gives a canvas over the window's current picture.</summary>
internal interface IFlatSurface : IDisposable
{
    SKCanvas Begin(int width, int height);

    void End();
}
