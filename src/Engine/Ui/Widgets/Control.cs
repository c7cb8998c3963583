using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Ui;

/// <summary>Something that the player operates by pointer or keys.</summary>
public abstract class Control : Component, IPointerPress, IPointerHover
{
    private bool _hovered;

    /// <summary>Own switch; see <see cref="IsInteractable"/>.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>True if neither the control nor a group above it is switched off.</summary>
    public bool IsInteractable => Interactable && IsRunning && GroupsAllowInput();

    public bool IsPressed { get; private set; }

    public bool IsSelected => Events.Selected == this;

    protected EventSystem Events => EventSystem.Of(App);

    /// <summary>True for controls that use the arrow keys themselves.</summary>
    protected internal virtual bool TakesArrows => false;

    protected internal virtual bool TakesText => false;

    /// <summary>True while Escape only closes what the control has opened.</summary>
    protected internal virtual bool TakesEscape => false;

    internal Vector2 Center
    {
        get
        {
            var center = Transform.ToWorld(new Vector3(Object.Rect.Rect.Center, 0));
            return new Vector2(center.X, center.Y);
        }
    }

    /// <summary>The next control in a direction, for example <see cref="Vector2.UnitX"/> to the right.</summary>
    public Control? FindNeighbour(Vector2 direction) => Events.FindNeighbour(this, direction);

    public void Select() => Events.Select(this);

    public virtual void OnPointerDown(PointerEvent press) => IsPressed = IsInteractable;

    public virtual void OnPointerUp(PointerEvent release) => IsPressed = false;

    public virtual void OnPointerEnter(PointerEvent pointer) => _hovered = true;

    public virtual void OnPointerExit(PointerEvent pointer) => _hovered = false;

    protected internal virtual void OnSelected() { }

    protected internal virtual void OnDeselected() { }

    /// <summary>Enter or space while selected.</summary>
    protected internal virtual void OnSubmit() { }

    protected ControlState State =>
        !IsInteractable ? ControlState.Disabled : IsPressed ? ControlState.Pressed : _hovered ? ControlState.Hovered : ControlState.Normal;

    /// <summary>Selected by keys: the player looks for a mark.</summary>
    protected bool ShowsFocus => IsSelected && Events.ShowsSelection;

    protected override void OnRunningChanged(bool running)
    {
        (_hovered, IsPressed) = (false, false);
        if (running) Events.Add(this);
        else Events.Remove(this);
    }

    private bool GroupsAllowInput()
    {
        for (var node = Object; node != null; node = node.Parent)
            if (node.GetComponent<CanvasGroup>() is { Enabled: true, Interactable: false }) return false;
        return true;
    }
}
