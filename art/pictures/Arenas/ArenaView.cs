/*
 * Sets up one scene for a stadium photograph: the stadium, its fans and flags, an enlarged ball
 * and a camera. Build has to run StadiumBuilder first, because Decorate looks objects up by their
 * path under /Decorations. Cheer then colours and poses the fans it finds, and does nothing when
 * there is no crowd.
 */
using System.Numerics;
using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Crowd;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Pictures.Arenas;

/// <summary>A stadium as seen from the pitch: the ball in front, a goal, a cheering crowd and the sky.</summary>
internal static class ArenaView
{
    private const int HandsUp = 0, StandUp = 1;

    private static readonly Color s_home = Color.Hex(0xE8373E), s_away = Color.Hex(0x2A78F0);

    private static readonly Color[] s_shirts =
        [Color.Hex(0xE8373E), Color.Hex(0xF4F0EA), Color.Hex(0x2A78F0), Color.Hex(0xFFD447), Color.Hex(0x3B4A80)];

    public static void Build(Scene scene, StadiumLook look)
    {
        StadiumBuilder.Build(scene, look, FieldPlan.Default);
        Decorate(scene);
        var ball = scene.Add("Ball place");
        (ball.Transform.Position, ball.Transform.LocalScale) = (new Vector3(0.35f, 0, 3.5f), new Vector3(2.6f));
        BallBuilder.Build(ball);
        AddCamera(scene);
    }

    /// <summary>Fans in all colours, with their flags.</summary>
    public static void Decorate(Scene scene)
    {
        Cheer(scene.FindPath("/Decorations/" + StadiumBuilder.CrowdName));
        if (scene.FindPath("/Decorations") is { } decorations) ClubColors.Raise(decorations, (s_home, Color.White), (s_away, Color.White));
    }

    private static void AddCamera(Scene scene)
    {
        // The camera hangs 9 units behind the rig on the rig's own axis, so changing the rig's
        // angles swings it round the rig's position instead of turning it on the spot.
        var rig = scene.Add("Camera rig");
        (rig.Transform.Position, rig.Transform.LocalAngles) = (new Vector3(0.4f, 1.25f, 6), new Vector3(13, 24, 0));
        var eye = rig.AddChild("Camera");
        eye.Transform.LocalPosition = new Vector3(0, 0, -9);
        eye.AddComponent<Camera>(camera => camera.FieldOfView = 34);
    }

    private static void Cheer(SceneObject? crowd)
    {
        // The fixed seed gives each run the same sequence. An added or removed draw shifts the
        // colours and poses of the figures after it.
        var random = new Random(9);
        var figures = crowd?.GetComponentsInChildren<SkinnedMeshRenderer>() ?? [];
        foreach (var (i, figure) in figures.Index())
        {
            // Integer division splits the crowd: of 5 figures, 0 and 1 are home fans and 2 to 4
            // are away fans.
            ClubColors.Dress(figure.Material, i, i < figures.Count / 2 ? s_home : s_away);
            figure.Material.SetColor("_RemapR", s_shirts[random.Next(s_shirts.Length)]);
            figure.Material.SetColor("_RemapG", Color.Lerp(Color.Hex(0x2B3560), Color.Hex(0x8A7A6A), random.NextSingle()));
            figure.Material.SetColor("_RemapB", Color.White);
            var joy = random.Next(3) == 0 ? 95 : 0;
            figure.SetBlendShapeWeight(HandsUp, joy);
            figure.SetBlendShapeWeight(StandUp, joy);
        }
    }
}
