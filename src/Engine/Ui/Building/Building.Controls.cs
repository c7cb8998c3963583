/*
 * Puts together toggles, sliders, input fields, dropdowns and scroll views from groups, panels and
 * icons. Each builder returns the control component, which sits on the outer group and is handed
 * references to its parts. Starting values are set before the caller's handler is attached, so
 * building a control doesn't call it. Siblings are drawn in the order they are added, so later
 * parts lie on top.
 */
using Zendria.Engine.Ui.Icons;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Ui;

public static partial class Building
{
    private const float TrayMargin = 14;

    public static Toggle AddToggle(this SceneObject parent, string name, bool isOn, Action<bool>? onChange = null)
    {
        var node = parent.AddGroup(name);
        var track = node.AddPanel("Track", SwitchStyles.Track(isOn, ControlState.Normal, false));
        var knob = track.Object.AddPanel("Knob", SwitchStyles.Knob).Centered(Anchor.Center, 0, 0, 52, 52);
        return node.AddComponent<Toggle>(toggle =>
        {
            (toggle.Track, toggle.Knob) = (track, knob.Object.Rect);
            toggle.SetWithoutNotify(isOn);
            toggle.ValueChanged += onChange;
        });
    }

    public static Slider AddSlider(this SceneObject parent, string name, float min, float max, float value, Action<float>? onChange = null)
    {
        var node = parent.AddGroup(name);
        // Fills the slider's whole rectangle, so a press above or below the thin track is caught
        // too.
        node.AddCatcher("Area");
        var track = node.AddPanel("Track", SwitchStyles.Track(false, ControlState.Normal, false)).Fill();
        Middle(track.Object.Rect, 28);
        var way = node.AddGroup("Way");
        // Keeps 24 units free at both ends; the fill and the handle are measured within this
        // narrower rectangle.
        way.Rect.Stretch(24, 0, 24, 0);
        var fill = way.AddPanel("Fill", SwitchStyles.Fill);
        Middle(fill.Object.Rect, 20);
        // Starts the fill 20 units before the way, so 24 - 20 = 4 units inside the track, the same
        // rim as above and below: (28 - 20) / 2 = 4. It must follow Middle, which sets the extra
        // width back to 0.
        fill.Object.Rect.OffsetMin = fill.Object.Rect.OffsetMin with { X = -20 };
        var handle = way.AddIcon(IconSet.Ball).Centered(Anchor.Center, 0, 0, 58, 58);
        return node.AddComponent<Slider>(slider =>
        {
            (slider.Track, slider.Fill, slider.Handle) = (track, fill.Object.Rect, handle.Object.Rect);
            slider.SetWithoutNotify(min, max, value);
            slider.ValueChanged += onChange;
        });
    }

    public static InputField AddInputField(this SceneObject parent, string name, string placeholder, int limit = 0) =>
        parent.AddInputField<InputField>(name, placeholder, limit);

    public static T AddInputField<T>(this SceneObject parent, string name, string placeholder, int limit = 0) where T : InputField, new()
    {
        var node = parent.AddGroup(name);
        var face = node.AddPanel("Face", SwitchStyles.Field);
        var view = node.AddGroup("View").AddComponent<FieldText>().Fill(20, 6, 20, 6);
        return node.AddComponent<T>(field =>
        {
            field.Face = face;
            field.View = view;
            field.Placeholder = placeholder;
            field.Limit = limit;
        });
    }

    public static Dropdown AddDropdown(this SceneObject parent, string name, IEnumerable<string> options, int value, Action<int>? onChange = null) =>
        parent.AddGroup(name).AddComponent<Dropdown>(dropdown =>
        {
            // Has to come first, as it creates the Content that holds the caption and the arrow.
            // There is no click handler to pass: the caller's one hears changes of the value.
            Dress(dropdown, Theme.Buttons.Plain, null);
            var content = dropdown.Content!.Object;
            // The arrow covers 20 to 56 units from the right edge, so a margin of 64 keeps the
            // text 8 units away from it.
            dropdown.Caption = content.AddLabel("Caption", "", Theme.Texts.Strong, TextAlign.Left).Fill(22, 4, 64, 4);
            // Centred, so that the quarter turn goes about the icon's middle and leaves it in its
            // place.
            var arrow = content.AddIcon(IconSet.Arrow).Centered(Anchor.Right, -20, 0, 36, 36);
            (arrow.Color, arrow.Object.Rect.LocalAngles) = (Theme.Colors.SkyDeep, new Vector3(0, 0, -90));
            dropdown.SetOptions(options);
            dropdown.SetWithoutNotify(value);
            dropdown.ValueChanged += onChange;
        });

    /// <summary>
    /// A list that scrolls up and down. Its content hangs from the upper edge; give it a height, and leave 18 units free
    /// at the right for the bar. With a tray, the list lies in a hollow of that style.
    /// </summary>
    public static ScrollView AddScrollView(this SceneObject parent, string name, float contentHeight, PanelStyle? tray = null)
    {
        var node = parent.AddGroup(name);
        // Without a tray nothing lies behind the entries, so an invisible image catches the
        // pointer between them.
        if (tray is null) node.AddCatcher("Area");
        else node.AddPanel("Tray", tray);
        var view = node.AddGroup("View");
        if (tray is not null) view.Rect.Stretch(TrayMargin, 4, TrayMargin - 4, 4);
        var viewport = view.AddGroup("Viewport");
        var mask = viewport.AddComponent<Mask>();
        var content = viewport.AddGroup("Content");
        // Stands beside the viewport, not in the content, so it stays put while the list moves. It
        // becomes a strip 14 units wide at the right edge, 14 short of both ends.
        var bar = view.AddPanel("Bar", SwitchStyles.ScrollBar);
        (bar.CatchesPointer, bar.Object.Rect.AnchorMin) = (false, Anchor.BottomRight);
        (bar.Object.Rect.OffsetMin, bar.Object.Rect.OffsetMax) = (new Vector2(-14, 14), new Vector2(0, -14));
        var thumb = bar.Object.AddPanel("Thumb", SwitchStyles.Thumb).At(Anchor.Top, 0, 0, 8, 60);
        thumb.CatchesPointer = false;
        return node.AddComponent<ScrollView>(scroller =>
        {
            (scroller.Viewport, scroller.Content, scroller.Edges) = (viewport.Rect, content.Rect, mask);
            (scroller.Bar, scroller.Thumb) = (bar.Object.Rect, thumb.Object.Rect);
            (content.Rect.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot) = (Anchor.TopLeft, Anchor.TopRight, Anchor.Top);
            // With anchors at both upper corners, a width of 0 means as wide as the viewport. As
            // the pivot is at the top, a later change of height moves only the lower edge.
            content.Rect.SizeDelta = new Vector2(0, contentHeight);
            content.Rect.AnchoredPosition = Vector2.Zero;
        });
    }

    // Full width, a given height, in the middle.
    private static void Middle(RectTransform rect, float height)
    {
        (rect.AnchorMin, rect.AnchorMax) = (Anchor.Left, Anchor.Right);
        rect.SizeDelta = new Vector2(0, height);
    }
}
