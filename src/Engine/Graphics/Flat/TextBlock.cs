/*
 * Breaks a text into lines and measures them in units of the font size. Lay sets the text, size
 * and line height first, because Advance and Kerning read them, then sends each paragraph to
 * Break, which stores lines through Add. Lines are index ranges into Text, not copies, so they
 * hold only for the Text they were made from. Fit lays out repeatedly, changing the size or the
 * limit, and judges each try by Width, Height and _cutsWord.
 */
using System.Text;

namespace Zendria.Engine.Graphics.Flat;

/// <summary>A text broken into lines at one size. Nothing in the text is markup.</summary>
public sealed partial class TextBlock
{
    private readonly List<Line> _lines = [];
    /// <summary>
    /// Set when a line had to end inside a word; Fits then rejects the layout and Even tries a
    /// wider limit.
    /// </summary>
    private bool _cutsWord;

    /// <summary>
    /// End is exclusive and leaves out the space or line feed at which the line was broken.
    /// </summary>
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
        // The comparison includes the text's length so that an empty text, or the end after a last
        // line feed, still gives a line: "a\n" becomes 0..1 and 2..2.
        for (var start = 0; start <= text.Length;)
        {
            var end = text.IndexOf('\n', start);
            end = end < 0 ? text.Length : end;
            Break(style, start, end, wrap ? width : float.MaxValue);
            start = end + 1;
        }
    }

    /// <summary>Width of a part of a line.</summary>
    public float Measure(TextStyle style, int start, int end)
    {
        var width = 0f;
        foreach (var rune in Text.AsSpan(start, end - start).EnumerateRunes())
            width += Advance(style, rune);
        // Starts at the second character, since the first has no neighbour within this part to be
        // kerned against.
        for (var i = start + 1; i < end; i++)
            width += Kerning(style, i);
        return width;
    }

    internal float Advance(TextStyle style, Rune rune) => (style.Face.Advance(rune) + style.Spacing) * Size;

    /// <summary>How much farther than usual a character stands from the one before it.</summary>
    internal float Kerning(TextStyle style, int index) =>
        index > 0 && index < Text.Length ? style.Face.Kerning(Text[index - 1], Text[index]) * Size : 0;

    /// <summary>
    /// Fills each line greedily and goes back to the last space when a letter passes the limit.
    /// With letters and spaces 10 wide, no kerning and a limit of 35, "ab cd" reaches 40 at c, so
    /// it stores 0..2 and starts again at 3. A space itself may pass the limit, and a line takes at
    /// least one rune, so the loop moves on however small the limit.
    /// </summary>
    private void Break(TextStyle style, int start, int end, float limit)
    {
        var (width, breakAt) = (0f, -1);
        for (var i = start; i < end;)
        {
            Rune.DecodeFromUtf16(Text.AsSpan(i, end - i), out var rune, out var length);
            width += Advance(style, rune) + (i > start ? Kerning(style, i) : 0);
            if (rune.Value == ' ')
                breakAt = i;
            else if (width > limit && i > start)
            {
                // A word that is wider than the box is cut where the box ends.
                var cut = breakAt < 0;
                _cutsWord |= cut;
                Add(style, start, cut ? i : breakAt);
                i = start = cut ? i : breakAt + 1;
                (width, breakAt) = (0, -1);
                continue;
            }
            i += length;
        }
        Add(style, start, end);
    }

    private void Add(TextStyle style, int start, int end)
    {
        // Measured afresh because the running width in Break already counts the space and letters
        // beyond the cut.
        var width = Measure(style, start, end);
        _lines.Add(new Line(start, end, width));
        Width = Math.Max(Width, width);
    }
}
