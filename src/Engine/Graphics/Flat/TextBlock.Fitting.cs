using System.Text;

namespace Zendria.Engine.Graphics.Flat;

public sealed partial class TextBlock
{
    private const char Ellipsis = '…';

    /// <summary>
    /// Lays the text out; with a smallest size given, shrinks it until it fits the box. What is still too long
    /// then ends in an ellipsis.
    /// </summary>
    public void Fit(string text, TextStyle style, float width, float height, bool wrap, float smallest = 0)
    {
        Lay(text, style, style.Size, width, wrap);
        // The border needs room at both sides.
        width -= style.Outline * style.Size;
        if (smallest <= 0 || Fits(style, width, height))
            return;
        var (low, high) = (Math.Min(smallest, style.Size), style.Size);
        for (var i = 0; i < 6 && low < high; i++)
        {
            var middle = (low + high) / 2;
            Lay(text, style, middle, width, wrap);
            (low, high) = Fits(style, width, height) ? (middle, high) : (low, middle);
        }
        Lay(text, style, low, width, wrap);
        Cut(style, width, height);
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
