using System.Numerics;
using Zendria.Engine.Scenes;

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
    private float _width;

    public Label Label { get; set; } = null!;

    public RectTransform Icon { get; set; } = null!;

    protected override void OnFrame()
    {
        var width = Object.Rect.Rect.Width;
        if (Label.Text == _text && width == _width) return;
        (_text, _width) = (Label.Text, width);
        Lay(width);
    }

    private void Lay(float width)
    {
        var size = Icon.SizeDelta.X;
        var margin = size * IconMargin;
        // From the icon's visible edge to where the text begins.
        var icon = size - margin + Gap;
        // The text's border lies outside of its letters.
        var wanted = Label.PreferredWidth + Label.Style.Outline * Label.Style.Size + 1;
        var text = Math.Min(wanted, width - Padding * 2 - icon);
        var left = -(icon + text) / 2;
        Icon.AnchoredPosition = new Vector2(left - margin + size / 2, 0);
        Label.Wraps = false;
        Label.Centered(Anchor.Center, left + icon + text / 2, 0, text, Object.Rect.Rect.Height - 8);
    }
}
