using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Ui;

/// <summary>
/// Tells when it is clicked. With a style it wears the theme's faces and gives way under the finger;
/// with colours it tints its face instead; with neither it is bare.
/// </summary>
public partial class Button : Control, IPointerClick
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
}
