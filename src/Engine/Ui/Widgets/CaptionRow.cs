namespace Zendria.Engine.Ui;

/// <summary>Centres a button's icon and text as one group. A long text shrinks before it comes near the button's edge.</summary>
internal sealed class CaptionRow : Component
{
    /// <summary>What stays free at both sides of a button.</summary>
    public const float Padding = 28;

    // Icons have a margin of their own, as a share of their size.
    private const float IconMargin = 0.08f;

    private const float Gap = 5;

    private string? _text;
    private Vector2 _size;

    public Label Label { get; set; } = null!;

    public RectTransform Icon { get; set; } = null!;

    protected override void OnFrame()
    {
        var size = Object.Rect.Rect.Size;
        if (Label.Text == _text && size == _size) return;
        (_text, _size) = (Label.Text, size);
        Lay();
    }

    private void Lay()
    {
        var size = Icon.SizeDelta.X;
        var margin = size * IconMargin;
        // From the icon's visible edge to where the text begins.
        var icon = size - margin + Gap;
        // The text's border lies outside of its letters.
        var wanted = Label.PreferredWidth + Label.Style.Outline * Label.Style.Size + 1;
        var text = Math.Clamp(_size.X - Padding * 2 - icon, 0, wanted);
        var left = -(icon + text) / 2;
        Icon.AnchoredPosition = new Vector2(left - margin + size / 2, 0);
        Label.Wraps = false;
        Label.Centered(Anchor.Center, left + icon + text / 2, 0, text, _size.Y - 8);
    }
}
