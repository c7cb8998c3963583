/*
 * Checks where the match camera stands and how scrolling, keys, the wheel and two fingers move it.
 * The constructor builds a rig with a child camera in a headless game, limits it to 4 units
 * sideways and 8 lengthways, and runs one frame before a test begins. The tests then call the rig
 * or feed the host's input, and step frames to let the motion happen.
 */
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Input;

namespace Zendria.Client.MatchScene.Tests;

public sealed class CameraRigTests : IDisposable
{
    private readonly HeadlessHost _host = new CleanGame();
    private readonly CameraRig _rig;

    public CameraRigTests()
    {
        // A readonly field can't be assigned inside a lambda, so the rig is handed out through
        // this local.
        CameraRig? made = null;
        _host.App.Scenes.Load(scene =>
        {
            var root = scene.Add("Rig");
            var camera = root.AddChild("Camera").AddComponent<Camera>();
            camera.Transform.LocalRotation = Angles.Facing(-Vector3.UnitY, Vector3.UnitZ);
            made = root.AddComponent<CameraRig>(rig => rig.cameraComponent = camera);
        });
        _rig = made!;
        _rig.SetBounds(new Vector3(-4, 0, -8), new Vector3(4, 0, 8));
        _host.Step();
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_camera_stands_behind_and_above_what_it_looks_at()
    {
        var camera = _rig.cameraComponent!;
        var behind = camera.Transform.Position;
        Assert.Equal(15, behind.Length(), 3);
        // At a distance of 15 these limits leave little play: 11² + 9² = 202 out of 225.
        Assert.True(behind is { Y: > 11, Z: < -9 });
        var pivot = camera.WorldToViewport(Vector3.Zero);
        Assert.Equal(new Vector2(0.5f), new Vector2(MathF.Round(pivot.X, 3), MathF.Round(pivot.Y, 3)));
        // Row 0 is the far one, and its first cell lies on the left.
        var corner = camera.WorldToViewport(new Vector3(-4, 0, 7.5f));
        Assert.True(corner is { X: < 0.5f, Y: > 0.5f });
    }

    [Fact]
    public void A_drag_beyond_the_edge_stops_one_unit_outside_and_drifts_back()
    {
        _rig.Scroll(new Vector2(9, 0));
        // The bound is 4, so a drag by 9 is cut to 5. The next frame takes back 0.15 of the one
        // unit outside.
        Assert.Equal(5, _rig.Transform.Position.X);
        _host.Step();
        Assert.Equal(4.85f, _rig.Transform.Position.X, 4);
        _host.Step(120);
        Assert.Equal(4, _rig.Transform.Position.X, 2);
    }

    [Fact]
    public void A_scroll_coasts_and_refuses_the_games_own_moves_until_they_are_allowed_again()
    {
        _rig.Scroll(new Vector2(0, 0.5f));
        _host.Step();
        Assert.Equal(0.5f, _rig.Transform.Position.Z, 4);
        _host.Step();
        // The second frame adds nine tenths of the first one's way: 0.5 + 0.45 = 0.95.
        Assert.Equal(0.95f, _rig.Transform.Position.Z, 4);
        _host.Step(100);
        // The coasting is long over, yet the move is still refused until resetInterruption is
        // called.
        _rig.MoveToTarget(Vector3.Zero, 0.1f);
        Assert.False(_rig.IsMovingToTarget);
        _rig.resetInterruption();
        _rig.MoveToTarget(Vector3.Zero, 0.1f);
        _host.Step(10);
        Assert.Equal(0, _rig.Transform.Position.Length(), 4);
    }

    [Fact]
    public void Keys_turn_by_an_eighth_and_the_wheel_zooms_by_one()
    {
        _host.Press(Key.Q);
        Assert.Equal(45, _rig.nextAngle);
        _host.Press(Key.E);
        Assert.Equal(0, _rig.nextAngle);
        _host.App.Input.Scroll(1);
        _host.Step();
        Assert.Equal(14, _rig.distance, 4);
        _host.App.Input.Scroll(100);
        _host.Step();
        // However far the wheel turns, the distance stops at 5.
        Assert.Equal(5, _rig.distance);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.8f)]
    public void Fingers_that_part_by_a_tenth_bring_the_camera_nearer_by_a_tenth(float moveZoom)
    {
        _rig.moveZoom = moveZoom;
        _host.Step();
        var (middle, half) = (_host.App.Graphics.Size / 2, new Vector2(100, 0));
        // The fingers go from 200 to 220 apart, so 15 must become 13.5 whatever moveZoom is.
        // Dividing by 1.1 would give 13.64, which the tolerance rejects.
        _rig.TouchZoom(middle - half, middle + half, middle - half * 1.1f, middle + half * 1.1f);
        Assert.Equal(15 * 0.9f, _rig.distance, 0.01f);
    }
}
