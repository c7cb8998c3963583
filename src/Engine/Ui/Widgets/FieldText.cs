/*
 * Shows what the editor of an InputField holds. The field calls Show in each frame, which copies
 * the state, lays the text out if it is another one and adjusts _shift; Describe makes the
 * picture's key from these values and Paint draws them. FindCaret goes the other way, from a point
 * to an index for the editor. Both ways measure with Place and _shift, so they have to change
 * together.
 */
using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Ui;

/// <summary>The inside of a text field: text, selection and caret, moved along so that the caret stays visible.</summary>
public sealed class FieldText : PaintedGraphic
{
    private static readonly TextStyle s_style = Theme.Texts.Strong;

    private readonly TextBlock _block = new();
    private string _text = "";
    private (int Start, int End) _selection;
    private int _caret;
    private bool _lit;
    private bool _dimmed;
    private float _shift;

    public FieldText() => CatchesPointer = false;

    /// <summary>Short texts stand in the middle.</summary>
    public bool Centers { get; set; }

    internal void Show(TextEditor editor, InputField field, bool caretIsLit)
    {
        // Also while the caret is there: whoever is to type has to know what.
        _dimmed = editor.Text.Length == 0;
        var text = _dimmed ? field.Placeholder : field.IsPassword ? Dots(editor.Text.Length) : editor.Text;
        // Compares references, which costs nothing per frame; the line count makes the first call
        // lay out even an empty text.
        if (!ReferenceEquals(text, _text) || _block.Lines.Count == 0)
        {
            _text = text;
            _block.Lay(text, s_style, s_style.Size, float.MaxValue, false);
        }
        (_caret, _selection, _lit) = (_dimmed ? 0 : editor.Caret, editor.Selection, caretIsLit);
        if (!field.IsFocused) _selection = default;
        KeepCaretInView(Object.Rect.Rect.Width);
    }

    /// <summary>The place in the text that is nearest to a point of the field.</summary>
    internal int FindCaret(Vector3 point)
    {
        if (_dimmed) return 0;
        // From the field's coordinates to a distance from the start of the text, adding the shift
        // that Paint subtracts.
        var x = point.X - Object.Rect.LocalPosition.X - Object.Rect.Rect.Min.X + _shift;
        var best = 0;
        for (var i = 1; i <= _text.Length; i++)
        {
            // The caret must not come between the two halves of a surrogate pair.
            if (i < _text.Length && char.IsLowSurrogate(_text[i])) continue;
            if (Math.Abs(Place(i) - x) < Math.Abs(Place(best) - x)) best = i;
        }
        return best;
    }

    /// <summary>
    /// Caret, selection, blinking and shift change the picture while the text stays the same, so
    /// they belong in the key.
    /// </summary>
    protected override PictureKey Describe(DrawContext context) => new(
        s_style, _text, 0, HashCode.Combine(_caret, _selection, _lit, _dimmed, _shift), context.Box.Width, context.Box.Height);

    protected override void Paint(SKCanvas canvas, SKRect box)
    {
        canvas.Save();
        canvas.ClipRect(box);
        canvas.Translate(-_shift, 0);
        var half = s_style.Size * 0.68f;
        if (_selection.Start < _selection.End)
        {
            using var mark = Brush.Fill(Theme.Colors.Sky.WithAlpha(0.55f).ToSkia());
            canvas.DrawRoundRect(new SKRect(Place(_selection.Start), box.MidY - half, Place(_selection.End), box.MidY + half), 5, 5, mark);
        }
        var style = _dimmed ? s_style with { Color = Theme.Colors.Bark.WithAlpha(0.7f) } : s_style;
        TextPainter.Paint(canvas, _block, style, box, TextAlign.Left);
        if (_lit)
        {
            using var line = Brush.Fill(Theme.Colors.SkyDeep.ToSkia());
            canvas.DrawRoundRect(SKRect.Create(Place(_caret), box.MidY - half, 3, half * 2), 1.5f, 1.5f, line);
        }
        canvas.Restore();
    }

    private float Place(int index) => _block.Measure(s_style, 0, index) + _block.Kerning(s_style, index);

    private void KeepCaretInView(float width)
    {
        var caret = Place(_caret);
        // A caret at 300 in a width of 200 needs a shift of at least 106, which leaves 6 units for
        // its line; a caret left of the view pulls the shift back to itself.
        _shift = Math.Clamp(_shift, Math.Max(0, caret - width + 6), caret);
        // After a deletion the text moves back, so that no needless room stays free behind it.
        _shift = Math.Min(_shift, Math.Max(0, _block.Width - width + 6));
        // A negative shift moves the text to the right: 100 wide in 200 gives -50.
        if (Centers && _block.Width < width) _shift = (_block.Width - width) / 2;
    }

    /// <summary>
    /// Returns the same string while the count stays, so that Show doesn't lay it out anew.
    /// </summary>
    private string Dots(int count) => _text.Length == count && (count == 0 || _text[0] == '•') ? _text : new string('•', count);
}
