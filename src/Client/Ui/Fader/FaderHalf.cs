using Zendria.Client.Ui.Effects;

namespace Zendria.Client.Ui;

/// <summary>One half of the curtain: the stadium of the title is printed on it, and its edge is soft.</summary>
internal sealed class FaderHalf
{
    private const int EdgeWidth = 200, Shades = 160;

    // For a game without that picture.
    private static readonly PixelTexture s_plain = PaintPlain();

    private readonly SceneObject _room;
    private readonly SceneObject _cloth;
    private readonly Mask _edge;
    private readonly TitlePicture _print;

    public FaderHalf(SceneObject parent, bool isLeft)
    {
        var side = isLeft ? 0 : 1;
        _room = parent.AddGroup(isLeft ? "Left" : "Right");
        HangOn(_room.Rect);
        _room.AddCatcher("Area");
        _cloth = _room.AddGroup("Cloth");
        _cloth.Rect.Stretch(isLeft ? 0 : -EdgeWidth, 0, isLeft ? -EdgeWidth : 0, 0);
        _edge = _cloth.AddComponent<Mask>(mask => (mask.FadeLeft, mask.FadeRight) = isLeft ? (0, EdgeWidth) : (EdgeWidth, 0));
        _print = TitlePicture.Add(_cloth, hasHeroes: false);
        _print.Texture ??= s_plain;
        HangOn(_print.Object.Rect);

        void HangOn(RectTransform rect)
        {
            (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new Vector2(side, 0), new Vector2(side, 1), new Vector2(side, 0.5f));
            (rect.AnchoredPosition, rect.SizeDelta) = (Vector2.Zero, Vector2.Zero);
        }
    }

    /// <summary>White leaves the cloth as it is.</summary>
    public void SetColor(Color color) => _print.Color = color;

    public void ClearImage()
    {
        (_edge.FadeLeft, _edge.FadeRight) = (0, 0);
        _cloth.Rect.Stretch(0, 0, 0, 0);
    }

    /// <param name="width">In units.</param>
    /// <param name="scale">Pixels per unit.</param>
    public void SetWidth(float width, float scale)
    {
        _room.SetActive(width > 0);
        _room.Rect.SizeDelta = new Vector2(MathF.Round(width * scale) / scale, 0);
        // The print hangs still while the halves move.
        _print.Object.Rect.SizeDelta = new Vector2(_room.Parent?.Rect.Rect.Width ?? 0, 0);
    }

    private static PixelTexture PaintPlain()
    {
        var texture = new PixelTexture(Shades, Shades);
        texture.Paint(static (_, y) => Color.Lerp(Color.Hex(0x2740AE), Color.Hex(0x5F8FF5), (y + 0.5f) / Shades));
        return texture;
    }
}
