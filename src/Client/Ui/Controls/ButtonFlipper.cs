/*
 * Narrows and widens the object's X scale to make it look as if it turned. Open, Close and FlipTo
 * only set a target, and OnFrame moves _open towards it, between 0 for edge-on and 1 for fully
 * seen. A flip is a way to 0 and back, with Arrive changing the icon at the turning point.
 */
namespace Zendria.Client.Ui.Controls;

/// <summary>Turns a button edge-on to hide it or to change its icon.</summary>
public sealed class ButtonFlipper : Component
{
    private Vector3? _animScale;
    private Sprite? _nextIcon;
    private float _open = 1;
    private float _targetOpen = 1;
    private bool _animating;
    private bool _flipping;

    /// <summary>Share of a turn for each frame.</summary>
    public float animationSpeed { get; set; } = 0.1f;

    /// <summary>
    /// Tells of the present position, not the target: a button that has just begun to open still
    /// counts as closed.
    /// </summary>
    public bool IsOpen() => _open > 0.5f;

    public void Open()
    {
        EngineLog.Info($"Opening button component : {Object.Name}");
        Appear();
    }

    public void Open(Sprite icon)
    {
        SetIcon(icon);
        Appear();
    }

    public void Close()
    {
        EngineLog.Info($"Closing button component : {Object.Name}");
        if (Object.ActiveInHierarchy && _open > 0) TurnTo(0);
    }

    /// <summary>Changes the icon while nobody can see it.</summary>
    public void FlipTo(Sprite nextSprite)
    {
        if (!Object.ActiveInHierarchy)
        {
            SetIcon(nextSprite);
            Open();
            return;
        }
        (_nextIcon, _flipping) = (nextSprite, true);
        TurnTo(0);
    }

    public void SetIcon(Sprite icon)
    {
        if (Object.GetComponentInChildren<Image>(includeInactive: true) is { } image) image.Sprite = icon;
    }

    protected override void OnCreated() => _animScale ??= Transform.LocalScale;

    protected override void OnFrame()
    {
        if (!_animating) return;
        var way = _targetOpen - _open;
        // The last step lands exactly on the target, so the comparison below can be an exact one.
        _open = Math.Abs(way) <= animationSpeed ? _targetOpen : _open + Math.Sign(way) * animationSpeed;
        if (_open == _targetOpen) Arrive();
        var scale = _animScale ?? Vector3.One;
        // A quarter of a sine wave: 0 gives 0, 0.5 gives about 0.71 and 1 gives 1.
        Transform.LocalScale = scale with { X = MathF.Sin(_open * MathF.PI / 2) };
    }

    private void Appear()
    {
        if (!Object.ActiveInHierarchy) _open = 0;
        TurnTo(1);
    }

    private void TurnTo(float open) => (_targetOpen, _animating) = (open, true);

    private void Arrive()
    {
        // Only a flip that has reached edge-on goes on, now back towards 1.
        _animating = _flipping && _open <= 0;
        if (!_animating) return;
        if (_nextIcon is { } icon) SetIcon(icon);
        (_nextIcon, _flipping, _targetOpen) = (null, false, 1);
    }
}
