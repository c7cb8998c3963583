using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Ui;

/// <summary>
/// Tells when it is clicked. With a style it wears the theme's faces and gives way under the finger;
/// with colours it tints its face instead; with neither it is bare.
/// </summary>
public class Button : Control, IPointerClick
{
    private Spring _size = new(1);
    private Color _tint = Color.White;

    public event Action? Clicked;

    public ButtonStyle? Style { get; set; }

    public ControlColors? Colors { get; set; }

    /// <summary>What shows the state: an own child, so that the button's own scale stays free for others.</summary>
    public Graphic? Face { get; set; }

    /// <summary>Text and icon, which sink with the face.</summary>
    public RectTransform? Content { get; set; }

    /// <summary>Opacity of the content while the button isn't interactable. 1 for what should still be read then.</summary>
    public float DisabledAlpha { get; set; } = 0.55f;

    public virtual void OnPointerClick(PointerEvent click)
    {
        if (click.Button == Input.MouseButton.Left) Click();
    }

    /// <summary>What a click does. Nothing while the button isn't interactable.</summary>
    public void Click()
    {
        if (IsInteractable) Clicked?.Invoke();
    }

    protected internal override void OnSubmit()
    {
        _size.Jump(Theme.Motions.PressedScale);
        Click();
    }

    protected override void OnFrame() => ShowState(App.Clock.Delta);

    protected override void OnRunningChanged(bool running)
    {
        base.OnRunningChanged(running);
        _size.Jump(1);
    }

    private void ShowState(float seconds)
    {
        if (Face == null) return;
        var state = State;
        if (Style is { } style) Wear(style.Face(state, ShowsFocus), state, seconds);
        if (Colors is { } colors) Fade(colors.Of(state), seconds / Math.Max(colors.FadeTime, seconds));
    }

    private void Wear(PanelStyle face, ControlState state, float seconds)
    {
        if (Face is Panel panel) panel.Style = face;
        _size.Target = state == ControlState.Pressed ? Theme.Motions.PressedScale : 1;
        _size.Step(seconds);
        Face!.Transform.LocalScale = new Vector3(_size.Value, _size.Value, 1);
        if (Content is not { } content) return;
        content.AnchoredPosition = new Vector2(0, (face.Lip - face.Sink) / 2);
        if (content.Object.GetComponent<CanvasGroup>() is { } group) group.Alpha = state == ControlState.Disabled ? DisabledAlpha : 1;
    }

    private void Fade(Color target, float share)
    {
        _tint = (target - _tint) is var rest && Math.Abs(rest.R) + Math.Abs(rest.G) + Math.Abs(rest.B) + Math.Abs(rest.A) < 0.02f
            ? target
            : Color.Lerp(_tint, target, share);
        Face!.Tint = _tint;
    }
}
