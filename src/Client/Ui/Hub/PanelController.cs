/*
 * Moves a panel's canvas group towards a target alpha, frame by frame, and switches its input and
 * its object along with it. FadeIn, FadeTo and SetEnabled only set the target, and OnFrame does
 * the moving until End settles it; Show and Hide jump there at once. ShowHide reports true when a
 * fade in begins, but false only when the panel has gone.
 */
namespace Zendria.Client.Ui;

/// <summary>Fades a panel by a share of the way per frame, and can hand over to another one.</summary>
public sealed class PanelController : Component
{
    private const float Epsilon = 0.01f;
    private const float Share = 0.15f;
    private const float DisabledAlpha = 0.6f;

    private float _curAlpha = 1;
    private float _targetAlpha = 1;
    private bool _animating;
    private bool _panelEnabled = true;
    private PanelController? _other;

    public event Action<PanelController, bool>? ShowHide;

    /// <summary>Leaves the faded panel active.</summary>
    public bool dontDeactivate { get; set; }

    /// <summary>
    /// Judged by alpha alone, which starts at 1: a panel that nobody has touched yet counts as
    /// shown.
    /// </summary>
    public bool IsShown => _curAlpha > Epsilon;

    private CanvasGroup CanvasGroup =>
        field ??= Object.GetComponent<CanvasGroup>() ?? throw new InvalidOperationException($"\"{Object.Name}\" has no canvas group.");

    public void FadeIn()
    {
        // Alpha drops to 0 before the object becomes active, so the panel doesn't flash up. An
        // active panel goes on from its present alpha.
        if (!Object.ActiveInHierarchy) StartHidden();
        (_targetAlpha, _animating) = (1, true);
        Object.SetActive(true);
        ShowHide?.Invoke(this, true);
        SetInput(_panelEnabled, true);
    }

    public void FadeOut() => FadeTo(null);

    /// <summary>Fades out; then the other panel fades in.</summary>
    public void FadeTo(PanelController? other) => (_targetAlpha, _animating, _other) = (0, true, other);

    /// <summary>A disabled panel stays visible, but pale.</summary>
    public void SetEnabled(bool enabled)
    {
        if (!Object.ActiveInHierarchy) StartHidden();
        // Remembered, so that a later FadeIn or Show gives back the same input state.
        _panelEnabled = CanvasGroup.Interactable = enabled;
        (_targetAlpha, _animating) = (enabled ? 1 : DisabledAlpha, true);
    }

    public void Show()
    {
        _animating = false;
        CanvasGroup.Alpha = _curAlpha = 1;
        Object.SetActive(true);
        SetInput(_panelEnabled, true);
        ShowHide?.Invoke(this, true);
    }

    public void Hide()
    {
        _animating = false;
        CanvasGroup.Alpha = _curAlpha = 0;
        Leave();
    }

    protected override void OnFrame()
    {
        if (!_animating) return;
        var alpha = _curAlpha + (_targetAlpha - _curAlpha) * Share;
        // Falling takes a second share per frame: from 1 towards 0 it goes 0.85, then 0.7225. So
        // fading out needs 15 frames and fading in from 0 needs 29.
        if (alpha > _targetAlpha) alpha += (_targetAlpha - alpha) * Share;
        _curAlpha = CanvasGroup.Alpha = alpha;
        if (Math.Abs(_targetAlpha - alpha) < Epsilon) End();
    }

    private void End()
    {
        _animating = false;
        _curAlpha = CanvasGroup.Alpha = _targetAlpha;
        // Only a target of 0 hides the panel; 1 and the pale 0.6 are resting points.
        if (_targetAlpha > 0) return;
        // Taken and cleared before Leave raises ShowHide, because a handler may start another fade
        // with a partner of its own.
        var next = _other;
        _other = null;
        Leave();
        next?.FadeIn();
    }

    private void Leave()
    {
        SetInput(false, false);
        if (!dontDeactivate) Object.SetActive(false);
        ShowHide?.Invoke(this, false);
    }

    private void StartHidden()
    {
        CanvasGroup.Alpha = _curAlpha = 0;
        SetInput(false, false);
    }

    private void SetInput(bool interactable, bool catchesPointer) =>
        (CanvasGroup.Interactable, CanvasGroup.CatchesPointer) = (interactable, catchesPointer);
}
