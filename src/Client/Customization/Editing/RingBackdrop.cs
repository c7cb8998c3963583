namespace Zendria.Client.Customization.Editing;

/// <summary>Lies over all screens while a wheel is open. A press beside the wheel closes it, and means nothing else.</summary>
internal sealed class RingBackdrop : Component, IPointerPress, IPointerSieve
{
    private RingColorPicker Picker { get => Need(field); set; }

    public static SceneObject Add(RingColorPicker picker)
    {
        var canvas = Need(picker.Object.GetComponentInParent<Canvas>()).Object;
        var cover = canvas.AddCatcher("Beside the wheel").Object;
        cover.AddComponent<RingBackdrop>(backdrop => backdrop.Picker = picker);
        // Below tutorials and boxes.
        if (UIManager.instance?.transitionBridge is { } top && top.Parent == canvas) cover.SiblingIndex = top.SiblingIndex + 1;
        return cover;
    }

    // One wheel closes the other by itself.
    public bool Catches(Vector2 point, SceneObject? below) => Picker.IsRunning && below?.GetComponentInParent<RingColorPicker>() is null;

    public void OnPointerDown(PointerEvent press) => Picker.closeRingPicker();

    public void OnPointerUp(PointerEvent release) { }
}
