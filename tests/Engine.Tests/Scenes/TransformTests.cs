/*
 * Checks the geometry of scene objects: facing, parents, angles and rectangles laid out by
 * anchors. Each test builds a small tree in the active scene, changes local values and compares
 * the world values that result. Distances are compared through Near, because rotations leave small
 * rounding errors. The expected numbers can be worked out by hand from the values set just before.
 */
namespace Zendria.Engine.Tests.Scenes;

public sealed class TransformTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Yaw 0 looks along +Z and yaw 90 along +X. LookAt has to give the same facing from a point 7
    /// units away, with up still pointing to +Y.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 1)]
    [InlineData(90, 0, 1, 0)]
    [InlineData(180, 0, 0, -1)]
    public void Facing_counts_from_plus_z_to_plus_x(float yaw, float pitch, float x, float z)
    {
        var transform = _host.App.Scenes.Active.Add("a").Transform;
        transform.LocalAngles = new Vector3(pitch, yaw, 0);
        Near(new Vector3(x, 0, z), transform.Forward);
        transform.LookAt(new Vector3(x, 0, z) * 7);
        Near(new Vector3(x, 0, z), transform.Forward);
        Near(Vector3.UnitY, transform.Up);
    }

    [Fact]
    public void A_new_parent_keeps_the_place_in_the_world_or_the_local_values()
    {
        var scene = _host.App.Scenes.Active;
        var parent = scene.Add("parent");
        parent.Transform.LocalPosition = new Vector3(1, 2, 3);
        parent.Transform.LocalAngles = new Vector3(0, 90, 0);
        parent.Transform.LocalScale = new Vector3(2);
        var child = scene.Add("child");
        child.Transform.LocalPosition = new Vector3(5, 0, 0);
        // By default the child stays where it is in the world. Its local values make up for the
        // parent's place, turn and double scale, and from then on it moves along with the parent.
        child.SetParent(parent);
        Near(new Vector3(5, 0, 0), child.Transform.Position);
        Near(Vector3.One, child.Transform.Scale);
        parent.Transform.Position += Vector3.UnitY;
        Near(new Vector3(5, 1, 0), child.Transform.Position);

        child.SetParent(null);
        child.Transform.LocalPosition = Vector3.UnitZ;
        // Now the local (0, 0, 1) is kept and read anew: doubled to (0, 0, 2), turned by 90
        // degrees to (2, 0, 0) and moved by the parent's (1, 3, 3), it ends at (3, 3, 3).
        child.SetParent(parent, keepWorld: false);
        Near(new Vector3(3, 3, 3), child.Transform.Position);
        // A parent under its own child would close a circle, so this is refused.
        Assert.Throws<ArgumentException>(() => parent.SetParent(child));
    }

    /// <summary>
    /// At a pitch of 90 degrees yaw and roll turn about the same line, so different angles can mean
    /// one rotation. The test therefore compares rotations, and takes the absolute value because q
    /// and -q are the same rotation.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(30, -50, 110)]
    [InlineData(90, 20, 0)]
    public void Angles_survive_the_way_through_a_rotation(float x, float y, float z)
    {
        var rotation = Angles.ToRotation(new Vector3(x, y, z));
        var again = Angles.ToRotation(Angles.Of(rotation));
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(rotation, again)), 0.001f);
    }

    [Fact]
    public void Rectangles_follow_their_anchors()
    {
        var root = _host.App.Scenes.Active.AddRect("root");
        root.Rect.SizeDelta = new Vector2(200, 100);
        root.Rect.Pivot = Vector2.Zero;
        var bar = root.AddChild("bar").Rect;
        // The borders leave 200 - 10 - 30 = 160 by 100 - 20 - 40 = 40. The position is that of the
        // pivot, here the middle, so half the size is added to the left and lower border.
        bar.Stretch(left: 10, bottom: 20, right: 30, top: 40);
        Assert.Equal(new Vector2(160, 40), bar.Rect.Size);
        Near(new Vector3(10 + 80, 20 + 20, 0), bar.Position);

        root.Rect.SizeDelta = new Vector2(400, 100);
        Assert.Equal(new Vector2(360, 40), bar.Rect.Size);
        Assert.Equal((new Vector2(10, 20), new Vector2(-30, -40)), (bar.OffsetMin, bar.OffsetMax));
        (bar.MostWidth, bar.Pivot) = (100, Vector2.Zero);
        // The full width would be 400, but MostWidth allows 100. The bar is centred in what is
        // left over, so its left edge, where the pivot now sits, is at (400 - 100) / 2 = 150.
        bar.Stretch();
        Assert.Equal((new Vector2(100, 100), new Vector3(150, 0, 0)), (bar.Rect.Size, bar.Position));
        bar.MostWidth = float.PositiveInfinity;
        bar.Pivot = new Vector2(0.5f);
        bar.Stretch(left: 10, bottom: 20, right: 30, top: 40);
        bar.SetSize(new Vector2(50, 50));
        Assert.Equal(new Vector2(50, 50), bar.Rect.Size);

        var badge = bar.Object.AddChild("badge").Rect;
        (badge.AnchorMin, badge.AnchorMax, badge.Pivot) = (Vector2.One, Vector2.One, Vector2.One);
        badge.SizeDelta = new Vector2(20, 10);
        badge.LocalScale = new Vector3(-2, 2, 1);
        Span<Vector3> corners = stackalloc Vector3[4];
        bar.GetCorners(corners);
        // Corner 0 is the lower left and corner 2 the upper right. The badge has its pivot and
        // anchor at the upper right, so the two corners 2 meet.
        var corner = corners[2];
        badge.GetCorners(corners);
        Near(corner, corners[2]);
        // Seen from the pivot the lower left corner is at (-20, -10). The scale of (-2, 2) mirrors
        // and doubles this to (40, -20).
        Near(corner + new Vector3(40, -20, 0), corners[0]);

        // LocalPosition counts from the pivot of the parent, not from the anchor, so zero in X and
        // Y puts the badge on the middle of the bar.
        badge.LocalPosition = new Vector3(0, 0, 5);
        Assert.Equal(new Vector3(0, 0, 5), badge.LocalPosition);
        Near(bar.Position + new Vector3(0, 0, 5), badge.Position);
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"expected {expected}, got {actual}");
}
