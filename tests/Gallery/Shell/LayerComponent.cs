using SkiaSharp;

namespace Zendria.Gallery.Shell;

/// <summary>A component that draws over the scene while it runs.</summary>
internal abstract class LayerComponent : Component, IFlatLayer
{
    public abstract void Draw(SKCanvas canvas, int width, int height);

    protected override void OnRunningChanged(bool running)
    {
        if (running) App.Graphics.FlatLayers.Add(this);
        else App.Graphics.FlatLayers.Remove(this);
    }
}
