/*
 * Maps tags to stickers and writes two files named after the tag for each: a sheet of its frames
 * and a small thumbnail in a thumbs folder. Draw goes through the map, PaintSheet lays out the
 * frames, and both reach the sticker through DrawFrame, which turns a frame number into a time.
 */
using SkiaSharp;
using Zendria.Engine.Ui.Icons;
using Zendria.Pictures.Icons;

namespace Zendria.Pictures.Stickers;

/// <summary>Every sticker by tag, as a sheet of frames from the upper left, and its thumbnail.</summary>
internal static class StickerPictures
{
    private const int StillSize = 512, FrameSize = 320, ThumbSize = 128;

    /// <summary>
    /// The numbers are the frame count, at most 16 to fit the grid, and the thumbnail's frame. A
    /// thumbnail on the last frame also marks a sticker that ends at rest: cmon divides by 12, so
    /// frame 12 has time 1, while goodluck divides by 16 and stops at 15/16, a step before its
    /// start.
    /// </summary>
    public static IReadOnlyDictionary<string, Sticker> All { get; } = new Dictionary<string, Sticker>
    {
        ["emo-laugh"] = new(Emotes.Laugh),
        ["emo-cool"] = new(Emotes.Cool),
        ["emo-sad"] = new(Emotes.Sad),
        ["emo-angry"] = new(Emotes.Angry),
        ["emo-gasp"] = new(Emotes.Gasp),
        ["emo-snore"] = new(Emotes.Snore),
        ["emo-tongue"] = new(Emotes.StickTongueOut),
        ["emo-thumbs-up"] = new(Emotes.ThumbsUp),
        ["emo-thumbs-down"] = new(Emotes.ThumbsDown),
        ["baklja"] = new(Animations.Torch, 16),
        ["cmon"] = new(Animations.ComeOn, 13, 12),
        // The game plays 70 frames: it runs through this sheet again and again.
        ["goodluck"] = new(Animations.GoodLuck, 16),
        ["hahaha"] = new(Animations.HaHaHa, 7, 1),
        ["nooo"] = new(Animations.Nooo, 16),
        ["notbad"] = new(Animations.NotBad, 14, 13),
        ["qov"] = new(Animations.Qov, 16, 2),
        ["wtf"] = new(Animations.What, 8, 1),
    };

    public static void Draw(string folder)
    {
        foreach (var (tag, sticker) in All)
        {
            using var sheet = PaintSheet(sticker);
            PictureFile.Save(sheet, Path.Combine(folder, tag + ".png"));
            using var thumb = IconPictures.Paint(canvas => DrawFrame(canvas, sticker, sticker.ThumbFrame), ThumbSize);
            PictureFile.Save(thumb, Path.Combine(folder, "thumbs", tag + "-thumb.png"));
        }
    }

    public static SKBitmap PaintSheet(Sticker sticker)
    {
        var size = sticker.Grid == 1 ? StillSize : FrameSize;
        return PictureFile.Paint(size * sticker.Grid, size * sticker.Grid, canvas =>
        {
            for (var frame = 0; frame < sticker.Frames; frame++)
            {
                // Frame 5 in a grid of 4 goes to column 1, row 1, at (320, 320).
                var cell = SKRect.Create(frame % sticker.Grid * size, frame / sticker.Grid * size, size, size);
                canvas.Save();
                // Clipped before the canvas moves, as cell is in sheet units; it keeps a drawing
                // that spills over out of the next frame.
                canvas.ClipRect(cell);
                canvas.Translate(cell.Left, cell.Top);
                canvas.Scale(size / IconBrush.Box);
                DrawFrame(canvas, sticker, frame);
                canvas.Restore();
            }
        });
    }

    // One that ends at rest reaches its end with its last frame; the others come round to the first.
    private static void DrawFrame(SKCanvas canvas, Sticker sticker, int frame) =>
        sticker.Draw(canvas, frame / (float)Math.Max(1, sticker.ThumbFrame == sticker.Frames - 1 ? sticker.Frames - 1 : sticker.Frames));
}
