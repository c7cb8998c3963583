using System.Collections;

namespace Zendria.Client.FrontEnd.Home;

/// <summary>Somebody who comes in after a while, says something and leaves when the user has understood.</summary>
public sealed class MascotPrompt : Component
{
    private float _delay;
    private bool _ignoreHide;
    private bool _shouldStartCoroutine;

    /// <summary>The user has pressed the button.</summary>
    public event Action? onDismiss;

    /// <summary>The figure with its bubble.</summary>
    public Shutter playerShutter { get => Need(field); set; }

    public Label promptText { get => Need(field); set; }

    public Label buttonText { get => Need(field); set; }

    /// <summary>Who speaks.</summary>
    public Image Figure { get => Need(field); set; }

    public void Show(string text, string button, float delayInSeconds)
    {
        Object.SetActive(true);
        _ignoreHide = true;
        playerShutter.InstantHide();
        _ignoreHide = false;
        (promptText.Text, buttonText.Text) = (text, button);
        // The screen may not be active yet.
        (Enabled, _delay, _shouldStartCoroutine) = (true, delayInSeconds, true);
    }

    public void OnOK()
    {
        playerShutter.Hide();
        onDismiss?.Invoke();
    }

    public void OnHidden()
    {
        if (!_ignoreHide) Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (!_shouldStartCoroutine) return;
        _shouldStartCoroutine = false;
        StartRoutine(ShowLater());
    }

    private IEnumerator ShowLater()
    {
        yield return Wait.Seconds(_delay);
        playerShutter.Show();
    }
}
