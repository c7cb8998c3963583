/*
 * Throws a burst of paper in a side's colours: Burst moves the object to the place, sets the
 * gradients and releases the pieces from an emitter that is created on first use.
 */
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Effects;

/// <summary>Flies up around the scorer in the colours of his side.</summary>
internal sealed class GoalPaper : Component
{
    private const int Pieces = 90;

    private ParticleEmitter Paper => field ??= Object.AddComponent<ParticleEmitter>(static paper =>
    {
        paper.Speed = 6.5f;
        paper.Spread = 0.28f;
        paper.Lifetime = 2.2f;
        paper.Gravity = 4;
        paper.Size = 0.17f;
    });

    public void Burst(Vector3 place, TeamColors colors)
    {
        // The height is fixed, whatever height the given place has.
        Transform.Position = place with { Y = 0.6f };
        Paper.Colors = InColorsOf(colors);
        Paper.Burst(Pieces);
    }

    public static Gradient[] InColorsOf(TeamColors colors) =>
        [Fade(colors.Primary), Fade(colors.Secondary), Fade(Color.White), Fade(Theme.Colors.Sun)];

    /// <summary>
    /// Keeps its full colour for 0.8 of the gradient and then fades out, so that pieces do not
    /// vanish at once.
    /// </summary>
    private static Gradient Fade(Color color) => new((0, color), (0.8f, color), (1, color.WithAlpha(0)));
}
