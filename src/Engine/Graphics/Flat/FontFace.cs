using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace Zendria.Engine.Graphics.Flat;

/// <summary>
/// A typeface of the game with its glyphs as outlines. The display face is fattened and rounded,
/// which turns a sober typeface into a friendly one.
/// </summary>
[SuppressMessage("Design", "CA1001", Justification = "The faces live as long as the process.")]
public sealed class FontFace
{
    private const float Unit = 64;

    public static readonly FontFace Display = new("Black", 0.92f, 3, 10);
    /// <summary>The display face for dark letters without a border: left lean, so that their eyes stay open.</summary>
    public static readonly FontFace Ink = new("Black", 0.95f, 0.6f, 7);
    public static readonly FontFace Strong = new("Bold", 1, 0, 0);
    public static readonly FontFace Plain = new("Medium", 1, 0, 0);

    private readonly Dictionary<(int Rune, float Border), SKPath> _outlines = [];
    private readonly Dictionary<int, float> _advances = [];
    private readonly Dictionary<(char, char), float> _kerning = [];
    private readonly SKFont _font;
    private readonly float _fatten;
    private readonly float _soften;

    private FontFace(string weight, float scaleX, float fatten, float soften)
    {
        _font = new SKFont(SKTypeface.FromStream(Open($"Roboto-{weight}.ttf")), Unit) { ScaleX = scaleX, Hinting = SKFontHinting.None };
        using var pairs = new StreamReader(Open($"Roboto-{weight}.kerning"));
        while (pairs.ReadLine() is { } line) AddPairs(line.Split('\t'));
        _fatten = fatten;
        _soften = soften;
        CapHeight = _font.Metrics.CapHeight / Unit;
    }

    /// <summary>As a share of the text size.</summary>
    public float CapHeight { get; }

    /// <summary>Width of a character as a share of the text size.</summary>
    public float Advance(Rune rune)
    {
        if (_advances.TryGetValue(rune.Value, out var advance))
            return advance;
        Span<ushort> glyph = [_font.GetGlyph(rune.Value)];
        return _advances[rune.Value] = _font.MeasureText(glyph) / Unit;
    }

    /// <summary>How much farther apart than others two characters stand, as a share of the text size. Mostly they stand closer: "To".</summary>
    public float Kerning(char first, char second) => _kerning.GetValueOrDefault((first, second));

    /// <summary>The glyph in a square of 64 units, grown by a border (a share of the text size).</summary>
    internal SKPath Outline(Rune rune, float border)
    {
        if (_outlines.TryGetValue((rune.Value, border), out var outline))
            return outline;
        return _outlines[(rune.Value, border)] = Trace(rune, _fatten + border * Unit);
    }

    internal static float ScaleFor(float size) => size / Unit;

    private static Stream Open(string file) => typeof(FontFace).Assembly.GetManifestResourceStream(file)!;

    /// <param name="line">Some characters, others that may follow them, and what that changes, in thousandths of the text size.</param>
    private void AddPairs(string[] line)
    {
        var shift = int.Parse(line[2], CultureInfo.InvariantCulture) * _font.ScaleX / 1000;
        foreach (var first in line[0])
        {
            foreach (var second in line[1]) _kerning[(first, second)] = shift;
        }
    }

    private SKPath Trace(Rune rune, float width)
    {
        using var glyph = _font.GetGlyphPath(_font.GetGlyph(rune.Value));
        if (glyph == null)
            return new SKPath();
        if (width <= 0)
            return new SKPath(glyph);
        using var paint = Brush.Stroke(SKColors.White, width);
        paint.Style = SKPaintStyle.StrokeAndFill;
        // Round caps would turn the typeface's empty contours into specks.
        paint.StrokeCap = SKStrokeCap.Butt;
        // A dash would shrink to a dot.
        var soften = glyph.Bounds.Width > glyph.Bounds.Height * 1.5f ? Math.Min(_soften, glyph.Bounds.Height * 0.4f) : _soften;
        paint.PathEffect = soften > 0 ? SKPathEffect.CreateCorner(soften) : null;
        // Strokes overlap themselves; as one clean shape a letter is drawn several times as fast.
        using var rough = paint.GetFillPath(glyph);
        return rough.Simplify();
    }
}
