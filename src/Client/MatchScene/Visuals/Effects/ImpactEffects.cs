/*
 * Shows the impacts on the ball. Add builds the dust, flash and wave and keeps the shape to be
 * squashed; Show picks the hardest event of a step and passes its force to Hit. Hit places the
 * effects and restarts _age, and OnAfterFrame works out squash, size and opacity from _age and
 * _force alone. A new hit therefore replaces a running one.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Effects;

/// <summary>What a fight for the ball and a hard kick leave behind for a moment: dust, a flash, and a ball out of shape.</summary>
internal sealed class ImpactEffects : Component
{
    private const float FlashSeconds = 0.24f, WaveSeconds = 0.5f;

    private ParticleEmitter? _dust;
    private SceneObject? _flash, _wave, _shape;
    /// <summary>
    /// Starts beyond the limit of 2 in OnAfterFrame, so nothing is animated before the first hit.
    /// </summary>
    private float _age = 10, _force;

    // Once the ball has its place.
    public override int Order => 3;

    /// <param name="ball">Where the ball is in the match.</param>
    /// <param name="shape">Where it is seen. Its picture hangs below.</param>
    public static ImpactEffects Add(SceneObject ball, SceneObject shape)
    {
        // Hung below the ball and not below the shape, whose scale changes with every hit.
        var effects = ball.AddChild("Impacts");
        return effects.AddComponent<ImpactEffects>(shown =>
        {
            shown._shape = shape;
            shown._dust = effects.AddChild("Dust").AddComponent<ParticleEmitter>(static dust =>
            {
                dust.Material.MainTexture = ImpactArt.Puff;
                dust.IsLight = true;
                dust.Size = 0.5f;
                dust.Lifetime = 0.55f;
                dust.Speed = 2.6f;
                (dust.Spread, dust.Gravity, dust.Drag) = (0.46f, 0.6f, 4);
                dust.Colors = [Fade(0xF4FFE0), Fade(0xD9E8B4), Fade(0xFFFFFF)];
            });
            shown._flash = AddPicture(effects, "Flash", ImpactArt.Star);
            // The flash turns to the camera. The wave gets no such component and stays level on
            // the ground.
            shown._flash.AddComponent<CameraFacing>();
            shown._wave = AddPicture(effects, "Wave", ImpactArt.Wave);
        });
    }

    /// <summary>What happened when the ball reached this step's place.</summary>
    public void Show(TurnResult turn, int step)
    {
        if (step >= turn.Events.Count) return;
        // The sort is stable: among events of equal force the first in the list wins, and it alone
        // decides the sound.
        var hardest = turn.Events[step].Select(static happened => happened.EventType).OrderByDescending(ForceOf).FirstOrDefault();
        if (ForceOf(hardest) is var force and > 0) Hit(force);
        if (SoundOf(hardest) is { } sound && DataWrangler.GetSound("Sounds/" + sound) is { } clip) MatchDirector.Instance?.gameAudioSource.PlayOnce(clip);
    }

    protected override void OnAfterFrame()
    {
        // By 2 seconds the spring has died down to almost nothing and both pictures are hidden, so
        // the work can stop.
        if (_age > 2 || _shape is not { } shape) return;
        // Follows the match's speed, so the effects slow down together with the play.
        _age += App.Clock.Delta * (MatchDirector.Instance?.Timescale ?? 1);
        // It springs back as a ball does.
        var squash = 0.42f * _force * MathF.Exp(-8 * _age) * MathF.Cos(24 * _age);
        // At force 1 the ball starts at 0.58 of its height and 1.29 of its width; after about 0.13
        // seconds it is stretched to 1.15 of its height. The scale is replaced as a whole, so Size
        // has to be multiplied in or the ball would shrink to its plain size.
        shape.Transform.LocalScale = new Vector3(1 + squash * 0.7f, 1 - squash, 1 + squash * 0.7f) * CarriedBallSide.Size;
        Grow(_flash, _age / FlashSeconds, 1.1f, 1.9f);
        Grow(_wave, _age / WaveSeconds, 0.4f, 2.2f);
    }

    /// <summary>
    /// Ranks the events and scales the effects. 0 means that an event leaves no trace.
    /// </summary>
    private static float ForceOf(GameplayEventType happened) => happened switch
    {
        GameplayEventType.Steal or GameplayEventType.Save or GameplayEventType.Tackle or GameplayEventType.Foul => 1,
        GameplayEventType.Intercept or GameplayEventType.InterceptLob => 0.8f,
        GameplayEventType.Kick => 0.45f,
        _ => 0,
    };

    private static string? SoundOf(GameplayEventType happened) => happened switch
    {
        GameplayEventType.Save => "catch",
        GameplayEventType.Steal or GameplayEventType.Tackle => "tackle",
        _ => null,
    };

    private void Hit(float force)
    {
        // Without a picture below the shape nothing starts, and a running effect goes on.
        if (_shape?.Children is not [var ball, ..]) return;
        (_age, _force) = (0, force);
        var place = ball.Transform.Position;
        // Behind the ball, which has to stay in view.
        var sight = MatchDirector.Instance?.currentCamera.OrNone()?.Transform.Forward ?? Vector3.Zero;
        // Here "with" binds before the multiplication and flattens only the sight: the flash moves
        // back level and keeps the ball's height. The brackets in the next line set the height of
        // the whole place instead, near the ground.
        _flash?.Transform.Position = place + 0.35f * sight with { Y = 0 };
        _dust?.Transform.Position = (place + 0.25f * sight) with { Y = 0.08f };
        // Cut to whole pieces: 12 for a tackle, 9 for an interception, 5 for a kick.
        _dust?.Burst((int)(12 * force));
        _wave?.Transform.Position = place with { Y = 0.04f };
        // Kicks, at 0.45, stay below this limit and do not reach the lens.
        if (force > 0.6f) MatchDirector.Instance?.mainCamera.Object.GetComponent<PlayLens>()?.Punch();
    }

    /// <summary>
    /// Phase runs from 0 to 1 over the picture's time; from 1 on it is hidden. This is also what
    /// switches the picture on after a hit.
    /// </summary>
    private void Grow(SceneObject? picture, float phase, float from, float to)
    {
        picture?.SetActive(phase < 1);
        if (phase >= 1) return;
        picture?.Transform.LocalScale = new Vector3(float.Lerp(from, to, Theme.Motions.Settle(phase)) * _force);
        // Fades evenly with the phase. Forces of 0.8 and 1 begin fully opaque, a kick at about
        // 0.59.
        picture?.GetComponent<MeshRenderer>()?.Material.Color = Color.White.WithAlpha((1 - phase) * Math.Min(_force * 1.3f, 1));
    }

    /// <summary>
    /// Each picture has a material of its own, since flash and wave fade at different speeds. It
    /// stays hidden until Grow shows it.
    /// </summary>
    private static SceneObject AddPicture(SceneObject parent, string name, Texture art)
    {
        var picture = parent.AddChild(name);
        picture.AddComponent<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.Material) = (MeshShapes.Level(1, 1), new Material(ShaderNames.Flat) { MainTexture = art }));
        picture.SetActive(false);
        return picture;
    }

    /// <summary>
    /// Begins at little more than half opacity, so that the ball and players can be seen through
    /// the dust.
    /// </summary>
    private static Gradient Fade(uint rgb) => new((0, Color.Hex(rgb).WithAlpha(0.55f)), (0.5f, Color.Hex(rgb).WithAlpha(0.3f)), (1, Color.Hex(rgb).WithAlpha(0)));
}
