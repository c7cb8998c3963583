/*
 * Checks when a figure at the origin gives up its plain mesh for the finer one, by handing Refine
 * the view of a real camera.
 */
using Zendria.Engine.Graphics3D;

namespace Zendria.Engine.Tests.Graphics3D;

public sealed class SkinnedMeshRendererTests
{
    [Theory]
    [InlineData(15, 40, false)]
    [InlineData(5, 40, true)]
    [InlineData(15, 12, true)]
    public void Views_from_near_or_through_a_long_lens_show_the_finer_mesh(float distance, float fieldOfView, bool finer)
    {
        using var host = new HeadlessHost(720, 1280);
        var eye = host.App.Scenes.Active.Add("camera");
        eye.Transform.Position = new Vector3(0, 0, -distance);
        // Going from 40 to 12 degrees magnifies about 3.5 times, much like coming from 15 units to
        // 5.
        var camera = eye.AddComponent<Camera>(added => added.FieldOfView = fieldOfView);
        var (plain, fine) = (new Mesh(), new Mesh());
        var figure = host.App.Scenes.Active.Add("figure").AddComponent<SkinnedMeshRenderer>(added => added.FinerMesh = fine);

        Assert.Same(finer ? fine : plain, figure.Refine(plain, new ViewVolume(camera.ViewProjection(720f / 1280))));
    }
}
