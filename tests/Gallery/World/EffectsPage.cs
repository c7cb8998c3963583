/*
 * Builds a field and lays see-through things over one another on it. Build puts up the stadium and
 * the camera, then flat markers, a player with a coloured rim around him, a ball and a confetti
 * emitter. Nearly all of it is placed once; from then on the ball's Circler moves it anew in each
 * frame, around the spot where the player stands, and the emitter runs by itself.
 */
using Zendria.Client.Foundation;
using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Engine.Graphics3D;

namespace Zendria.Gallery.World;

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
            (confetti.Emitting, confetti.Rate, confetti.Speed) = (true, 70, 7);
            (confetti.Lifetime, confetti.Gravity) = (2.2f, 5);
            confetti.Colors = [.. new uint[] { 0xFFD447, 0xE8373E, 0x2A78F0, 0xFFFFFF }.Select(Fade)];
        });
    }

    /// <summary>
    /// Holds the full colour for the first 70 percent and then lowers only the alpha. The last stop
    /// repeats the same rgb, so a yellow piece stays yellow while it vanishes.
    /// </summary>
    private static Gradient Fade(uint rgb) => new((0, Color.Hex(rgb)), (0.7f, Color.Hex(rgb)), (1, Color.Hex(rgb, 0)));

    private static void AddMarkers(Scene scene)
    {
        // Nine markers one unit apart, with z at -1.5, -0.5 and 0.5. The middle one shares its
        // spot with the selection added below, which lies 0.008 higher so that the two planes
        // aren't at the same depth.
        for (var column = -1; column <= 1; column++)
        for (var row = -1; row <= 1; row++)
            AddMarker(scene, "circle-filled", new Vector3(column, 0.002f, row - 0.5f), Color.Hex(0xBDF2FF), 0.09f);
        AddMarker(scene, "selection", new Vector3(0, 0.01f, -0.5f), Color.Hex(0xFFE23E), 0.13f);
    }

    private static void AddMarker(Scene scene, string picture, Vector3 place, Color color, float scale)
    {
        var marker = scene.Add("Marker");
        (marker.Transform.Position, marker.Transform.LocalScale) = (place, new Vector3(scale));
        marker.AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = MeshShapes.Plane;
            renderer.Material = new Material(ShaderNames.Flat) { MainTexture = DataWrangler.GetTexture("Pictures/markers/" + picture), Color = color };
        });
    }

    private static void AddPlayer(Scene scene)
    {
        var kit = SampleKit.Paint(Color.Hex(0xE8373E), Color.White, 9, striped: true);
        var player = new SampleTeams(scene).Add(SampleTeams.Attacker, 9, new Vector3(0, 0, -0.5f), 160, kit, small: false);
        // The rim has to be set on each skinned part, since body, face and hair may have materials
        // of their own.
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
            // Four radians a second make a round of about 1.6 seconds. The height follows the same
            // sine: 0.8 at the far end (z = 1.3) and 0 at the near end (z = -2.3).
            var (sin, cos) = MathF.SinCos(App.Clock.Time * 4);
            Transform.LocalPosition = new Vector3(cos * 1.8f, 0.4f + 0.4f * sin, sin * 1.8f - 0.5f);
        }
    }
}
