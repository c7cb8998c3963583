/*
 * Builds the scene for the title picture, with arena, camera, three heroes and a ball, and lets
 * its parts be shown apart. The constructor gathers the arena's objects under one parent and the
 * heroes and ball under another, so that Show can switch either with a single call. Each hero
 * joins a list from which IsReady tells when they all hold their pose.
 */
using System.Numerics;
using Zendria.Client.Customization;
using Zendria.Client.Figures;
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Core.Model;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;
using Zendria.Pictures.Arenas;

namespace Zendria.Pictures.Title;

/// <summary>A moment in the great arena: a striker shoots, an opponent comes too late, a team mate knows already.</summary>
internal sealed class TitleScene
{
    private static readonly FigureLook s_striker =
        new(Color.Hex(0xF3BE93), Color.Hex(0xD8622C), "HairQuiff", null, "EyesGreen", "BrowsBold", "MouthGrin");

    private static readonly FigureLook s_mate =
        new(Color.Hex(0xFFD9B8), Color.Hex(0xE8B04A), "HairPonyTail", null, "EyesBlueLashes", "BrowsSoft", "MouthGrin");

    private static readonly FigureLook s_opponent =
        new(Color.Hex(0x85502F), Color.Hex(0x1E1C26), "HairCurls", null, "EyesBrown", "BrowsWorried", "MouthShout");

    private readonly List<TitleHero> _heroes = [];
    private readonly SceneObject _arena;

    public TitleScene(Scene scene)
    {
        StadiumBuilder.Build(scene, StadiumLook.All[^1], FieldPlan.Default);
        ArenaView.Decorate(scene);
        _arena = scene.Add("Arena");
        // Takes only what the two builders above have already made; a path that isn't found is
        // passed over, and Show wouldn't hide it.
        foreach (var part in new[] { "/Pitch", "/Decorations" }) scene.FindPath(part)?.SetParent(_arena);
        Camera = AddCamera(scene);
        JerseyRenderer.Build(scene);
        Actors = scene.Add("Actors");
        var rules = GameRules.LoadShipped();
        var (blue, red) = (ExhibitionTeams.Create(rules, 0).Team, ExhibitionTeams.Create(rules, 1).Team);
        // The camera stands at a depth of 0.75, so the striker is 2.6 in front of it, the opponent
        // 3.45, the mate 3.6 and the ball, the nearest, 2.05.
        Add(blue, 1, s_striker, "KickHigh", 0.34f, new Vector3(0.06f, 0, 3.35f), 205);
        Add(blue, 2, s_mate, "Happy1", 0.3f, new Vector3(-0.46f, 0, 4.35f), 165);
        Add(red, 1, s_opponent, "LoseBall", 0.13f, new Vector3(0.55f, 0, 4.2f), 212);
        var ball = Actors.AddChild("Ball place");
        (ball.Transform.Position, ball.Transform.LocalScale) = (new Vector3(-0.2f, 0.12f, 2.8f), new Vector3(1.1f));
        BallBuilder.Build(ball);
    }

    public SceneObject Actors { get; }

    public Camera Camera { get; }

    public bool IsReady => _heroes.All(static hero => hero.IsPosing);

    public void Show(bool arena, bool actors)
    {
        _arena.SetActive(arena);
        Actors.SetActive(actors);
        // The actors' photo is laid over another picture, so what they don't cover has to stay
        // transparent.
        Camera.Background = arena ? Color.Black : Color.Clear;
    }

    private static Camera AddCamera(Scene scene)
    {
        var eye = scene.Add("Camera");
        (eye.Transform.Position, eye.Transform.LocalAngles) = (new Vector3(0, 0.6f, 0.75f), new Vector3(-2, 0, 0));
        // The heroes stand in the square at the picture's left.
        const float aside = 0.5f * TitleArt.Size / TitleArt.Width - 0.5f;
        // The square's middle is at 700 of 1960 pixels, about 0.357 of the width, which makes
        // aside about -0.143: the heroes move that far left of the picture's middle without
        // turning the camera.
        return eye.AddComponent<Camera>(static camera => (camera.FieldOfView, camera.Near, camera.LensShift) = (43, 0.1f, new Vector2(aside, 0.07f)));
    }

    private void Add(UserTeam team, int player, FigureLook look, string clip, float phase, Vector3 place, float angle)
    {
        var body = Actors.AddChild(team.Players[player].Name);
        (body.Transform.Position, body.Transform.LocalAngles) = (place, new Vector3(0, angle, 0));
        _heroes.Add(TitleHero.Add(body, team.Players[player], team, look, clip, phase));
    }
}
