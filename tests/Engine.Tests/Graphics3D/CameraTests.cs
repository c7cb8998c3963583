/*
 * Checks that a camera's two directions of mapping agree, from world to view and from view to a
 * ray, and which camera counts as the current one. The constructor puts the camera above and
 * behind the origin and aims it there, in a tall window of 720 by 1280.
 */
using Zendria.Engine.Graphics3D;

namespace Zendria.Engine.Tests.Graphics3D;

public sealed class CameraTests : IDisposable
{
    private readonly HeadlessHost _host = new(720, 1280);
    private readonly Camera _camera;

    public CameraTests()
    {
        var eye = _host.App.Scenes.Active.Add("camera");
        eye.Transform.Position = new Vector3(0, 12, -10);
        eye.Transform.LookAt(Vector3.Zero);
        _camera = eye.AddComponent<Camera>();
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_view_along_z_has_x_on_the_right_and_z_at_the_top()
    {
        var centre = _camera.WorldToViewport(Vector3.Zero);
        Assert.Equal(0.5f, centre.X, 3);
        Assert.Equal(0.5f, centre.Y, 3);
        Assert.True(_camera.WorldToViewport(new Vector3(-1, 0, 0)).X < 0.5f);
        Assert.True(_camera.WorldToViewport(new Vector3(0, 0, 1)).Y > 0.5f);
    }

    [Theory]
    [InlineData(0.1f, 0.9f, 0)]
    [InlineData(0.8f, 0.2f, 0)]
    [InlineData(0.8f, 0.2f, 0.1f)]
    public void A_ray_through_a_point_of_the_view_meets_what_is_shown_there(float x, float y, float shift)
    {
        // The shift has opposite signs on the two axes, so mixing them up would show. The ray
        // takes pixels, while the result is a share of the view, hence the factors.
        _camera.LensShift = new Vector2(shift, -shift);
        var ground = _camera.ScreenRay(new Vector2(x * 720, y * 1280)).HitGround();
        Assert.NotNull(ground);
        var shown = _camera.WorldToViewport(ground.Value);
        Assert.Equal(x, shown.X, 3);
        Assert.Equal(y, shown.Y, 3);
    }

    [Fact]
    public void The_camera_that_began_last_is_on_the_screen()
    {
        var second = _host.App.Scenes.Active.Add("second").AddComponent<Camera>();
        Assert.Same(second, Camera.Current);
        // Disabling the component and deactivating its object both withdraw a camera; the earlier
        // one then takes over, and with none left Current is null.
        second.Enabled = false;
        Assert.Same(_camera, Camera.Current);
        _camera.Object.SetActive(false);
        Assert.Null(Camera.Current);
    }
}
