namespace Zendria.Client.Ui;

/// <summary>Shows boxes that want an answer, one at a time in the order they were asked for.</summary>
public sealed partial class DialogManager : Component
{
    private const float FadeSpeed = 4;
    private const float BackAlphaMax = 180 / 255f;

    // Most replies come sooner, and a box that only flashes up is a riddle.
    private const float Patience = 0.4f;

    private readonly List<DialogEntry> _dialogQueue = [];
    private DialogEntry? _currentDialog;
    private bool _fadingIn;
    private bool _fadingOut;
    private bool _firstFrame;

    /// <summary>The box waited for something that has come.</summary>
    private bool _wasReleased;
    private float _phase;
    private float _openTime;

    /// <summary>A box is shown and not yet answered.</summary>
    public bool DialogActive => _currentDialog is not null && !_fadingOut;

    /// <summary>The box that is shown, even while it fades out; -1 for none.</summary>
    public int ActiveDialogUID => _currentDialog?.UID ?? -1;

    private EventSystem Events => EventSystem.Of(App);

    private DialogView View => field ??= new DialogView(Object, this);

    private DialogBox? CurrentBox => _currentDialog is { } dialog ? View[dialog.Type] : null;

    private string TypedText => CurrentBox?.Field?.Text ?? "";

    /// <summary>One is shown, or waits for its turn.</summary>
    public bool HasDialogs => _currentDialog is not null || _dialogQueue.Count > 0;

    /// <summary>Whether this box is shown or waits to be.</summary>
    public bool HasDialog(int uid) => uid == _currentDialog?.UID || _dialogQueue.Exists(entry => entry.UID == uid);

    protected override void OnCreated() => View.Dim.Enabled = false;

    protected override void OnFrame()
    {
        if (_fadingIn) FadeIn();
        else if (_fadingOut) FadeOut();
        else if (_currentDialog is null && _dialogQueue.Count > 0) OpenNext();
        // The one that the ground stayed dim for may have been called off since.
        if (!HasDialogs) ClearGround();
        // Nobody has aimed at a box that went by itself. Only what follows it has to be kept from the press.
        View.Group.CatchesPointer = !_wasReleased || _dialogQueue.Count > 0;
        if (_currentDialog is not { } dialog) return;
        // Also while it stands: the window may turn.
        CurrentBox?.Place(_phase);
        // A click beside the box must not take the keys from it.
        if (!_fadingIn && !_fadingOut && Events.Selected is null && CurrentBox is { IsNew: false }) SelectDefaultControl();
        if (!_fadingOut && dialog.AutoClose != 0 && dialog.AutoClose <= App.Clock.RealTime - _openTime) Answer(DialogResult.TimeOut);
    }

    private void OpenNext()
    {
        var dialog = _dialogQueue[0];
        _dialogQueue.RemoveAt(0);
        _currentDialog = dialog;
        _openTime = App.Clock.RealTime;
        if (dialog.Delay == 0) UIManager.PlayPopupOpen();
        View.Dim.Enabled = true;
        View[dialog.Type].Open(dialog);
        Events.Modal = View[dialog.Type].Object;
        (_firstFrame, _fadingIn, _wasReleased) = (true, true, false);
        // Whoever types at once loses no letter.
        if (CurrentBox?.Field is not null) SelectDefaultControl();
    }

    private void FadeIn()
    {
        if (_phase == 0 && App.Clock.RealTime - _openTime < _currentDialog?.Delay) return;
        Advance(FadeSpeed);
        _fadingIn = _phase < 1;
        Dim(Math.Max(View.Dim.Color.A, _phase * BackAlphaMax));
    }

    private void FadeOut()
    {
        Advance(-FadeSpeed);
        // With more boxes to come the screen stays dim.
        if (_dialogQueue.Count == 0) Dim(Math.Min(View.Dim.Color.A, _phase * BackAlphaMax));
        if (_phase > 0) return;
        _fadingOut = false;
        CurrentBox?.Object.SetActive(false);
        _currentDialog = null;
    }

    private void ClearGround()
    {
        View.Dim.Enabled = false;
        Dim(0);
    }

    private void Advance(float speed)
    {
        if (_firstFrame) _firstFrame = false;
        else _phase = Math.Clamp(_phase + speed * App.Clock.Delta, 0, 1);
    }

    private void Dim(float alpha) => View.Dim.Color = View.Dim.Color.WithAlpha(alpha);

    // A phone would open its keyboard over the box.
    private void SelectDefaultControl()
    {
        var box = CurrentBox;
        if (box?.Field is null) Events.Select(box?.DefaultButton, takesKeys: true);
        else if (!App.Platform.IsPhone) box.Field.Focus();
    }
}
