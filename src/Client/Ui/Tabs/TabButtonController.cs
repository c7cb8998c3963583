/*
 * Animates one tab button between a lowered and a raised look. Raise and Lower only set the
 * direction; OnFrame then moves _phase towards 1 or 0 and ShowPhase draws it, until the end is
 * reached and the frames do nothing. Inside a bar, a click goes to the TabSwitcher, which decides
 * what is raised; without one, the button toggles itself.
 */
namespace Zendria.Client.Ui;

/// <summary>A button of the tab bar. That of the current screen stands raised.</summary>
public sealed class TabButtonController : Component
{
    /// <summary>
    /// In phase per unit of clock time: a full rise takes 1/8 of a unit, a full fall 1/4.
    /// </summary>
    private const float RaiseSpeed = 8;
    private const float LowerSpeed = 4;

    private TabSwitcher? _mySwitcher;
    private bool _isRaising;
    private bool _isLowering;
    /// <summary>
    /// Kept when the direction changes, so an interrupted move turns round from where it is.
    /// </summary>
    private float _phase;

    /// <summary>Fades in over the lowered look.</summary>
    public CanvasGroup? myActiveIcon { get; set; }

    public Label? myText { get; set; }

    /// <summary>Grows and rises with the button.</summary>
    public RectTransform? Lifted { get; set; }

    /// <summary>How far, in units.</summary>
    public float Lift { get; set; } = 14;

    public Color loweredColor { get; set; } = new(0.6f, 0.6f, 0.6f);

    public Color raisedColor { get; set; } = new(0.93333334f, 0.44705883f, 0.13333334f);

    /// <summary>The tab of the screen that the button opens.</summary>
    public UITab? myTab { get; set; }

    public bool IsRaised { get; private set; }

    public void Raise()
    {
        Object.SetActive(true);
        (_isRaising, _isLowering, IsRaised) = (true, false, true);
    }

    public void Lower() => (_isRaising, _isLowering, IsRaised) = (false, true, false);

    public void OnClick()
    {
        // Clicks during a panel transition are dropped. In a bar, so are those on a raised button
        // or on a tab whose object has no ManagedPanel.
        if (UIManager.IsTransitioningPanels) return;
        if (_mySwitcher is null) Toggle();
        else if (!IsRaised && myTab?.Object.GetComponent<ManagedPanel>() is { } panel) _mySwitcher.NotifyTabClick(this, panel);
    }

    internal void JoinBar(TabSwitcher bar)
    {
        _mySwitcher = bar;
        // Even at phase 0 this gives one frame of drawing, which puts the lowered colour and
        // position in place.
        Lower();
    }

    protected override void OnFrame()
    {
        if (_isRaising)
        {
            _phase = Math.Min(1, _phase + RaiseSpeed * App.Clock.Delta);
            _isRaising = _phase < 1;
        }
        else if (_isLowering)
        {
            _phase = Math.Max(0, _phase - LowerSpeed * App.Clock.Delta);
            _isLowering = _phase > 0;
        }
        else return;
        ShowPhase();
    }

    private void Toggle()
    {
        if (IsRaised) Lower();
        else Raise();
    }

    private void ShowPhase()
    {
        myActiveIcon?.Alpha = _phase;
        myText?.Color = Color.Lerp(loweredColor, raisedColor, _phase);
        if (Lifted is not { } lifted) return;
        // With the default Lift, a share of 1 means 14 units up and a scale of 1.25.
        var share = IsRaised ? Theme.Motions.Overshoot(_phase) : Theme.Motions.Smooth(_phase);
        lifted.AnchoredPosition = new Vector2(0, Lift * share);
        lifted.LocalScale = new Vector3(1 + 0.25f * share);
    }
}
