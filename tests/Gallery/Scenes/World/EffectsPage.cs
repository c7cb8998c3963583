/*
 * Builds a stadium scene that puts see-through drawing to the test. Flat markers lie close above
 * the grass, a player with a coloured rim stands in their middle, the ball circles around him, and
 * confetti rises behind. Build adds the parts once; afterwards Circler moves the ball on each
 * frame.
 */
using System.Numerics;
using SkiaSharp;
using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;
using Zendria.Gallery.Shell;

namespace Zendria.Gallery.Scenes.World;

/// <summary>See-through things: markers that lie on each other, the ball's trail, confetti, and a lit-up player.</summary>
internal sealed class EffectsPage : IGalleryScene
{
    public string Name => "World/Effects";

    public void Build(Scene scene)
    {
        StadiumBuilder.Build(scene, StadiumLook.All[4], FieldPlan.Default);
        SampleCamera.Add(scene, Vector3.Zero, distance: 11);
        AddMarkers(scene);
        AddPlayer(scene);
        var ball = scene.Add("Ball place");
        BallBuilder.Build(ball);
        ball.AddComponent<Circler>();
        scene.Add("Confetti").AddComponent<ParticleEmitter>(confetti =>
        {
            confetti.Transform.Position = new Vector3(0, 0.2f, 3);
            (confetti.Emitting, confetti.Rate, confetti.Speed) = (true, 60, 6);
            // Each of the four colours gets its own gradient.
            confetti.Colors = [.. new uint[] { 0xFFD447, 0xE8373E, 0x2A78F0, 0xFFFFFF }.Select(Fade)];
        });
    }

    /// <summary>
    /// Keeps the same colour up to 0.7 of the way and then fades its alpha to 0, so that particles
    /// don't vanish abruptly.
    /// </summary>
    private static Gradient Fade(uint rgb) => new((0, Color.Hex(rgb)), (0.7f, Color.Hex(rgb)), (1, Color.Hex(rgb, 0)));

    private static void AddMarkers(Scene scene)
    {
        // SKColor reads the number as alpha, red, green, blue: 0x60 is 96 of 255, so the white
        // disc is a bit over a third opaque.
        var disc = Paint(new SKColor(0x60FFFFFF), filled: true);
        var ring = Paint(new SKColor(0xFFFFE23E), filled: false);
        // Nine discs, at x from -1 to 1 and z from -1.5 to 0.5. They share one texture and one
        // height.
        for (var column = -1; column <= 1; column++)
        for (var row = -1; row <= 1; row++)
            AddMarker(scene, disc, new Vector3(column, 0.002f, row - 0.5f), Color.Hex(0x6BE0FF, 0.8f), 0.08f);
        // Lies over the middle disc but higher, at 0.01 against 0.002, so that the two don't share
        // a plane.
        AddMarker(scene, ring, new Vector3(0, 0.01f, -0.5f), Color.White, 0.12f);
    }

    private static void AddMarker(Scene scene, Texture picture, Vector3 place, Color color, float scale)
    {
        var marker = scene.Add("Marker");
        (marker.Transform.Position, marker.Transform.LocalScale) = (place, new Vector3(scale));
        marker.AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = MeshShapes.Plane;
            renderer.Material = new Material(ShaderNames.Flat) { MainTexture = picture, Color = color };
        });
    }

    private static PaintedTexture Paint(SKColor color, bool filled)
    {
        var texture = new PaintedTexture(128, 128);
        texture.Paint(canvas =>
        {
            using var brush = filled ? Brush.Fill(color) : Brush.Stroke(color, 9);
            // The ring's stroke of 9 reaches 4.5 beyond the radius, to 58.5, which still fits the
            // 64 from the centre to the edge.
            canvas.DrawCircle(64, 64, 54, brush);
        });
        return texture;
    }

    private static void AddPlayer(Scene scene)
    {
        var kit = SampleKit.Paint(Color.Hex(0xE8373E), Color.White, 9, striped: true);
        var player = new SampleTeams(scene).Add(SampleTeams.Attacker, 9, new Vector3(0, 0, -0.5f), 160, kit, small: false);
        // A player can consist of several skinned parts, and the rim has to be set on the material
        // of each.
        foreach (var part in player.Object.GetComponentsInChildren<SkinnedMeshRenderer>())
        {
            part.Material.SetColor("_RimColor", Color.Hex(0x40FFFF));
            part.Material.SetFloat("_RimFactor", 1);
        }
    }

    private sealed class Circler : Component
    {
        protected override void OnFrame()
        {
            // Time times 4 is the angle in radians, so one round takes 2π / 4, about 1.57 seconds.
            var (sin, cos) = MathF.SinCos(App.Clock.Time * 4);
            // The circle has radius 1.8 around z = -0.5, where the player stands. The height
            // swings between 0 and 0.8 once per round and is greatest at z = 1.3.
            Transform.LocalPosition = new Vector3(cos * 1.8f, 0.4f + 0.4f * sin, sin * 1.8f - 0.5f);
        }
    }
}
