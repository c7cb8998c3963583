namespace Zendria.Client.Ui;

/// <summary>Names a screen and moves, scales and fades it in and out. It gets frames only while it does.</summary>
public sealed partial class UITab : Component
{
    private CanvasGroup? _cgroup;
    private bool _firstFrame;
    private Way _x;
    private Way _alpha;
    private Way _zoom = new(1, 1);
    private Color _startingBackgroundColor = Color.White;

    public UITab() => Enabled = false;

    /// <summary>What the hub knows the screen by.</summary>
    public string tabName { get; set; } = "CHANGE_ME";

    /// <summary>Place among the screens of the same layer.</summary>
    public int tabIndex { get; set; }

    /// <summary>0 for the screens of the tab bar, more for those opened from them.</summary>
    public int tabLayer { get; set; }

    /// <summary>A transition lasts half of one over this, in seconds.</summary>
    public float speed { get; set; } = 6;

    /// <summary>Colours the hub's background while the screen is shown.</summary>
    public Color backgroundColor { get; set; } = Color.White;

    /// <summary>Opens and closes without a sound.</summary>
    public bool muteTransitions { get; set; }

    /// <summary>Nothing is loaded for this screen in advance.</summary>
    public bool disabled { get; set; }

    public bool Animating { get; private set; }

    public bool IsShowing => Animating && _showing;

    public bool IsHiding => Animating && !_showing;

    public float AnimationPhase { get; private set; }

    private static Graphic? Background => UIManager.instance?.backgroundImage;

    protected override void OnCreated() => _cgroup = Object.GetComponent<CanvasGroup>();

    protected override void OnFrame()
    {
        if (!Animating) return;
        if (_firstFrame) _firstFrame = false;
        else AnimationPhase += speed * App.Clock.Delta * 2;
        Advance();
    }

    // A transition that began after this frame's step shows its start at once.
    protected override void OnAfterFrame()
    {
        if (Animating && _firstFrame) ShowPose();
    }

    private void Advance()
    {
        if (AnimationPhase >= 1) (AnimationPhase, Animating) = (1, false);
        ShowPose();
        if (!Animating) End();
    }

    private void ShowPose()
    {
        var phase = AnimationPhase;
        Place(_x.At(phase), _zoom.At(phase));
        if (_cgroup is { } group)
        {
            group.Alpha = _alpha.At(phase);
            group.CatchesPointer = group.Alpha >= 1 && !Animating;
        }
        if (_showing) PaintBackground(Color.Lerp(_startingBackgroundColor, backgroundColor, phase));
    }

    private void End()
    {
        if (_showing)
        {
            PaintBackground(backgroundColor);
            UIManager.instance?.FinishTransitionalItems();
        }
        TellScreen();
    }

    private void TellScreen()
    {
        Object.GetComponent<ManagedPanel>()?.Tell(_showing ? static screen => screen.FullyShown() : static screen => screen.FullyHidden());
        // The screen may have asked for the next transition already.
        if (Animating) return;
        if (_cgroup is { Alpha: 0 }) Object.SetActive(false);
        Enabled = false;
    }

    private void Place(float x, float zoom)
    {
        Transform.LocalPosition = new Vector3(x, 0, 0);
        Transform.LocalScale = new Vector3(zoom);
    }

    private static void PaintBackground(Color color)
    {
        Background?.Color = color;
    }
}
