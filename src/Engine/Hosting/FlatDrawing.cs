namespace Zendria.Engine.Hosting;

internal static class FlatDrawing
{
    /// <summary>Draws all flat layers. A layer that fails is logged and leaves the others whole.</summary>
    public static void Draw(Display display, SKCanvas canvas, bool clear)
    {
        if (clear)
        {
            var (r, g, b, a) = display.Background.ToBytes();
            canvas.Clear(new SKColor(r, g, b, a));
        }
        for (var i = 0; i < display.FlatLayers.Count; i++)
        {
            var state = canvas.Save();
            try
            {
                display.FlatLayers[i].Draw(canvas, display.Width, display.Height);
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure);
            }
            canvas.RestoreToCount(state);
        }
    }
}
