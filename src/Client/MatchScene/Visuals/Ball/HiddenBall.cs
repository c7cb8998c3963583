using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Ball;

/// <summary>Shows the ball through others while somebody stands before it.</summary>
internal sealed class HiddenBall : Component
{
    private const float Size = 0.3f, BodyWidth = 0.26f, Softness = 12;

    // With his hair: a ball on the next tile was lost behind it.
    private const float FullHeight = 1.9f;

    private float _shown;

    public PlayerWrangler? Wrangler { get; set; }

    private MeshRenderer Picture => field ??= Need(Object.GetComponent<MeshRenderer>());

    public static void Add(SceneObject ball, PlayerWrangler wrangler)
    {
        var hidden = ball.AddChild("Hidden");
        hidden.AddComponent<MeshRenderer>(static picture =>
        {
            picture.Mesh = MeshShapes.Level(Size, Size);
            picture.Material = new Material(ShaderNames.Flat) { MainTexture = MarkerPictures.HiddenBall, Color = Color.Clear };
            picture.Material.SetFloat(Renderer.ThroughSolids, 1);
        });
        hidden.AddComponent<HiddenBall>(shown => shown.Wrangler = wrangler);
    }

    protected override void OnAfterFrame()
    {
        if (MatchDirector.Instance?.currentCamera.OrNone() is not { } camera || Object.Parent is not { } ball) return;
        var (eye, place) = (camera.Transform.Position, ball.Transform.Position);
        // At a penalty everybody knows where it is, and a goal is shown as it was.
        var matters = Wrangler?.match is { PenaltyMode: false } && MatchDirector.State is MatchState.TurnStaging or MatchState.TurnPlayback;
        var hidden = matters && IsBehind(Wrangler?.allMgrs ?? [], eye, place) ? 1 : 0;
        _shown = App.Clock.Approach(_shown, hidden, Softness);
        Picture.Material.Color = Color.White.WithAlpha(0.85f * _shown);
        Transform.Rotation = camera.FacingRotation;
    }

    public static bool IsBehind(IEnumerable<PlayerManager?> players, Vector3 eye, Vector3 place) => SightLines.FindHider(players, eye, place, BodyWidth, FullHeight) != null;
}
