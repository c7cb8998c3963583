/*
 * Sorts a crowd's visible figures into two batches, by whether Refine kept their plain mesh, and
 * draws both with one program, whose view and light DrawView has already set.
 */
namespace Zendria.Engine.Graphics3D;

public sealed partial class SceneRenderer
{
    // A ball round a figure that sits, stands, holds up its hands or is a waved flag.
    private const float FigureReach = 0.85f;
    private static readonly Vector3 s_figureMiddle = new(0, 0.6f, 0);

    private void DrawCrowd(CrowdRenderer crowd, in ViewVolume volume)
    {
        // The index counts hidden figures too, so a figure's number doesn't change with the view.
        for (var i = 0; i < crowd.Figures.Count; i++)
        {
            var figure = crowd.Figures[i];
            if (!figure.IsRunning || figure.Mesh is not { } plain) continue;
            if (!volume.Shows(Vector3.Transform(s_figureMiddle, figure.Transform.Matrix), FigureReach)) continue;
            var mesh = figure.Refine(plain, volume);
            (mesh == plain ? _farFigures : _nearFigures).Add(mesh, CrowdFigure.From(figure, i));
        }

        _crowd.Use();
        _crowd.Set("calm", crowd.Calm);
        _farFigures.Draw();
        _nearFigures.Draw();
    }
}
