/*
 * Swings the scale between two sizes along a sine; while it is switched off, the scale stays as
 * the last frame left it.
 */
namespace Zendria.Client.Ui.Effects;

public sealed class ScalePulser : Component
{
    private float _phase;

    public Vector3 minScale { get; set; } = new(0.8f);

    public Vector3 maxScale { get; set; } = new(1.2f);

    /// <summary>In radians per second.</summary>
    public float speed { get; set; } = 5;

    public bool animating { get; set; } = true;

    protected override void OnFrame()
    {
        if (!animating) return;
        _phase += App.Clock.Delta * speed;
        if (_phase > MathF.Tau) _phase -= MathF.Tau;
        // Phase 0 gives a share of 0.5, so with the defaults it starts at 1.
        Transform.LocalScale = Vector3.Lerp(minScale, maxScale, MathF.Sin(_phase) * 0.5f + 0.5f);
    }
}
