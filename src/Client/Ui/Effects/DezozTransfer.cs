namespace Zendria.Client.Ui.Effects;

/// <summary>
/// Lets coins fly from one element to another. It makes its coins once, and gets frames only while some are on their
/// way.
/// </summary>
public sealed partial class DezozTransfer : Component
{
    private const int INSTANCES = 30;

    private static readonly Color s_colorTransp = new(1, 1, 0, 0);
    private static readonly Color s_colorFull = Color.White;
    private static readonly Color s_glow = new(1, 1, 0.6f);

    private readonly Flyer[] _coins = new Flyer[INSTANCES];
    private readonly Flyer[] _flares = new Flyer[INSTANCES];
    private RectTransform? _source;
    private Image? _destCoinImage;
    private Vector3 _direction;
    private Vector3 _right;
    private float _distance;
    private float _flareFlash;
    private float _remainingTime;
    private float _totalTime;
    private int _budget;
    private int _flareBudget;

    public DezozTransfer() => Enabled = false;

    /// <summary>Makes an object with a graphic; its rectangle's size is that of a coin at scale 1.</summary>
    public Template coinTemplate { get => Need(field); set; }

    public Template flareTemplate { get => Need(field); set; }

    public SceneObject flareContainer { get => Need(field); set; }

    public SceneObject coinContainer { get => Need(field); set; }

    /// <summary>Takes the place of the destination's own coin while others land on it.</summary>
    public SceneObject destImposter { get => Need(field); set; }

    public Graphic destFlare { get => Need(field); set; }

    /// <summary>How fast the running transfer goes. Every start sets it back to 1.</summary>
    public float timeScale { get; set; } = 1;

    public Random random { get; set; } = Random.Shared;

    /// <summary>Sends as many coins as the budget says, and as many flares, so that the last lands after about this length.</summary>
    /// <param name="source">Where the coins come from.</param>
    /// <param name="dest">Where they go.</param>
    /// <param name="destCoinImage">The destination's own coin, hidden meanwhile.</param>
    /// <param name="budget">How many coins fly in all. None at all end a running transfer.</param>
    /// <param name="length">In seconds.</param>
    /// <param name="speed">Flights per second.</param>
    /// <param name="playSounds">Whether this transfer is heard.</param>
    /// <param name="targetPanning">The side that the sound wanders to.</param>
    public void StartTransfer(
        RectTransform source, RectTransform dest, Image? destCoinImage, int budget, float length, float speed, bool playSounds, float targetPanning)
    {
        if (budget < 1)
        {
            if (Enabled) Finish();
            return;
        }
        ShowDestCoin();
        BeginSounds(playSounds, targetPanning);
        _remainingTime = _totalTime = length;
        timeScale = 1;
        _budget = _flareBudget = budget;
        Aim(source, dest);
        var size = SmallerSide(_coins[0].Rect);
        var (from, to) = (SmallerSide(source) / size, SmallerSide(dest) / size);
        CoverDestination(dest, destCoinImage, to);
        // Never nothing: whoever doesn't wait is never launched.
        LaunchAll(Math.Max(0.001f, (length - speed) / budget), speed, from, to);
        Enabled = true;
    }

    protected override void OnCreated()
    {
        for (var i = 0; i < INSTANCES; i++)
        {
            _flares[i] = new Flyer(flareTemplate.Instantiate<Graphic>(flareContainer));
            _coins[i] = new Flyer(coinTemplate.Instantiate<Graphic>(coinContainer));
        }
        if (sndStart is { } start) _initialPanning = start.Pan;
    }

    protected override void OnFrame()
    {
        if (_source is null) return;
        var seconds = App.Clock.Delta * timeScale;
        _flareFlash -= 3 * seconds;
        _remainingTime -= seconds;
        MoveSound();
        var active = false;
        foreach (var coin in _coins) active |= FlyCoin(coin, seconds);
        foreach (var flare in _flares) active |= FlyFlare(flare, seconds);
        ShowGlow(Math.Clamp(_flareFlash, 0, 1));
        if (!active && _flareFlash <= 0) Finish();
    }

    private void Aim(RectTransform source, RectTransform dest)
    {
        _source = source;
        var way = dest.Position - source.Position;
        _distance = way.Length();
        _direction = _distance > 0 ? Vector3.Normalize(way with { Z = 0 }) : Vector3.UnitY;
        _right = new Vector3(_direction.Y, -_direction.X, 0);
    }

    private void Finish()
    {
        if (!_playedEndSound) PlayEndSound();
        foreach (var flyer in _coins.Concat(_flares)) flyer.Graphic.Enabled = false;
        ShowDestCoin();
        destImposter.SetActive(false);
        Enabled = false;
    }

    private static float SmallerSide(RectTransform rect) => Math.Min(rect.GetWidth(), rect.GetHeight());
}
