/*
 * Holds an on/off value and shows it by a sliding knob. A click and a submit both end in IsOn,
 * which stores the value, gives the spring a new target and tells listeners; each frame then steps
 * the spring and places the knob by it.
 */
using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Ui;

/// <summary>A switch. Its knob slides over when the value changes.</summary>
public sealed class Toggle : Control, IPointerClick
{
    private Spring _slide = new(0);
    private bool _isOn;

    public event Action<bool>? ValueChanged;

    /// <summary>Setting another value raises <see cref="ValueChanged"/>.</summary>
    public bool IsOn
    {
        get => _isOn;
        set
        {
            // An equal value ends here, so a listener that sets the same value again starts no
            // loop.
            if (_isOn == value) return;
            SetWithoutNotify(value);
            ValueChanged?.Invoke(value);
        }
    }

    public Panel? Track { get; set; }

    public RectTransform? Knob { get; set; }

    /// <summary>Says what is switched, and fades with the knob.</summary>
    public Label? Caption { get; set; }

    /// <summary>
    /// Changes the value at once, but the knob only gets a target and follows over the next frames.
    /// </summary>
    public void SetWithoutNotify(bool value)
    {
        _isOn = value;
        _slide.Target = value ? 1 : 0;
    }

    public void OnPointerClick(PointerEvent click)
    {
        if (click.Button == Input.MouseButton.Left) OnSubmit();
    }

    protected internal override void OnSubmit()
    {
        // Only the user's way in is barred here; code can still set IsOn on a disabled switch.
        if (IsInteractable) IsOn = !IsOn;
    }

    /// <summary>
    /// A switch that starts on shows its knob there at once, without sliding over from 0.
    /// </summary>
    protected override void OnFirstFrame() => _slide.Jump(_slide.Target);

    protected override void OnFrame()
    {
        _slide.Step(App.Clock.Delta);
        if (Track is { } track) track.Style = SwitchStyles.Track(IsOn, State, ShowsFocus);
        var tint = IsInteractable ? Color.White : Color.White.WithAlpha(0.5f);
        Caption?.Tint = tint;
        if (Knob is not { } knob) return;
        knob.Object.GetComponent<Graphic>()?.Tint = tint;
        // Both anchors move together, so the knob keeps its size: 0.28 of the parent's width when
        // off, 0.72 when on, 0.5 halfway.
        knob.AnchorMin = knob.AnchorMax = new Vector2(0.28f + 0.44f * _slide.Value, 0.5f);
    }
}
