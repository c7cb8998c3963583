using System.Text;

namespace Zendria.Engine.Graphics.Flat;

public sealed partial class TextBlock
{
    private const char Ellipsis = '…';

    /// <summary>
    /// Lays the text out and breaks it evenly; with a smallest size given, shrinks it until it fits the box. What is
    /// still too long then ends in an ellipsis.
    /// </summary>
    public void Fit(string text, TextStyle style, float width, float height, bool wrap, float smallest = 0)
    {
        // A single line that is cut keeps as many letters as have room.
        wrap &= style.MostLines != 1;
        Lay(text, style, style.Size, width, wrap);
        // The border needs room at both sides.
        width -= style.Outline * style.Size;
        var shrinks = smallest > 0;
        if (shrinks && !Fits(style, width, height)) Shrink(text, style, width, height, wrap, smallest);
        if (shrinks && !Fits(style, width, height)) Cut(style, width, height);
        else if (wrap) Even(style);
    }

    private void Shrink(string text, TextStyle style, float width, float height, bool wrap, float smallest)
    {
        var (low, high) = (Math.Min(smallest, style.Size), style.Size);
        for (var i = 0; i < 6 && low < high; i++)
        {
            var middle = (low + high) / 2;
            Lay(text, style, middle, width, wrap);
            (low, high) = Fits(style, width, height) ? (middle, high) : (low, middle);
        }
        Lay(text, style, low, width, wrap);
    }

    /// <summary>Breaks each paragraph at the narrowest width that needs no more lines, so that no word is left alone on the last one.</summary>
    private void Even(TextStyle style)
    {
        var widest = Width + 0.01f;
        Line[] full = [.. _lines];
        _lines.Clear();
        for (int first = 0, last = 0; first < full.Length; first = ++last)
        {
            while (full[last].End < Text.Length && Text[full[last].End] != '\n') last++;
            var (low, high) = (first == last ? widest : widest / 2, widest);
            while (high - low > 1)
            {
                var middle = (low + high) / 2;
                BreakAgain(middle);
                (low, high) = _cutsWord || _lines.Count > last + 1 ? (middle, high) : (low, middle);
            }
            BreakAgain(high);

            void BreakAgain(float limit)
            {
                _lines.RemoveRange(first, _lines.Count - first);
                _cutsWord = false;
                Break(style, full[first].Start, full[last].End, limit);
            }
        }
        Width = _lines.Max(static line => line.Width);
    }

    private bool Fits(TextStyle style, float width, float height) =>
        !_cutsWord && Width <= width + 0.01f && Height <= height + 0.01f && (style.MostLines == 0 || _lines.Count <= style.MostLines);

    private void Cut(TextStyle style, float width, float height)
    {
        var room = Math.Max(1, (int)((height + 0.01f) / LineHeight));
        if (style.MostLines > 0) room = Math.Min(room, style.MostLines);
        if (_lines.Count <= room && Width <= width + 0.01f) return;
        var last = Math.Min(room, _lines.Count) - 1;
        var (start, end) = (_lines[last].Start, _lines[last].End);
        _lines.RemoveRange(last, _lines.Count - last);
        var limit = width - Advance(style, new Rune(Ellipsis));
        while (end > start && (Measure(style, start, end) > limit || char.IsWhiteSpace(Text[end - 1]) || char.IsHighSurrogate(Text[end - 1])))
            end--;
        Text = string.Concat(Text.AsSpan(0, end), [Ellipsis]);
        Width = _lines.Count == 0 ? 0 : _lines.Max(line => line.Width);
        Add(style, start, Text.Length);
    }
}
