/*
 * Builds the ball's model and paints its leather in code. Build hangs a child object below the
 * parent and gives it mesh, shadow and trail, all sized from Radius. The leather comes from an
 * icosahedron: FindCorners gives its corners, FindFaces derives the face directions from them, and
 * PaintLeather compares the direction of each pixel with both. These are unit vectors, so a dot
 * product is the cosine of the angle between two directions.
 */
using System.Numerics;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>Builds the ball: a leather ball with its shadow and trail, standing on its object's ground.</summary>
public static class BallBuilder
{
    public const float Radius = 0.12f;

    /// <summary>
    /// Must stand before Faces: static fields are set in the order of the text, and FindFaces reads
    /// Corners.
    /// </summary>
    private static readonly Vector3[] Corners = FindCorners();
    private static readonly Vector3[] Faces = FindFaces();

    /// <summary>Adds the ball below an object that is moved over the ground; the ball's own height and spin are its.</summary>
    public static SceneObject Build(SceneObject parent)
    {
        var ball = parent.AddChild("Ball");
        // Raised by its own radius, so that the ball touches the parent's ground and does not sink
        // in to its middle.
        ball.Transform.LocalPosition = new Vector3(0, Radius, 0);
        ball.AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = MeshShapes.Ball(Radius);
            renderer.Material = new Material(ShaderNames.Surface) { MainTexture = PaintLeather() };
            renderer.Material.SetFloat("_Gloss", 0.25f);
        });
        // Both ends of the capsule are the same point, which makes it a sphere.
        ball.AddComponent<ShadowCaster>(shadow =>
            (shadow.Capsules, shadow.ContactRadius) = ([new ShadowCapsule(Vector3.Zero, Vector3.Zero, Radius)], Radius * 2));
        ball.AddComponent<TrailRenderer>(trail =>
        {
            trail.Width = Radius * 1.6f;
            trail.Material.Color = Color.White.WithAlpha(0.55f);
        });
        return ball;
    }

    /// <summary>Dark patches on the twelve corners of an icosahedron, and seams between its faces.</summary>
    private static PixelTexture PaintLeather()
    {
        const int Height = 128;
        var texture = new PixelTexture(Height * 2, Height);
        texture.Paint((x, y) =>
        {
            // The middle of a pixel becomes two angles: half a turn from bottom to top and, as the
            // texture is twice as wide as high, a full turn around.
            var (up, around) = ((y + 0.5f) / Height * MathF.PI, (x + 0.5f) / Height * MathF.PI);
            var place = new Vector3(MathF.Sin(up) * MathF.Cos(around), -MathF.Cos(up), MathF.Sin(up) * MathF.Sin(around));
            var patch = Blend(Corners.Max(corner => Vector3.Dot(corner, place)), 0.925f, 0.94f);
            var (first, second) = TwoLargest(place);
            // On a seam two faces are equally near, so the difference is 0 and the seam has its
            // full strength of 0.3. From a difference of 0.03 on it is gone.
            var seam = 0.3f * (1 - Blend(first - second, 0.01f, 0.03f));
            return Color.Lerp(Color.Hex(0xFBFBFF), Color.Hex(0x2C3568), Math.Max(patch, seam));
        });
        return texture;
    }

    private static (float First, float Second) TwoLargest(Vector3 place)
    {
        // Starts at -1, the least a dot product of unit vectors can be. On a tie the second takes
        // the same value, which gives a difference of 0.
        var (first, second) = (-1f, -1f);
        foreach (var face in Faces)
        {
            var near = Vector3.Dot(face, place);
            if (near > first) (first, second) = (near, first);
            else if (near > second) second = near;
        }

        return (first, second);
    }

    private static float Blend(float value, float from, float to) => Math.Clamp((value - from) / (to - from), 0, 1);

    private static Vector3[] FindCorners()
    {
        const float Golden = 1.618034f;
        var corners = new List<Vector3>();
        foreach (var one in (ReadOnlySpan<float>)[-1, 1])
        foreach (var golden in (ReadOnlySpan<float>)[-Golden, Golden])
            corners.AddRange([new(0, one, golden), new(one, golden, 0), new(golden, 0, one)]);
        return corners.Select(Vector3.Normalize).ToArray();
    }

    /// <summary>Three corners that are all neighbours span a face.</summary>
    private static Vector3[] FindFaces()
    {
        // Neighbouring corners have a dot product of about 0.447, others about -0.447 or -1, so
        // 0.4 parts them clearly.
        bool Near(Vector3 a, Vector3 b) => a != b && Vector3.Dot(a, b) > 0.4f;
        var faces = from a in Corners from b in Corners from c in Corners
            where Near(a, b) && Near(b, c) && Near(a, c)
            select Vector3.Normalize(a + b + c);
        // Each face turns up six times, once for each order of its corners, with small differences
        // from rounding. Cutting the coordinates to steps of 1/50 makes those six equal and leaves
        // 20 faces.
        return faces.DistinctBy(face => ((int)(face.X * 50), (int)(face.Y * 50), (int)(face.Z * 50))).ToArray();
    }
}
