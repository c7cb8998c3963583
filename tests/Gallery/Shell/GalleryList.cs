/*
 * Draws the scrolling list of scenes and tells which one was clicked. The shell asks TakeChoice in
 * each frame without an open scene. Drawing and choosing both use Pointed, so a click opens the
 * row that is marked.
 */
using SkiaSharp;
using Zendria.Engine;
using Zendria.Engine.Input;

namespace Zendria.Gallery.Shell;

/// <summary>The list of scenes. It is drawn by hand, so that it works while the widgets that it shows don't.</summary>
internal sealed class GalleryList(GameApp app) : IFlatLayer
{
    private const float Top = 110, Row = 44, Margin = 24;

    private float _scroll;

    /// <summary>The scene that was clicked in this frame.</summary>
    public IGalleryScene? TakeChoice()
    {
        var input = app.Input;
        // Thirty scenes need 30 * 44 + 110 + 24 = 1454 pixels, so a height of 720 leaves 734 to
        // scroll; a list that fits leaves 0.
        var most = Math.Max(0, GalleryScenes.All.Count * Row + Top + Margin - app.Graphics.Height);
        _scroll = Math.Clamp(_scroll - input.Wheel / InputState.WheelNotch * Row, 0, most);
        // Comes after the scrolling, which Pointed depends on. An index of -1 or past the end
        // gives null.
        return input.WasPressed(MouseButton.Left) ? GalleryScenes.All.ElementAtOrDefault(Pointed) : null;
    }

    public void Draw(SKCanvas canvas, int width, int height)
    {
        canvas.Clear(new SKColor(0x14, 0x2B, 0x22));
        // Drawn before the band, which then covers the rows that have scrolled up.
        for (var i = 0; i < GalleryScenes.All.Count; i++) DrawRow(canvas, i, width);
        using var band = new SKPaint { Color = new SKColor(0x1F, 0x4D, 0x38) };
        canvas.DrawRect(0, 0, width, Top - 10, band);
        PlainText.Draw(canvas, "Gallery", Margin, 50, 32);
        PlainText.Draw(canvas, "F9 comes back here, F10 plays a scene's script", Margin, 80, 16, new SKColor(0xB7, 0xD8, 0xC4));
    }

    private int Pointed
    {
        get
        {
            var fromTop = app.Graphics.Height - app.Input.PointerPosition.Y;
            // Floor turns the small gap above the first row into -1, where a plain cast would give
            // row 0.
            return fromTop < Top - 10 ? -1 : (int)MathF.Floor((fromTop - Top + _scroll) / Row);
        }
    }

    private void DrawRow(SKCanvas canvas, int index, int width)
    {
        var y = Top + index * Row - _scroll;
        if (index == Pointed)
        {
            using var mark = new SKPaint { Color = new SKColor(0x2E, 0x6B, 0x4F), IsAntialias = true };
            canvas.DrawRoundRect(Margin / 2, y, width - Margin, Row - 4, 10, 10, mark);
        }
        PlainText.Draw(canvas, GalleryScenes.All[index].Name, Margin, y + 27);
    }
}
