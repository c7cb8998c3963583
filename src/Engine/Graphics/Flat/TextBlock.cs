using System.Text;

namespace Zendria.Engine.Graphics.Flat;

/// <summary>A text broken into lines at one size. Nothing in the text is markup.</summary>
public sealed partial class TextBlock
{
    private readonly List<Line> _lines = [];
    private bool _cutsWord;

    public readonly record struct Line(int Start, int End, float Width);

    public string Text { get; private set; } = "";
    public float Size { get; private set; }
    public float Width { get; private set; }
    public float Height => _lines.Count * LineHeight;
    public float LineHeight { get; private set; }
    public IReadOnlyList<Line> Lines => _lines;

    public void Lay(string text, TextStyle style, float size, float width, bool wrap)
    {
        if (style.Capitals) text = text.ToUpperInvariant();
        Text = text;
        Size = size;
        LineHeight = size * style.LineHeight;
        Width = 0;
        _lines.Clear();
        _cutsWord = false;
        for (var start = 0; start <= text.Length;)
        {
            var end = text.IndexOf('\n', start);
            end = end < 0 ? text.Length : end;
            Break(style, start, end, wrap ? width : float.MaxValue);
            start = end + 1;
        }
    }

    /// <summary>Distance from a line's start to a character of it.</summary>
    public float Measure(TextStyle style, int start, int end)
    {
        var width = 0f;
        foreach (var rune in Text.AsSpan(start, end - start).EnumerateRunes())
            width += Advance(style, rune);
        return width;
    }

    internal float Advance(TextStyle style, Rune rune) => (style.Face.Advance(rune) + style.Spacing) * Size;

    private void Break(TextStyle style, int start, int end, float limit)
    {
        var (lineStart, width) = (start, 0f);
        var (breakAt, widthAtBreak) = (-1, 0f);
        for (var i = start; i < end;)
        {
            Rune.DecodeFromUtf16(Text.AsSpan(i, end - i), out var rune, out var length);
            var advance = Advance(style, rune);
            if (rune.Value == ' ')
                (breakAt, widthAtBreak) = (i, width);
            else if (width + advance > limit && i > lineStart)
            {
                // A word that is wider than the box is cut where the box ends.
                var cut = breakAt < 0;
                _cutsWord |= cut;
                Add(lineStart, cut ? i : breakAt, cut ? width : widthAtBreak);
                lineStart = cut ? i : breakAt + 1;
                width = Measure(style, lineStart, i);
                breakAt = -1;
            }
            width += advance;
            i += length;
        }
        Add(lineStart, end, width);
    }

    private void Add(int start, int end, float width)
    {
        _lines.Add(new Line(start, end, width));
        Width = Math.Max(Width, width);
    }
}
