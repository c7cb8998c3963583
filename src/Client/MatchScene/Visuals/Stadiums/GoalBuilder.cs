using System.Numerics;
using SkiaSharp;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>A goal: posts and bar, a frame behind, and a net that sags a little. Its mouth looks along +z.</summary>
internal static class GoalBuilder
{
    private const float Height = 1.45f;
    private const float TopDepth = 0.42f;
    private const float Depth = 0.95f;
    private const float PostRadius = 0.055f;
    private const float FrameRadius = 0.022f;
    private const float MeshesPerUnit = 6.5f;

    public static SceneObject Build(SceneObject parent, string name, FieldPlan plan, Texture net)
    {
        var half = plan.GoalWidth / 2f;
        var goal = parent.AddChild(name);
        goal.AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = BuildFrame(half);
            renderer.Material = new Material(ShaderNames.Painted);
            renderer.Material.SetFloat("_Gloss", 0.25f);
        });
        goal.AddComponent<ShadowCaster>(shadow => shadow.Capsules = FindShadow(half));
        var mesh = goal.AddChild("Net");
        mesh.Transform.LocalPosition = new Vector3(0, Height / 2, -Depth / 2);
        mesh.AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = BuildNet(half, mesh.Transform.LocalPosition);
            renderer.Material = new Material(ShaderNames.Flat) { MainTexture = net, Color = Color.White.WithAlpha(0.85f) };
        });
        return goal;
    }

    public static Texture PaintNet()
    {
        var texture = new PaintedTexture(64, 64);
        texture.Paint(canvas =>
        {
            using var cord = Brush.Stroke(SKColors.White, 6);
            canvas.DrawLine(0, 32, 64, 32, cord);
            canvas.DrawLine(32, 0, 32, 64, cord);
        });
        return texture;
    }

    private static Mesh BuildFrame(float half)
    {
        var builder = new MeshBuilder { Color = new Vector4(0.97f, 0.97f, 1, 1) };
        builder.AddTube(new Vector3(-half - PostRadius, Height, 0), new Vector3(half + PostRadius, Height, 0), PostRadius, 10);
        foreach (var side in (ReadOnlySpan<float>)[-half, half])
        {
            builder.Color = new Vector4(0.97f, 0.97f, 1, 1);
            builder.AddTube(new Vector3(side, 0, 0), new Vector3(side, Height + PostRadius, 0), PostRadius, 10);
            builder.Color = new Vector4(0.75f, 0.78f, 0.86f, 0.9f);
            builder.AddTube(new Vector3(side, Height, 0), new Vector3(side, Height, -TopDepth), FrameRadius, 6);
            builder.AddTube(new Vector3(side, Height, -TopDepth), new Vector3(side, 0, -Depth), FrameRadius, 6);
        }

        builder.AddTube(new Vector3(-half, 0.02f, -Depth), new Vector3(half, 0.02f, -Depth), FrameRadius, 6);
        return builder.ToMesh();
    }

    private static Mesh BuildNet(float half, Vector3 origin)
    {
        var builder = new MeshBuilder();
        const int Parts = 6;
        const float Drop = 0.06f;
        for (var part = 0; part < Parts; part++)
        {
            var (left, right) = (-half + 2 * half * part / Parts, -half + 2 * half * (part + 1) / Parts);
            float Sag(float x) => Drop * (1 - x * x / (half * half));
            Add(new(left, 0, -Depth - Sag(left)), new(right, 0, -Depth - Sag(right)),
                new(right, Height - Sag(right), -TopDepth), new(left, Height - Sag(left), -TopDepth));
            Add(new(left, Height - Sag(left), -TopDepth), new(right, Height - Sag(right), -TopDepth),
                new(right, Height, 0), new(left, Height, 0));
        }

        foreach (var side in (ReadOnlySpan<float>)[-half, half])
            Add(new(side, 0, -Depth), new(side, 0, 0), new(side, Height, 0), new(side, Height, -TopDepth));
        return builder.ToMesh();

        void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d) => builder.AddQuad(
            a - origin, b - origin, c - origin, d - origin,
            Vector3.Distance(a, b) * MeshesPerUnit, Vector3.Distance(b, c) * MeshesPerUnit);
    }

    private static ShadowCapsule[] FindShadow(float half) =>
    [
        new(new Vector3(-half, 0, 0), new Vector3(-half, Height, 0), PostRadius),
        new(new Vector3(half, 0, 0), new Vector3(half, Height, 0), PostRadius),
        new(new Vector3(-half, Height, 0), new Vector3(half, Height, 0), PostRadius),
    ];
}
