using SkiaSharp;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Pictures.Title;

/// <summary>The game's own icon, as a picture for its window and as a file for the program on Windows.</summary>
internal static class ProgramIcon
{
    private const int Size = 256;

    private static readonly int[] s_sizes = [16, 24, 32, 48, 64, 128, Size];

    public static void Draw(string picture, string program)
    {
        using var icon = PictureFile.Paint(Size, Size, Paint);
        PictureFile.Save(icon, picture);
        WriteProgramIcon(icon, program);
    }

    private static void Paint(SKCanvas canvas)
    {
        using var ground = new SKPaint { IsAntialias = true, Color = new SKColor(0xFF1B2145) };
        canvas.DrawRoundRect(4, 4, 248, 248, 58, 58, ground);
        ground.Shader = SKShader.CreateLinearGradient(new SKPoint(0, 12), new SKPoint(0, 244), [new(0xFFFFD95A), new(0xFFF2901C)], SKShaderTileMode.Clamp);
        canvas.DrawRoundRect(14, 14, 228, 228, 48, 48, ground);
        // Larger than in the interface, so that its patches can be told apart in a task bar.
        IconSet.Ball.Paint(canvas, SKRect.Create(-2, -2, 260, 260));
    }

    // A table of contents, then the pictures, each of them a PNG file.
    private static void WriteProgramIcon(SKBitmap icon, string path)
    {
        var pictures = s_sizes.Select(size => Encode(icon, size)).ToArray();
        using var file = new BinaryWriter(File.Create(path));
        foreach (var number in (int[])[0, 1, pictures.Length]) file.Write((ushort)number);
        var offset = 6 + 16 * pictures.Length;
        foreach (var (size, picture) in s_sizes.Zip(pictures))
        {
            // The largest size is written as 0.
            file.Write([(byte)size, (byte)size, 0, 0]);
            file.Write((ushort)1);
            file.Write((ushort)32);
            file.Write(picture.Length);
            file.Write(offset);
            offset += picture.Length;
        }
        foreach (var picture in pictures) file.Write(picture);
    }

    private static byte[] Encode(SKBitmap icon, int size)
    {
        using var small = PictureFile.Resize(icon, size, size);
        using var data = small.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
