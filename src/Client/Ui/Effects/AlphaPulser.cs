namespace Zendria.Client.Ui.Effects;

/// <summary>Pulses the opacity of the label on its object, or else of the image.</summary>
public sealed class AlphaPulser : Component
{
    private Graphic? _target;
    private float _phase;
    private bool _animating = true;
    private bool _singlePulseMode;

    public float defaultAlpha { get; set; } = 1;

    public float minAlpha { get; set; } = 0.75f;

    public float maxAlpha { get; set; } = 1;

    /// <summary>Pulses per second.</summary>
    public float speed { get; set; } = 5;

    public bool initialAnimating { get; set; } = true;

    /// <summary>Ending it hides the element.</summary>
    public bool Animating
    {
        get => _animating;
        set
        {
            _animating = Enabled = value;
            if (!value) Show(0);
        }
    }

    /// <summary>Rises once and falls back to the lowest opacity.</summary>
    public void SinglePulse()
    {
        _singlePulseMode = _animating = Enabled = true;
        _phase = 0;
        Show(0);
    }

    protected override void OnFirstFrame()
    {
        Show(defaultAlpha);
        // A single pulse may have been asked for before.
        if (!_singlePulseMode) Animating = initialAnimating;
    }

    protected override void OnFrame()
    {
        if (!_animating)
        {
            Enabled = false;
            return;
        }
        _phase += App.Clock.Delta * speed;
        Show(minAlpha + (maxAlpha - minAlpha) * (_singlePulseMode ? RiseAndFall() : Swing()));
    }

    private float Swing()
    {
        if (_phase > 1) _phase--;
        return MathF.Cos(_phase * MathF.Tau) * 0.5f + 0.5f;
    }

    private float RiseAndFall()
    {
        if (_phase >= 1) (_phase, _singlePulseMode, _animating) = (1, false, false);
        return MathF.Sin(Theme.Motions.Settle(_phase) * MathF.PI);
    }

    private void Show(float alpha)
    {
        _target ??= Object.GetComponent<Label>() ?? (Graphic?)Object.GetComponent<Image>();
        if (_target is { } target) target.Color = target.Color.WithAlpha(alpha);
    }
}
