namespace Zendria.Engine.Graphics3D;

public sealed partial class SceneRenderer
{
    // A ball round a figure that sits, stands or holds up its hands.
    private const float FigureMiddle = 0.5f;
    private const float FigureReach = 0.75f;

    private void DrawCrowd(CrowdRenderer crowd, in ViewVolume volume)
    {
        for (var i = 0; i < crowd.Figures.Count; i++)
        {
            var figure = crowd.Figures[i];
            if (!figure.IsRunning || figure.Mesh is not { } plain) continue;
            if (!volume.Shows(figure.Transform.Position + Vector3.UnitY * FigureMiddle, FigureReach)) continue;
            var mesh = figure.Refine(plain, volume);
            (mesh == plain ? _farFigures : _nearFigures).Add(mesh, CrowdFigure.From(figure, i));
        }

        _crowd.Use();
        _crowd.Set("calm", crowd.Calm);
        _farFigures.Draw();
        _nearFigures.Draw();
    }
}
