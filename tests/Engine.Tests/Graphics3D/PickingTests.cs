/*
 * Casts rays at box and capsule colliders in the active scene and checks what is hit, in which
 * order and how far away. Most tests use one ray that falls from a height of 10, slightly beside
 * the y axis; Add places the objects around it.
 */
using Zendria.Engine.Graphics3D;

namespace Zendria.Engine.Tests.Graphics3D;

public sealed class PickingTests : IDisposable
{
    private static readonly Ray s_down = new(new Vector3(0.2f, 10, 0), -Vector3.UnitY);
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Hits_come_nearest_first_and_follow_their_objects()
    {
        var tile = Add("tile", Vector3.Zero);
        // The scale applies to the collider, too: 10 × 0.1 makes a flat tile one unit wide, which
        // the ray at x 0.2 still meets.
        tile.Transform.LocalScale = new Vector3(0.1f);
        tile.AddComponent<BoxCollider>(box => box.Size = new Vector3(10, 0, 10));
        var player = Add("player", Vector3.Zero);
        player.AddComponent<CapsuleCollider>(capsule =>
            (capsule.Center, capsule.Radius, capsule.Height) = (new Vector3(0, 0.6f, 0), 0.3f, 1.2f));

        var hits = Picking.RaycastAll(s_down, 150);
        Assert.Equal(["player", "tile"], hits.Select(hit => hit.Object.Name));
        Assert.Equal(10, hits[1].Distance, 3);
        // The upper cap is centred at 0.9. At 0.2 from the axis its surface is √(0.09 - 0.04) ≈
        // 0.22 higher, so the distance is about 8.88.
        Assert.InRange(hits[0].Distance, 8.8f, 9f);

        // No step lies between the move and the next cast, so picking has to use the present
        // place.
        player.Transform.Position = new Vector3(3, 0, 0);
        Assert.Equal(["tile"], Picking.RaycastAll(s_down, 150).Select(hit => hit.Object.Name));
        tile.SetActive(false);
        Assert.Empty(Picking.RaycastAll(s_down, 150));
    }

    [Fact]
    public void Misses_what_lies_beside_behind_or_too_far()
    {
        Add("beside", new Vector3(1, 0, 0)).AddComponent<BoxCollider>();
        Add("behind", new Vector3(0, 20, 0)).AddComponent<CapsuleCollider>();
        Add("far", new Vector3(0, -5, 0)).AddComponent<BoxCollider>();
        Assert.Empty(Picking.RaycastAll(s_down, 12));
        // With a reach of 20 the box at -5, some 15 away, is met as well; the other two still are
        // not.
        Assert.Single(Picking.RaycastAll(s_down, 20));
    }

    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(1.4f, true)]
    [InlineData(1.6f, false)]
    public void A_capsule_is_hit_from_the_side(float height, bool hit)
    {
        // A height of 1 includes the caps, so the capsule spans 0.5 to 1.5, and a ray that just
        // touches its lower end counts as a hit.
        Add("player", new Vector3(0, 1, 5)).AddComponent<CapsuleCollider>(capsule => (capsule.Radius, capsule.Height) = (0.25f, 1));
        var ray = new Ray(new Vector3(0, height, 0), Vector3.UnitZ);
        Assert.Equal(hit, Picking.RaycastAll(ray, 150).Count == 1);
    }

    private SceneObject Add(string name, Vector3 place)
    {
        var added = _host.App.Scenes.Active.Add(name);
        added.Transform.Position = place;
        return added;
    }
}
