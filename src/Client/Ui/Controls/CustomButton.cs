using System.Diagnostics.CodeAnalysis;
using Zendria.Engine.Audio;
using Zendria.Engine.Input;

namespace Zendria.Client.Ui.Controls;

/// <summary>A button with sounds. With repeats it also tells of press and release, and acts again and again while it is held.</summary>
[SuppressMessage("Naming", "CA1708", Justification = "OnRepeat raises onRepeat, for controls that are bound to it.")]
public sealed class CustomButton : Button
{
    private float _time;
    private float _repeatTime;
    private bool _pressed;
    private bool _repeating;
    private bool _clicked;

    /// <summary>Raised only with repeats, like <see cref="onUp"/>.</summary>
    public event Action? onDown;

    public event Action? onUp;

    public event Action? onRepeat;

    public bool enableRepeat { get; set; }

    /// <summary>Seconds before the first repeat.</summary>
    public float repeatDelay { get; set; } = 0.5f;

    public float repeatInterval { get; set; } = 0.1f;

    public bool playsAudio { get; set; } = true;

    /// <summary>None for the click that all buttons share.</summary>
    public AudioClip? sound { get; set; }

    public AudioClip? repeat { get; set; }

    public AudioClip? release { get; set; }

    public void OnRepeat() => onRepeat?.Invoke();

    public override void OnPointerDown(PointerEvent press)
    {
        base.OnPointerDown(press);
        // A release beside the button leaves no click behind that would take one from this press.
        _clicked = false;
        if (!enableRepeat || press.Button != MouseButton.Left || !IsInteractable) return;
        PlayPress();
        _pressed = true;
        onDown?.Invoke();
    }

    public override void OnPointerUp(PointerEvent release)
    {
        base.OnPointerUp(release);
        if (!enableRepeat || release.Button != MouseButton.Left) return;
        // Also when the button was switched off meanwhile, or it would go on by itself.
        _pressed = _repeating = false;
        if (!IsInteractable) return;
        Play(this.release);
        OnPointerClick(release);
        onUp?.Invoke();
    }

    /// <summary>With repeats, the release has clicked already and the toolkit's own click is passed over.</summary>
    public override void OnPointerClick(PointerEvent click)
    {
        if (!IsInteractable || click.Button != MouseButton.Left) return;
        if (enableRepeat) _clicked = !_clicked;
        else PlayPress();
        if (!enableRepeat || _clicked) base.OnPointerClick(click);
    }

    protected override void OnSubmit()
    {
        if (IsInteractable) PlayPress();
        base.OnSubmit();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!enableRepeat) return;
        if (_pressed) Hold(App.Clock.Delta);
        else _time = 0;
    }

    protected override void OnRunningChanged(bool running)
    {
        base.OnRunningChanged(running);
        _pressed = _repeating = false;
    }

    private void Hold(float seconds)
    {
        _time += seconds;
        if (_time < repeatDelay) return;
        if (!_repeating) _repeatTime = repeatInterval;
        _repeating = true;
        _repeatTime += seconds;
        if (_repeatTime < repeatInterval) return;
        _repeatTime = 0;
        Play(repeat);
        OnRepeat();
    }

    private void PlayPress()
    {
        if (sound != null) Play(sound);
        else if (playsAudio) UIManager.PlayClick();
    }

    private void Play(AudioClip? clip)
    {
        if (playsAudio) UIManager.GUIAudio?.PlayOnce(clip);
    }
}
