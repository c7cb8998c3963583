/*
 * Controls that are drawn and answered in the same call: each adds its shapes to _shapes, checks
 * the pointer and returns the outcome. The caller keeps the values and passes them in again at the
 * next step. Clicks go through Click, where _isFree lets a single control take each one, so the
 * order of calls decides between overlapping controls. The slider follows a held press instead,
 * and both report through HasChanged.
 */
namespace Zendria.Engine.Ui.Tools;

public sealed partial class ToolGui
{
    public void Box(Rect place, string text = "", ToolStyle? style = null) => Show(place, text, style ?? ToolStyle.Box);

    public void Label(Rect place, string text, ToolStyle? style = null) => Show(place, text, style ?? ToolStyle.Label);

    /// <summary>True in the step in which the button is clicked.</summary>
    public bool Button(Rect place, string text, ToolStyle? style = null) => Click(place, text, style ?? ToolStyle.Button, isOn: false);

    /// <summary>Returns the value, turned over by a click.</summary>
    public bool Toggle(Rect place, bool value, string text) =>
        Click(place, value ? $"[x] {text}" : $"[  ] {text}", ToolStyle.Row, isOn: false) ? !value : value;

    /// <summary>Buttons side by side; returns the chosen one.</summary>
    public int Toolbar(Rect place, int chosen, IReadOnlyList<string> texts)
    {
        var width = place.Width / texts.Count;
        // The 2 units taken off leave a gap: three buttons in a width of 300 start at 0, 100 and
        // 200, each 98 wide.
        return Choose(chosen, texts, ToolStyle.Button, i => new Rect(place.Min.X + i * width, place.Min.Y, width - 2, place.Height));
    }

    /// <summary>Rows one below the other; returns the chosen one.</summary>
    public int SelectionGrid(Rect place, int chosen, IReadOnlyList<string> texts, ToolStyle? style = null)
    {
        var height = place.Height / texts.Count;
        return Choose(chosen, texts, style ?? ToolStyle.Row, i => new Rect(place.Min.X, place.Min.Y + i * height, place.Width, height));
    }

    /// <summary>
    /// The knob's left edge travels the width less the knob. At width 116 that is 100, so a pointer
    /// 58 from the left gives (58 - 8) / 100, the middle of the range.
    /// </summary>
    public float Slider(Rect place, float value, float min, float max)
    {
        const float knob = 16;
        // At least 1, so a place no wider than the knob doesn't divide by zero.
        var way = Math.Max(1, place.Width - knob);
        // Only the start of the press must lie inside, so a drag may leave the slider and is
        // clamped to its ends.
        if (_isHeld && place.Contains(_pressPlace))
        {
            var moved = min + (max - min) * Math.Clamp((Pointer.X - place.Min.X - knob / 2) / way, 0, 1);
            // Or-ing keeps a change that an earlier control reported.
            HasChanged |= moved != value;
            value = moved;
        }

        Show(place, "", ToolStyle.Field);
        // An empty or reversed range puts the knob at the left instead of dividing by zero or
        // less.
        var share = max > min ? Math.Clamp((value - min) / (max - min), 0, 1) : 0;
        Show(new Rect(place.Min.X + share * way, place.Min.Y, knob, place.Height), "", ToolStyle.Button, isLit: true);
        return value;
    }

    /// <summary>
    /// Goes on after a hit so that the remaining entries are still drawn. The clicked entry was
    /// drawn before chosen changed, so it lights up as chosen from the next step. With no texts,
    /// chosen comes back as it was.
    /// </summary>
    private int Choose(int chosen, IReadOnlyList<string> texts, ToolStyle style, Func<int, Rect> placeOf)
    {
        for (var i = 0; i < texts.Count; i++)
            if (Click(placeOf(i), texts[i], style, isOn: i == chosen)) chosen = i;
        return chosen;
    }

    // Pressed and let go on the same control; the first one there takes the click.
    private bool Click(Rect place, string text, ToolStyle style, bool isOn)
    {
        var isUnder = place.Contains(Pointer);
        // Drawn before the tests below, so a control appears whether or not it is clicked.
        Show(place, text, style, isOn || isUnder);
        if (!_isFree || !isUnder || !place.Contains(_pressPlace)) return false;
        // Taking the click here keeps controls called later from answering it too.
        _isFree = false;
        return HasChanged = true;
    }

    /// <summary>
    /// Shapes are added in the order of the calls, which is why Slider shows its field before its
    /// knob.
    /// </summary>
    private void Show(Rect place, string text, ToolStyle style, bool isLit = false) => _shapes.Add(new ToolShape(place, text, style, isLit));
}
