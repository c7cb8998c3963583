/*
 * Two eased values drive the effect: a light level per player and one strength for the ground and
 * the pool of light. Add hangs the pool under a scene root and hands over the ground's renderer,
 * whose material is rewritten after each frame while a match with players exists. Without a duel
 * the targets go back to full light and zero strength, so the same path also undoes the darkness.
 */
using SkiaSharp;
using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Effects;

/// <summary>
/// While two players fight for the ball it grows dark around them, and whoever has won it stands in the light of his side's colour.
/// </summary>
internal sealed class Limelight : Component
{
    private const float DarkGround = 0.66f, DarkBody = 0.5f, Width = 4.2f, Softness = 7, Cut = 1000;
    private const float FightLight = 0.25f, WinnersLight = 0.6f;

    /// <summary>
    /// Painted once and shared. It is white so that the material's colour alone tints it, and its
    /// alpha falls to 0 at the rim, which leaves no edge.
    /// </summary>
    private static Texture Pool => field ??= PaintedTexture.Create("Limelight", 128, 128, static canvas =>
    {
        using var light = new SKPaint { IsDither = true };
        light.Shader = SKShader.CreateRadialGradient(
            new SKPoint(64, 64), 64, [SKColors.White, SKColors.White.WithAlpha(200), SKColors.White.WithAlpha(0)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        canvas.DrawPaint(light);
    });

    private float[] _light = [];
    private float _strength;
    private Color _color = Color.White.WithAlpha(FightLight);

    public MeshRenderer Ground { get => Need(field); set; }

    private MeshRenderer Light => field ??= Need(Object.GetComponent<MeshRenderer>());

    // Once everybody stands where he is seen.
    public override int Order => 3;

    public static void Add(SceneObject root, MeshRenderer ground)
    {
        var pool = root.AddChild("Limelight");
        pool.AddComponent<MeshRenderer>(static light => (light.Mesh, light.Material) =
            (MeshShapes.Level(Width, Width), new Material(ShaderNames.Flat) { MainTexture = Pool, Color = Color.Clear }));
        pool.AddComponent<Limelight>(light => light.Ground = ground);
    }

    protected override void OnAfterFrame()
    {
        if (MatchDirector.Instance is not { playerWrangler.allMgrs: { Length: > 0 } views } scene) return;
        // Runs parallel to the views by index; another number of players starts all at full light.
        if (_light.Length != views.Length) _light = [.. views.Select(static _ => 1f)];
        var duel = MatchDirector.State == MatchState.TurnPlayback ? scene.FindDuel() : null;
        // Nothing of the last duel is left where the team is shown.
        var softness = scene.currentCamera == scene.endCamera ? Cut : Softness;
        for (var i = 0; i < views.Length; i++)
        {
            if (views[i] is not { } view) continue;
            _light[i] = App.Clock.Approach(_light[i], duel != null && view.IsOutshone ? DarkBody : 1, softness);
            view.custController?.SetLight(_light[i]);
            view.teamDisc.Light = _light[i];
        }

        _strength = App.Clock.Approach(_strength, duel == null ? 0 : 1, softness);
        // Worked out from white, not from the present colour, or it would darken further each
        // frame. Half strength gives 1 - 0.34 * 0.5 = 0.83.
        Ground.Material.Color = (Color.White * float.Lerp(1, DarkGround, _strength)).WithAlpha(1);
        Light.Enabled = _strength > 0;
        if (!Light.Enabled) return;
        // Without a duel, place and colour stay as they were, so the pool fades where it last lay.
        if (duel != null && scene.playerWrangler.Get(duel.Winner) is { } winner)
        {
            var isWon = winner.TimelineTime >= duel.Contact;
            var color = isWon ? scene.teamColors[duel.Winner.T].Primary.WithAlpha(WinnersLight) : Color.White.WithAlpha(FightLight);
            _color = Color.Lerp(_color, color, App.Clock.Ease(Softness));
            Transform.Position = (isWon ? winner.Feet : scene.ball.Transform.Position) with { Y = 0.002f };
        }
        // The strength goes only into the material: scaling _color itself would compound. A
        // winner's 0.6 at half strength shows as 0.3.
        Light.Material.Color = _color.WithAlpha(_color.A * _strength);
    }
}
