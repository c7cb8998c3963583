/*
 * Builds the two particle emitters of the reward stage, hovering lights and a paper fountain, each
 * on a child object of its own; RewardStage then switches them on and off and fires the bursts.
 */
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Rewards;

internal static class RewardParticles
{
    /// <summary>
    /// Both gradients start and end at alpha 0, so that a light neither pops up nor breaks off.
    /// </summary>
    private static readonly Gradient[] s_light =
    [
        .. new[] { Theme.Colors.Cream, Theme.Colors.Sun }.Select(static color => new Gradient((0, color.WithAlpha(0)), (0.2f, color), (0.7f, color), (1, color.WithAlpha(0)))),
    ];

    public static ParticleEmitter AddLights(SceneObject stage) => Add(stage, "Lights", 0.6f, static lights =>
    {
        lights.Material = new Material(ShaderNames.Glow) { MainTexture = RewardArt.Flare };
        (lights.IsLight, lights.Colors, lights.Size) = (true, s_light, 0.32f);
        lights.Rate = 22;
        lights.Lifetime = 2.2f;
        lights.Speed = 2.2f;
        lights.Spread = 0.5f;
        // The opposite sign to the fountain's gravity, so the lights aren't pulled down as the
        // paper is.
        lights.Gravity = -0.4f;
        lights.Drag = 0.9f;
    });

    public static ParticleEmitter AddFountain(SceneObject stage) => Add(stage, "Fountain", 1.6f, static paper =>
    {
        (paper.Colors, paper.Size) = (ConfettiLooks.Paper, 0.24f);
        // With a lifetime of 2.6, steady emission keeps about 190 × 2.6 ≈ 494 pieces in the air.
        paper.Rate = 190;
        paper.Lifetime = 2.6f;
        paper.Speed = 11;
        paper.Spread = 0.13f;
        paper.Gravity = 7;
        paper.Drag = 1.3f;
    });

    private static ParticleEmitter Add(SceneObject stage, string name, float height, Action<ParticleEmitter> configure)
    {
        var place = stage.AddChild(name);
        place.Transform.LocalPosition = new Vector3(0, height, 0);
        return place.AddComponent(configure);
    }
}
