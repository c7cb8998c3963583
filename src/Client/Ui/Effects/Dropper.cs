namespace Zendria.Client.Ui.Effects;

/// <summary>Drops an element into its place, where it lands at full speed.</summary>
public sealed class Dropper : Component
{
    private float _startingPos;
    private float _phase;
    private bool _dropping;
    private bool _dropped;
    private bool _ready;

    public DropAxis axis { get; set; } = DropAxis.Y;

    /// <summary>How far from its place the element waits.</summary>
    public float initialOffset { get; set; }

    public float dropTime { get; set; } = 0.5f;

    public bool initialRaised { get; set; } = true;

    private float Place
    {
        get => Transform.LocalPosition[(int)axis];
        set
        {
            var position = Transform.LocalPosition;
            position[(int)axis] = value;
            Transform.LocalPosition = position;
        }
    }

    public void Drop()
    {
        Prepare();
        if (_dropping || _dropped) return;
        _phase = 0;
        _dropping = Enabled = true;
    }

    public void Lift()
    {
        if (!_dropped) return;
        _startingPos = Place;
        Place = _startingPos + initialOffset;
        _dropped = _dropping = false;
        _phase = 0;
    }

    protected override void OnFirstFrame()
    {
        Prepare();
        Enabled = _dropping;
    }

    protected override void OnFrame()
    {
        if (!_dropping) return;
        _phase = Math.Min(1, _phase + App.Clock.Delta / dropTime);
        Place = _startingPos + (1 - MathF.Pow(_phase, 1.5f)) * initialOffset;
        if (_phase < 1) return;
        _dropping = Enabled = false;
        _dropped = true;
    }

    // Not before it is needed: a list places its rows after it has made them.
    private void Prepare()
    {
        if (_ready) return;
        _ready = _dropped = true;
        if (initialRaised) Lift();
    }
}
