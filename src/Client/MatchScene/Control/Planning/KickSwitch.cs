namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>Chooses whether the tiles offer runs (left) or kicks (right).</summary>
public sealed class KickSwitch : Component
{
    private float _phase;
    private bool _targetRight;
    private bool _moving;

    /// <summary>On every toggle by the user or by a power-up.</summary>
    public event Action? switchEvent;

    public Color activeColor { get; set; } = Theme.Colors.Snow;

    public Color inactiveColor { get; set; } = Theme.Colors.Stone;

    /// <summary>Slides below the chosen side.</summary>
    public RectTransform? selectorTransform { get; set; }

    public Graphic? leftIcon { get; set; }

    public Graphic? leftText { get; set; }

    public Graphic? rightIcon { get; set; }

    public Graphic? rightText { get; set; }

    /// <summary>Half of the selector's way.</summary>
    public float width { get; set; } = 60;

    /// <summary>Switches per second.</summary>
    public float speed { get; set; } = 8;

    public float yOffset { get; set; } = -10;

    public bool rightSelected { get; set; }

    /// <summary>A kick could make a goal: as long as runs are chosen, the right side asks for attention.</summary>
    public bool isShotNear { get; set; }

    /// <summary>At once and without telling anybody.</summary>
    public void SetRightSelected(bool right)
    {
        (rightSelected, _phase) = (right, right ? 1 : 0);
        Show(_phase);
    }

    /// <summary>The user wants this side, whichever is chosen now.</summary>
    public void Choose(bool right)
    {
        if (right != rightSelected) OnSwitch();
    }

    public void OnSwitch()
    {
        rightSelected = _targetRight = !rightSelected;
        _moving = true;
        switchEvent?.Invoke();
    }

    protected override void OnFirstFrame() => SetRightSelected(rightSelected);

    protected override void OnFrame()
    {
        if (isShotNear && !rightSelected && !_moving) Lure();
        if (!_moving) return;
        _phase = Math.Clamp(_phase + (_targetRight ? speed : -speed) * App.Clock.Delta, 0, 1);
        _moving = _phase != (_targetRight ? 1 : 0);
        Show(Theme.Motions.Smooth(_phase));
    }

    private void Lure()
    {
        var color = Color.Lerp(inactiveColor, Theme.Colors.Sun, MathF.Sin(6 * App.Clock.RealTime) * 0.5f + 0.5f);
        rightIcon?.Color = color;
        rightText?.Color = color;
    }

    private void Show(float share)
    {
        selectorTransform?.AnchoredPosition = new Vector2((2 * share - 1) * width, yOffset);
        var (left, right) = (Color.Lerp(activeColor, inactiveColor, share), Color.Lerp(inactiveColor, activeColor, share));
        leftIcon?.Color = left;
        leftText?.Color = left;
        rightIcon?.Color = right;
        rightText?.Color = right;
    }
}
