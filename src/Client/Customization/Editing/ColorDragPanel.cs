namespace Zendria.Client.Customization.Editing;

/// <summary>Hands presses and drags on its area over to a picker.</summary>
public sealed class ColorDragPanel : Component, IPointerDrag, IPointerPress
{
    /// <summary>By default the one above.</summary>
    public RingColorPicker? parentPicker { get; set; }

    public void OnDrag(PointerEvent drag) => parentPicker?.OnDrag(drag);

    public void OnPointerDown(PointerEvent press) => parentPicker?.OnPointerDown(press);

    public void OnPointerUp(PointerEvent release) => parentPicker?.OnPointerUp(release);

    protected override void OnCreated() => parentPicker ??= Object.Parent?.GetComponent<RingColorPicker>();
}
