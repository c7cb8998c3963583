/*
 * Paints each shirt, pair of shorts, pair of socks and pair of boots as a square PNG under the
 * resources folder. Draw walks the catalogues and hands each entry to a method that names the
 * places it covers. These all go through In, which looks a place up in the layout, clips to it and
 * gives the pattern a KitPen whose origin is that place's corner. Patterns are painted over a fill
 * of First, so a catalogue entry only has to add what differs.
 */
using SkiaSharp;
using Zendria.Pictures.Masks;
using static Zendria.Pictures.Masks.Tone;

namespace Zendria.Pictures.Kits;

/// <summary>The layers of a kit. Each covers the whole layout and paints its own places, edge to edge.</summary>
internal sealed class KitPictures(KitLayout layout, string resources)
{
    private const int ThumbSize = 256;
    /// <summary>The line above the sole: nearly black, whatever the colours are.</summary>
    private static readonly SKColor s_sole = new(22, 14, 10);

    public void Draw()
    {
        foreach (var (tag, shirt) in Shirts.All)
        {
            // The shirt is split over two files, body and sleeve, and only the body gets a
            // thumbnail.
            Save($"jersey-shirts/{tag}-main", canvas => DrawBody(canvas, shirt), $"jersey-shirts/{tag}-main-thumb");
            Save($"jersey-shirts/{tag}-sleeve", canvas => DrawSleeve(canvas, shirt));
        }
        foreach (var (tag, front) in Shorts.All) SaveWithThumb($"jersey-shorts/{tag}", canvas => DrawShorts(canvas, front));
        foreach (var (tag, sock) in Socks.All) SaveWithThumb($"jersey-socks/{tag}", canvas => DrawSocks(canvas, sock.Leg, sock.SecondTop));
        foreach (var (tag, side) in Boots.All) SaveWithThumb($"jersey-cleats/{tag}", canvas => DrawBoots(canvas, side));
    }

    private void DrawBody(SKCanvas canvas, Shirt shirt)
    {
        DrawBothSides(canvas, "shirtFront", "shirtBack", shirt.Front);
        In(canvas, "collar", pen => pen.Rib(Second));
        In(canvas, "shirtHem", pen => pen.Fill((shirt.SecondHem ? Second : First).Lit(0.9f)));
    }

    private void DrawSleeve(SKCanvas canvas, Shirt shirt)
    {
        // The base colour comes first because a null Sleeve adds nothing: such a shirt keeps
        // sleeves of plain First.
        In(canvas, "sleeve", pen =>
        {
            pen.Fill(First);
            shirt.Sleeve?.Invoke(pen);
        });
        In(canvas, "cuff", pen => pen.Rib(Second));
    }

    private void DrawShorts(SKCanvas canvas, Action<KitPen> front) => DrawBothSides(canvas, "shortsFront", "shortsBack", pen =>
    {
        // The seam follows the pattern, or a panel or stripe across the middle would hide it.
        front(pen);
        pen.Seam("M96 6 V60 M0 12 H192", First);
    });

    private void DrawSocks(SKCanvas canvas, Action<KitPen> leg, bool secondTop)
    {
        In(canvas, "sock", pen =>
        {
            pen.Fill(First);
            leg(pen);
        });
        In(canvas, "sockTop", pen => pen.Rib(secondTop ? Second : First));
    }

    private void DrawBoots(SKCanvas canvas, Action<KitPen> side)
    {
        In(canvas, "boot", pen =>
        {
            pen.Fill(First);
            side(pen);
            pen.Box(0, 60, 256, 20, Second);
            // Drawn after the band: the line covers 59 to 61 and so overlaps the top unit of the
            // band, which starts at 60.
            pen.Box(0, 59, 256, 2, s_sole);
        });
        In(canvas, "glove", pen =>
        {
            pen.Fill(First);
            pen.Box(0, 0, pen.Width, 18, Second);
        });
    }

    private void DrawBothSides(SKCanvas canvas, string front, string back, Action<KitPen> draw)
    {
        void Whole(KitPen pen)
        {
            pen.Fill(First);
            draw(pen);
        }
        In(canvas, front, Whole);
        // Whole runs a second time, with x reversed: what the front shows at x = 0 lands on the
        // right edge of the back's box.
        In(canvas, back, Whole, mirrored: true);
    }

    private void In(SKCanvas canvas, string place, Action<KitPen> draw, bool mirrored = false)
    {
        var box = layout[place];
        canvas.Save();
        // The clip must precede the translation, as the box is in layout coordinates. It also cuts
        // off patterns that run past their place, which several do.
        canvas.ClipRect(box);
        // When mirrored, the origin moves to the right edge and the scale of -1 makes x grow
        // leftwards, so x = width falls on box.Left and the drawing still fills the same box.
        canvas.Translate(mirrored ? box.Right : box.Left, box.Top);
        if (mirrored) canvas.Scale(-1, 1);
        draw(new KitPen(canvas, box.Width, box.Height));
        canvas.Restore();
    }

    private void SaveWithThumb(string path, Action<SKCanvas> draw) => Save(path, draw, path + "-thumb");

    private void Save(string path, Action<SKCanvas> draw, string? thumb = null)
    {
        using var picture = PictureFile.Paint(layout.Size, layout.Size, draw);
        PictureFile.Save(picture, Path.Combine(resources, path + ".png"));
        if (thumb == null) return;
        using var small = PictureFile.Resize(picture, ThumbSize, ThumbSize);
        PictureFile.Save(small, Path.Combine(resources, thumb + ".png"));
    }
}
