namespace Zendria.Client.Ui;

/// <summary>One half of the curtain: plain cloth, and a glow that runs ahead of it.</summary>
internal sealed class FaderHalf
{
    private const int GlowWidth = 200;

    // The same for every scene's curtain.
    private static readonly PixelTexture s_leftGlow = PaintGlow(true), s_rightGlow = PaintGlow(false);

    private readonly SceneObject _room;
    private readonly Image _cloth;
    private readonly Image _glow;

    public FaderHalf(SceneObject parent, bool isLeft)
    {
        var side = isLeft ? 0 : 1;
        _room = parent.AddGroup(isLeft ? "Left" : "Right");
        var rect = _room.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new Vector2(side, 0), new Vector2(side, 1), new Vector2(side, 0.5f));
        (rect.AnchoredPosition, rect.SizeDelta) = (Vector2.Zero, new Vector2(parent.Rect.Rect.Width / 2, 0));
        _cloth = _room.AddImage("Cloth", null);
        _cloth.CatchesPointer = true;
        _glow = _room.AddImage("Glow", new Sprite(isLeft ? s_leftGlow : s_rightGlow));
        _glow.KeepsAspect = false;
        rect = _glow.Object.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new Vector2(1 - side, 0), new Vector2(1 - side, 1), new Vector2(side, 0.5f));
        (rect.AnchoredPosition, rect.SizeDelta) = (Vector2.Zero, new Vector2(GlowWidth, 0));
    }

    public void SetColor(Color color) => _cloth.Color = _glow.Color = color;

    public void ClearImage() => _glow.Object.SetActive(false);

    /// <param name="width">In units.</param>
    /// <param name="scale">Pixels per unit: on whole pixels, cloth and glow meet without a seam.</param>
    public void SetWidth(float width, float scale)
    {
        _cloth.Enabled = _glow.Enabled = width > 0;
        _room.Rect.SizeDelta = new Vector2(MathF.Round(width * scale) / scale, 0);
    }

    private static PixelTexture PaintGlow(bool isLeft)
    {
        var glow = new PixelTexture(GlowWidth, 1);
        glow.Paint((x, _) => Color.White.WithAlpha(Theme.Motions.Smooth((isLeft ? GlowWidth - x - 0.5f : x + 0.5f) / GlowWidth)));
        return glow;
    }
}
