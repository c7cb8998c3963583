/*
 * Opens the file once on construction to learn its size, then again for each copy, so the file
 * must stay readable as long as pixels may be asked for.
 */
namespace Zendria.Engine.Graphics;

/// <summary>A picture file. Its pixels are read whenever a copy is made, and not kept.</summary>
public sealed class FileTexture : Texture
{
    private readonly string _path;
    private readonly SKImageInfo _info;

    public FileTexture(string path)
    {
        _path = path;
        using var codec = Open();
        _info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
    }

    public override int Width => _info.Width;

    public override int Height => _info.Height;

    public override void CopyPixels(Span<byte> rgba)
    {
        using var codec = Open();
        unsafe
        {
            // Pinned, because native code writes through the address: four bytes per pixel, rows
            // without gaps.
            fixed (byte* target = rgba) codec.GetPixels(_info, (nint)target);
        }
    }

    private SKCodec Open() => SKCodec.Create(_path) ?? throw new InvalidDataException($"'{_path}' is no picture.");
}
