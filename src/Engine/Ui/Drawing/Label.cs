using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Ui;

/// <summary>A text. It is always plain text: nothing in it is markup, whoever wrote it.</summary>
public sealed class Label : PaintedGraphic
{
    private readonly TextBlock _block = new();
    private TextStyle _style = Theme.Texts.Body;
    private float? _smallestSize;

    public Label() => Color = _style.Color;

    public string Text { get; set; } = "";

    /// <summary>Setting a style also takes over its colour.</summary>
    public TextStyle Style
    {
        get => _style;
        set => (_style, Color) = (value, value.Color);
    }

    public TextAlign Align { get; set; } = TextAlign.Center;

    public bool Wraps { get; set; } = true;

    /// <summary>Texts too long for the rectangle shrink down to this size, by default the style's smallest; 0 never shrinks them.</summary>
    public float SmallestSize
    {
        get => _smallestSize ?? _style.Smallest;
        set => _smallestSize = value;
    }

    /// <summary>The height that the text takes at the rectangle's width.</summary>
    public float PreferredHeight
    {
        get
        {
            _block.Lay(Text, _style, _style.Size, Object.Rect.Rect.Width, Wraps);
            return _block.Height;
        }
    }

    /// <summary>The width that the text takes on one line.</summary>
    public float PreferredWidth
    {
        get
        {
            _block.Lay(Text, _style, _style.Size, float.MaxValue, false);
            return _block.Width;
        }
    }

    /// <summary>Where the letters are, in pixels: often a small part of the rectangle.</summary>
    public Rect WrittenArea
    {
        get
        {
            var (box, area) = (Object.Rect.Rect.Size, Object.Rect.WorldArea);
            _block.Fit(Text, _style, box.X, box.Y, Wraps, SmallestSize);
            var size = area.Size * Vector2.Min(new Vector2(_block.Width, _block.Height) / box, Vector2.One);
            return new Rect(area.Min + (area.Size - size) * new Vector2((int)Align % 3, 2 - (int)Align / 3) / 2, size);
        }
    }

    protected override float Spill => _style.Size * 0.5f;

    protected override PictureKey Describe(DrawContext context)
    {
        var variant = (int)Align | (Wraps ? 16 : 0) | (int)(SmallestSize * 4) << 5;
        return new PictureKey(_style, Text, (uint)Face.ToSkia(), variant, context.Box.Width, context.Box.Height);
    }

    protected override void Paint(SKCanvas canvas, SKRect box)
    {
        _block.Fit(Text, _style, box.Width, box.Height, Wraps, SmallestSize);
        var style = Face == _style.Color ? _style : _style with { Color = Face, LowerColor = null };
        TextPainter.Paint(canvas, _block, style, box, Align);
    }

    // Only the letters take the colour: the border stays dark.
    private Color Face => ShownColor with { A = 1 };
}
