namespace Zendria.Client.Ui;

/// <summary>Shows, hides and pulses one element. It gets frames only while something moves.</summary>
public sealed partial class Shutter : Component
{
    private CanvasGroup? _cgroup;
    private RectTransform? _myTransform;
    private float _phase;
    private float _pulsePhase;
    private float _lastPulse;
    private float _timerStart;
    private float _delay;
    private bool _opening;
    private bool _closing;
    private bool _pulsing;
    private bool _timedHide;
    private bool _firstFrame;
    private bool _awoken;

    public event Action? startedShowing;

    public event Action? fullyShown;

    public event Action? startedHiding;

    public event Action? fullyHidden;

    /// <summary>One over the seconds from hidden to shown.</summary>
    public float speed { get; set; } = 3;

    public float pulseScale { get; set; } = 1.25f;

    /// <summary>How far a pulse rocks the element, in degrees.</summary>
    public float pulseRotate { get; set; }

    public float pulseLength { get; set; } = 0.5f;

    public bool periodicPulse { get; set; }

    /// <summary>Seconds from one periodic pulse to the next; 0 for none.</summary>
    public float pulsePeriod { get; set; }

    public float overallScale { get; set; } = 1;

    public bool animateAlpha { get; set; } = true;

    public bool animateWidth { get; set; }

    public bool animateHeight { get; set; }

    /// <summary>What pops up and shrinks; the whole element unless told otherwise. What is beside it, like a shade over the screen, only fades.</summary>
    public RectTransform? growingPart { get; set; }

    public bool initialShown { get; set; } = true;

    /// <summary>False leaves the element as it is, whoever asks.</summary>
    public bool responds { get; set; } = true;

    public bool shouldBlockRaycasts { get; set; } = true;

    public bool IsShown => _phase > 0;

    public bool IsTransitioning => _opening || _closing;

    /// <summary>From the beginning of showing to the end of hiding.</summary>
    public bool IsOpen { get; private set; }

    public bool HasPendingAnimations => _timedHide || _opening || _closing || _pulsing || periodicPulse;

    /// <summary>Prepares an element that was never active.</summary>
    public void CheckInit()
    {
        if (_awoken) return;
        _awoken = true;
        IsOpen = initialShown;
        _cgroup = Object.GetComponent<CanvasGroup>();
        _myTransform = growingPart ?? Transform as RectTransform;
        _phase = initialShown ? 1 : 0;
    }

    protected override void OnCreated() => CheckInit();

    protected override void OnFirstFrame()
    {
        ApplyPose();
        _lastPulse = App.Clock.RealTime;
        RestIfIdle();
    }

    protected override void OnAfterFrame()
    {
        if (_firstFrame) ApplyPose();
    }

    private void ApplyPose()
    {
        var size = Theme.Motions.Smooth(_phase);
        var angle = 0f;
        if (_pulsing)
        {
            var swell = MathF.Sin(MathF.PI * Theme.Motions.Settle(_pulsePhase));
            size *= 1 + (pulseScale - 1) * swell;
            angle = MathF.Sin(MathF.Tau * swell) * pulseRotate;
        }
        if (animateAlpha && _cgroup is { } group) group.Alpha = size;
        if (!animateWidth && !animateHeight || _myTransform is not { } rect) return;
        rect.LocalScale = new Vector3((animateWidth ? size : 1) * overallScale, (animateHeight ? size : 1) * overallScale, 1);
        rect.LocalAngles = new Vector3(0, 0, angle);
    }

    private void RestIfIdle()
    {
        if (!HasPendingAnimations) Enabled = false;
    }
}
