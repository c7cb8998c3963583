namespace Zendria.Client.Ui;

/// <summary>One half of the curtain: cloth in the game's own blue, and a glow that runs ahead of it.</summary>
internal sealed class FaderHalf
{
    private const int GlowWidth = 200, Shades = 160;

    private static readonly Color s_top = Color.Hex(0x5F8FF5), s_bottom = Color.Hex(0x2740AE);

    // The same for every scene's curtain.
    private static readonly PixelTexture s_cloth = Paint(1, static _ => 1);
    private static readonly PixelTexture s_leftGlow = Paint(GlowWidth, static x => (GlowWidth - x - 0.5f) / GlowWidth);
    private static readonly PixelTexture s_rightGlow = Paint(GlowWidth, static x => (x + 0.5f) / GlowWidth);

    private readonly SceneObject _room;
    private readonly Image _cloth;
    private readonly Image _glow;

    public FaderHalf(SceneObject parent, bool isLeft)
    {
        var side = isLeft ? 0 : 1;
        _room = parent.AddGroup(isLeft ? "Left" : "Right");
        var rect = _room.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new Vector2(side, 0), new Vector2(side, 1), new Vector2(side, 0.5f));
        rect.AnchoredPosition = Vector2.Zero;
        _cloth = _room.AddImage("Cloth", new Sprite(s_cloth));
        (_cloth.KeepsAspect, _cloth.CatchesPointer) = (false, true);
        _glow = _room.AddImage("Glow", new Sprite(isLeft ? s_leftGlow : s_rightGlow));
        _glow.KeepsAspect = false;
        rect = _glow.Object.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new Vector2(1 - side, 0), new Vector2(1 - side, 1), new Vector2(side, 0.5f));
        (rect.AnchoredPosition, rect.SizeDelta) = (Vector2.Zero, new Vector2(GlowWidth, 0));
    }

    /// <summary>White leaves the cloth as it is.</summary>
    public void SetColor(Color color) => _cloth.Color = _glow.Color = color;

    public void ClearImage() => _glow.Object.SetActive(false);

    /// <param name="width">In units.</param>
    /// <param name="scale">Pixels per unit: on whole pixels, cloth and glow meet without a seam.</param>
    public void SetWidth(float width, float scale)
    {
        _cloth.Enabled = _glow.Enabled = width > 0;
        _room.Rect.SizeDelta = new Vector2(MathF.Round(width * scale) / scale, 0);
    }

    private static PixelTexture Paint(int width, Func<int, float> strengthAt)
    {
        var texture = new PixelTexture(width, Shades);
        texture.Paint((x, y) => Color.Lerp(s_bottom, s_top, (y + 0.5f) / Shades).WithAlpha(Theme.Motions.Smooth(strengthAt(x))));
        return texture;
    }
}
