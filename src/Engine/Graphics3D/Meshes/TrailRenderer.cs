/*
 * Remembers where the object has been and turns those places into a ribbon that faces the camera.
 * OnAfterFrame drops old points and adds the present place; Fill walks the list from oldest to
 * newest, makes a rib across each point and joins neighbouring ribs with three quads. A single
 * point draws nothing.
 */
namespace Zendria.Engine.Graphics3D;

/// <summary>A ribbon behind a moving object, thin and clear at its end.</summary>
public sealed class TrailRenderer : Renderer, IFlatShape
{
    /// <summary>The share of the width that is fully coloured. The rest fades, which keeps the outline smooth.</summary>
    private const float Core = 0.72f;

    /// <summary>
    /// Oldest first, which Fill relies on to join neighbours.
    /// </summary>
    private readonly List<(Vector3 Place, float Time)> _points = [];

    public TrailRenderer() => Material = new Material(ShaderNames.Flat);

    /// <summary>Seconds until a place is forgotten.</summary>
    public float Length { get; set; } = 0.35f;

    public float Width { get; set; } = 0.2f;

    public void Clear() => _points.Clear();

    protected override void OnAfterFrame()
    {
        var now = App.Clock.Time;
        _points.RemoveAll(point => now - point.Time > Length);
        var place = Transform.Position;
        // The limit is a squared distance, so about 0.003 units of movement. Points closer
        // together would give no usable direction.
        if (_points.Count == 0 || Vector3.DistanceSquared(_points[^1].Place, place) > 1e-5f) _points.Add((place, now));
    }

    protected override void OnRunningChanged(bool running)
    {
        base.OnRunningChanged(running);
        // Otherwise the ribbon could stretch from the place where the object stopped to where it
        // starts again.
        Clear();
    }

    void IFlatShape.Fill(FlatBatch batch, Transform camera)
    {
        batch.Use(Material.MainTexture);
        var (side, last) = (Vector3.Zero, default(Rib));
        for (var i = 0; i < _points.Count; i++)
        {
            side = FindSide(i, camera.Position, side);
            var rib = MakeRib(_points[i], side);
            if (i > 0)
            {
                batch.AddQuad(last.Left, last.InnerLeft, rib.InnerLeft, rib.Left);
                batch.AddQuad(last.InnerLeft, last.InnerRight, rib.InnerRight, rib.InnerLeft);
                batch.AddQuad(last.InnerRight, last.Right, rib.Right, rib.InnerRight);
            }

            last = rib;
        }
    }

    /// <summary>Square to the way through a point, so that the pieces before and behind it share their edge.</summary>
    private Vector3 FindSide(int point, Vector3 eye, Vector3 before)
    {
        // At either end the point itself stands in for the missing neighbour.
        var way = _points[Math.Min(point + 1, _points.Count - 1)].Place - _points[Math.Max(point - 1, 0)].Place;
        var side = Vector3.Cross(way, _points[point].Place - eye);
        // A point that stands still or moves straight along the line of sight gives almost no
        // cross product, and normalizing zero would yield NaN, so the side of the rib before is
        // kept.
        return side.LengthSquared() < 1e-8f ? before : Vector3.Normalize(side);
    }

    private Rib MakeRib((Vector3 Place, float Time) point, Vector3 side)
    {
        // Runs from 1 for a new point to 0 at the end of its time, and scales both width and
        // alpha. With a Length of 0.35, a point 0.07 seconds old has 0.8 left, so a Width of 0.2
        // shrinks to 0.16.
        var left = Math.Clamp(1 - (App.Clock.Time - point.Time) / Length, 0, 1);
        var tint = FlatBatch.Tint(Material.Color.WithAlpha(Material.Color.A * left), Material.Shader == ShaderNames.Glow);
        var reach = side * (Width / 2 * left);
        FlatVertex At(float across, Vector4 color) => new(point.Place + reach * across, new Vector2(left, 0.5f - across / 2), color);
        return new Rib(At(1, Vector4.Zero), At(Core, tint), At(-Core, tint), At(-1, Vector4.Zero));
    }

    private readonly record struct Rib(FlatVertex Left, FlatVertex InnerLeft, FlatVertex InnerRight, FlatVertex Right);
}
