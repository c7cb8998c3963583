namespace Zendria.Client.Ui.Effects;

/// <summary>Slides a hint out and back once for each request. The hint is hidden between.</summary>
public sealed class SecurityBouncer : Component
{
    private float _height;
    private Vector2 _startPos;
    private float _phase;
    private bool _running;
    private bool _measured;

    public SecurityBouncer() => Enabled = false;

    /// <summary>How far out it is, in its own heights, over the time from 0 to 1.</summary>
    public Curve slideCurve { get; set; } = new((0, 0), (0.15f, 1), (0.85f, 1), (1, 0));

    public float animationLength { get; set; } = 1;

    public void Bounce()
    {
        if (_running) return;
        Measure();
        _phase = 0;
        _running = Enabled = true;
        Object.SetActive(true);
    }

    public void Stop()
    {
        _running = Enabled = false;
        Object.SetActive(false);
    }

    protected override void OnCreated() => Measure();

    protected override void OnFrame()
    {
        _phase += App.Clock.Delta / animationLength;
        var way = slideCurve.Evaluate(Math.Clamp(_phase, 0, 1)) * _height;
        Object.Rect.AnchoredPosition = _startPos + new Vector2(0, way);
        if (_phase >= 1) Stop();
    }

    private void Measure()
    {
        if (_measured) return;
        _measured = true;
        (_height, _startPos) = (Object.Rect.GetHeight(), Object.Rect.AnchoredPosition);
    }
}
