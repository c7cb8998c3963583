namespace Zendria.Client.Customization.Editing;

/// <summary>Builds ring colour pickers.</summary>
public static class RingPickerLayout
{
    private const float Rest = 1.2f;

    private static readonly Template s_dot = new("Dot", static dot =>
    {
        dot.AddComponent<ColorDot>();
        dot.AddComponent<DotWrapper>();
    });

    /// <summary>A picker around a point of its parent. Open, it reaches five dots up and down.</summary>
    /// <param name="parent">What holds the picker.</param>
    /// <param name="name">The picker's name.</param>
    /// <param name="anchor">The point of the parent.</param>
    /// <param name="place">From there to the chosen dot.</param>
    /// <param name="size">The width of a dot.</param>
    /// <param name="bendsLeft">Where the ends of the ring lie.</param>
    public static RingColorPicker AddRingPicker(this SceneObject parent, string name, Vector2 anchor, Vector2 place, float size, bool bendsLeft)
    {
        var side = bendsLeft ? 1 : -1;
        var node = parent.AddGroup(name).Centered(anchor, place.X, place.Y, size, size);
        // Once from the middle, not from the anchor's side.
        node.Rect.AnchoredPosition = place;
        var rim = node.AddGroup("Rim").AddComponent<RingRim>(rim =>
        {
            rim.Radius = side * 7 * size;
            rim.Thickness = size * 1.3f;
            rim.CatchesPointer = false;
            rim.Color = Color.Clear;
            // At rest the lowest dot is hidden.
            (rim.Above, rim.Below) = (36, 27);
        });
        rim.Centered(Anchor.Center, 0, 0, size * 5, size * 11);
        var dots = node.AddGroup("Dots");
        // Grown, it covers the whole ring.
        var field = node.AddCatcher("Field").Centered(Anchor.Center, -side * size * 0.3f, 0, size * 1.7f, size * Rest).Object;
        return node.AddComponent<RingColorPicker>(picker =>
        {
            picker.dotTemplate = s_dot;
            picker.dotContainer = dots;
            picker.dragField = field;
            picker.rim = rim;
            // Time enough to think about a colour. Whoever is done presses elsewhere.
            (picker.circleCurve, picker.clicker, picker.openTimeout) = (side * 7, DataWrangler.GetSound("Sounds/type"), 15);
            field.AddComponent<ColorDragPanel>(panel => panel.parentPicker = picker);
        });
    }
}
