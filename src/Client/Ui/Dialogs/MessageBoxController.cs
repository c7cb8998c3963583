/*
 * Fades a message in and out through the alpha of a canvas group. Display and Hide only set flags,
 * and OnFrame carries the fade on until the alpha reaches its end. The object is switched on by
 * Display and off when a fade-out is over. A click hides the box and hands on the texts that the
 * last Display stored.
 */
namespace Zendria.Client.Ui;

/// <summary>A fading message with one button.</summary>
public sealed class MessageBoxController : Component
{
    /// <summary>
    /// Counted per frame and not per second: a full fade takes about 1 / 0.05 = 20 frames, however
    /// long they last.
    /// </summary>
    private const float AlphaPerFrame = 0.05f;

    private bool _fadingIn;
    private bool _fadingOut;
    private string _controlText = "";
    private string _buttonText = "OK";

    /// <summary>With the button's text and the control text of the message.</summary>
    public event Action<MessageBoxController, string, string>? ButtonClicked;

    public Label? displayText { get; set; }

    public Button? okButton { get; set; }

    private CanvasGroup Group =>
        field ??= Object.GetComponent<CanvasGroup>() ?? throw new InvalidOperationException($"\"{Object.Name}\" has no canvas group.");

    public void DisplayMessage(string text) => Display(text, "OK", "", true);

    public void DisplayMessage(string text, bool buttonVisible) => Display(text, "OK", "", buttonVisible);

    /// <summary>
    /// Here the second text is the control text. The button's own text can only be set with all
    /// three.
    /// </summary>
    public void DisplayMessage(string text, string controlText) => Display(text, "OK", controlText, true);

    public void DisplayMessage(string text, string buttonText, string controlText)
    {
        EngineLog.Info($"Special button text = {buttonText}");
        Display(text, buttonText, controlText, true);
    }

    public void Hide()
    {
        (_fadingIn, _fadingOut) = (false, true);
        // Clicks stop at once, while Interactable stays on until the fade is over.
        Group.CatchesPointer = false;
    }

    public void OnButtonOK()
    {
        // Hiding comes first, so a handler that shows the next message on this box turns the fade
        // round again.
        Hide();
        ButtonClicked?.Invoke(this, _buttonText, _controlText);
    }

    protected override void OnFirstFrame()
    {
        Group.Alpha = 0;
        (Group.Interactable, Group.CatchesPointer) = (false, false);
    }

    protected override void OnFrame()
    {
        if (_fadingIn) FadeIn();
        else if (_fadingOut) FadeOut();
    }

    private void Display(string text, string buttonText, string controlText, bool buttonVisible)
    {
        (_controlText, _buttonText) = (controlText, buttonText);
        displayText?.Text = text;
        Object.SetActive(true);
        if (okButton is { } button)
        {
            if (button.Object.GetComponentInChildren<Label>(includeInactive: true) is { } label) label.Text = buttonText;
            button.Object.SetActive(buttonVisible);
        }
        (_fadingOut, _fadingIn) = (false, true);
    }

    private void FadeIn()
    {
        // Goes on from the present alpha, so a message that comes during a fade-out does not jump.
        Group.Alpha = Math.Min(1, Group.Alpha + AlphaPerFrame);
        if (Group.Alpha < 1) return;
        _fadingIn = false;
        (Group.Interactable, Group.CatchesPointer) = (true, true);
    }

    private void FadeOut()
    {
        Group.Alpha = Math.Max(0, Group.Alpha - AlphaPerFrame);
        if (Group.Alpha > 0) return;
        _fadingOut = false;
        Group.Interactable = false;
        Object.SetActive(false);
    }
}
