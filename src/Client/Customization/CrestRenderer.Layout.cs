/*
 * Puts the two crest layers, back first, under a canvas node of their own and gives the renderer
 * that node and both images to paint from.
 */
namespace Zendria.Client.Customization;

public sealed partial class CrestRenderer
{
    /// <summary>Gives a scene its crest renderer.</summary>
    public static CrestRenderer Build(Scene scene)
    {
        var canvas = scene.AddRect("Crest canvas");
        var (back, front) = CrestLayout.AddLayers(canvas);
        return canvas.AddComponent<CrestRenderer>(renderer =>
            (renderer.Canvas, renderer.ImgBack, renderer.ImgFront) = (canvas, back, front));
    }
}
