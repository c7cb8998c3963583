/*
 * Builds the curtain as two images that grow from the left and right edges of the parent, and a
 * loading card with a turning ball and a line of text. The constructor creates everything once.
 * After that the owner drives it from outside: SetWidth and SetColor act on both halves, Turn
 * takes the seconds passed, and the card comes and goes through its Shutter.
 */
using System.Numerics;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;
using Zendria.Engine.Ui.Icons;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Client.Ui;

/// <summary>The two halves of the curtain, and the loading panel in front of them.</summary>
internal sealed class FaderView
{
    private const float SpinSpeed = 240;

    // How far the light reaches in front of each half.
    private const int Glow = 200;

    private readonly Image _left;
    private readonly Image _right;
    private readonly RectTransform _ball;

    public FaderView(SceneObject parent)
    {
        // The negative inset lets the cloth reach 200 units past its group on the inner side, so
        // the glow runs ahead of the solid part.
        _left = AddHalf(parent, "Left", Anchor.BottomLeft, Anchor.TopLeft).Fill(0, 0, -Glow, 0);
        _right = AddHalf(parent, "Right", Anchor.BottomRight, Anchor.TopRight).Fill(-Glow, 0, 0, 0);
        var panel = parent.AddPanel("Loading", Theme.Panels.Card).Centered(Anchor.Center, 0, 0, 560, 250).Object;
        panel.AddComponent<CanvasGroup>();
        _ball = panel.AddIcon(IconSet.Ball).Centered(Anchor.Top, 0, 50, 170, 170).Object.Rect;
        Line = panel.AddLabel("Line", "", Theme.Texts.Strong with { Size = 32 }, TextAlign.Center).Fill(36, 34, 36, 100);
        Loading = panel.AddComponent<Shutter>(shutter =>
            (shutter.initialShown, shutter.speed, shutter.animateWidth, shutter.animateHeight) = (false, 5, true, true));
        panel.SetActive(false);
    }

    public Shutter Loading { get; }

    public Label Line { get; }

    public void SetColor(Color color) => _left.Color = _right.Color = color;

    public void SetWidth(float width)
    {
        foreach (var half in (ReadOnlySpan<Image>)[_left, _right])
        {
            // At width 0 the glow would still reach 200 units into the picture, so the image is
            // switched off.
            half.Enabled = width > 0;
            // The group is resized, and the cloth follows through its Fill. A height of 0 adds
            // nothing to what the anchors span.
            if (half.Object.Parent is { } room) room.Rect.SizeDelta = new Vector2(width, 0);
        }
    }

    public void Turn(float seconds)
    {
        // A frame of 1/60 s turns the ball by -4 degrees.
        if (Loading.IsShown) _ball.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -SpinSpeed * seconds * MathF.PI / 180);
    }

    private static Image AddHalf(SceneObject parent, string name, Vector2 anchorMin, Vector2 anchorMax)
    {
        var room = parent.AddGroup(name);
        var rect = room.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (anchorMin, anchorMax, (anchorMin + anchorMax) / 2);
        (rect.AnchoredPosition, rect.SizeDelta) = (Vector2.Zero, new Vector2(parent.Rect.Rect.Width / 2, 0));
        var half = room.AddImage("Cloth", new Sprite(PaintCloth(anchorMin.X == 0)));
        (half.CatchesPointer, half.KeepsAspect, half.Slice) = (true, false, Glow);
        return half;
    }

    // Solid, but for the glow on the inner side.
    private static PixelTexture PaintCloth(bool isLeft)
    {
        // Two borders of 200 pixels, matching Slice, leave one pixel in the middle.
        var cloth = new PixelTexture(Glow * 2 + 1, Glow * 2 + 1);
        // On the left half x = 400 gives 1/200 and x = 201 gives 1; the right half mirrors this
        // from x = 0 to 199. The 1f makes both branches float, which keeps the division from
        // dropping its fraction.
        cloth.Paint((x, _) => Color.White.WithAlpha(Theme.Motions.Smooth((isLeft ? cloth.Width - x : x + 1f) / Glow)));
        return cloth;
    }
}
