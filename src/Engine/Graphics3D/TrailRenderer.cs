/*
 * Remembers where its object was during the last Length seconds and draws a ribbon through those
 * places, turned towards the camera. OnAfterFrame drops old points and adds the current one. When
 * the flat pass calls Fill, each pair of neighbouring points becomes a quad, whose corners narrow
 * and fade with age.
 */
using System.Numerics;
using Zendria.Engine.Graphics;
using Zendria.Engine.Scenes;

namespace Zendria.Engine.Graphics3D;

/// <summary>A ribbon behind a moving object, thin and clear at its end.</summary>
public sealed class TrailRenderer : Renderer, IFlatShape
{
    /// <summary>
    /// Oldest first; Fill joins neighbours in this order.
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
        // The limit is a squared distance, about 0.003 units. An object at rest adds nothing, so
        // its ribbon runs out.
        if (_points.Count == 0 || Vector3.DistanceSquared(_points[^1].Place, place) > 1e-5f) _points.Add((place, now));
    }

    protected override void OnRunningChanged(bool running)
    {
        base.OnRunningChanged(running);
        // Otherwise a restarted trail could stretch from where the object stopped to where it
        // appears again.
        Clear();
    }

    void IFlatShape.Fill(FlatBatch batch, Transform camera)
    {
        batch.Use(Material.MainTexture);
        for (var i = 1; i < _points.Count; i++)
        {
            // Square to both the path and the line of sight, so the ribbon shows its full width.
            // It shrinks to nothing when the camera looks along the path, and normalizing it would
            // then give NaN.
            var side = Vector3.Cross(_points[i].Place - _points[i - 1].Place, _points[i].Place - camera.Position);
            if (side.LengthSquared() < 1e-12f) continue;
            side = Vector3.Normalize(side);
            batch.AddQuad(Corner(i - 1, side, 0), Corner(i - 1, -side, 1), Corner(i, -side, 1), Corner(i, side, 0));
        }
    }

    private FlatVertex Corner(int point, Vector3 side, float across)
    {
        var (place, time) = _points[point];
        // 1 when new, 0 when forgotten. At age 0.07 of 0.35 it is 0.8: a width of 0.2 shrinks to
        // 0.16, and the alpha to four fifths.
        var left = Math.Clamp(1 - (App.Clock.Time - time) / Length, 0, 1);
        var color = Material.Color.WithAlpha(Material.Color.A * left);
        return new FlatVertex(
            place + side * (Width / 2 * left), new Vector2(left, across),
            FlatBatch.Tint(color, Material.Shader == ShaderNames.Glow));
    }
}
