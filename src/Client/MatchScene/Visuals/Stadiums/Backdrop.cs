/*
 * Builds the scenery as a ring of 24 flat quads around the parent's origin, from 3 below the
 * ground to 24 above it. Build makes the mesh, stretches the texture coordinates over several
 * sides and hangs on it the picture from Paint. Paint works from back to front: sky, clouds, far
 * trees, near trees. One generator with a fixed seed feeds them all in that order, so adding a
 * draw early on changes everything painted after it.
 */
using SkiaSharp;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Sky, clouds and treetops on a wide ring, for cameras that look along the ground.</summary>
internal static class Backdrop
{
    private const float Radius = 45;
    private const float Low = -3;
    private const float High = 24;
    private const int Sides = 24;

    public static void Build(SceneObject parent, StadiumLook look)
    {
        var builder = new MeshBuilder();
        for (var side = 0; side < Sides; side++)
        {
            var (start, end) = (At(side), At(side + 1));
            builder.AddQuad(start with { Y = Low }, end with { Y = Low }, end with { Y = High }, start with { Y = High });
        }

        var mesh = builder.ToMesh();
        // Dividing i by 4 gives the side, as a quad has four corners. Side 0 then runs from 0 to
        // 4/24 and side 23 ends at 4: the picture spans six sides and repeats four times.
        for (var i = 0; i < mesh.Uv.Length; i++) mesh.Uv[i].X = (i / 4 + mesh.Uv[i].X) * 4 / Sides;
        parent.AddChild("Backdrop").AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = mesh;
            renderer.Material = new Material(ShaderNames.Flat) { MainTexture = Paint(look) };
        });
    }

    private static Vector3 At(int side)
    {
        var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
        return new Vector3(sin, 0, cos) * Radius;
    }

    private static PaintedTexture Paint(StadiumLook look)
    {
        const int width = 1024;
        const int height = 384;
        var texture = new PaintedTexture(width, height) { IsForScene = true };
        texture.Paint(canvas =>
        {
            var random = new Random(11);
            using var sky = Brush.Shade(0, height * 0.85f, look.SkyTop.ToSkia(), look.SkyLow.ToSkia());
            canvas.DrawRect(0, 0, width, height, sky);
            for (var i = 0; i < 7; i++) PaintCloud(canvas, (i + random.NextSingle() * 0.6f) * width / 7, 60 + random.NextSingle() * 150, random);
            // The far row stands higher and goes first, so that the near row overlaps it.
            PaintTrees(canvas, width, height - 74, new SKColor(0xFF7FB08A), random);
            PaintTrees(canvas, width, height - 50, new SKColor(0xFF4F8F5C), random);
        });
        return texture;
    }

    private static void PaintCloud(SKCanvas canvas, float x, float y, Random random)
    {
        using var white = Brush.Fill(new SKColor(0xB8FFFFFF), 3);
        for (var puff = -3; puff <= 3; puff++)
        {
            var size = (4 - Math.Abs(puff)) * 6 + random.NextSingle() * 8;
            canvas.DrawOval(x + puff * 19, y - size * 0.3f, size * 1.3f, size * 0.8f, white);
        }
    }

    private static void PaintTrees(SKCanvas canvas, float width, float horizon, SKColor color, Random random)
    {
        using var leaves = Brush.Fill(color);
        canvas.DrawRect(0, horizon, width, 400, leaves);
        for (var x = 0f; x < width; x += 13)
        {
            var size = 9 + random.NextSingle() * 15;
            // Each crown is drawn again one picture to either side, so that the repeats join
            // without a cut: one at 1014 with radius 20 goes on at the left edge around -10.
            foreach (var place in (ReadOnlySpan<float>)[x, x - width, x + width]) canvas.DrawCircle(place, horizon, size, leaves);
        }
    }
}
