/*
 * Lets Skia draw on the processor, then blends the result over the window with OpenGL. Each
 * picture takes a Begin, which hands out an emptied canvas, and then an End, which brings the
 * pixels into a texture and draws it. The bitmaps, canvas and texture share one size and are
 * replaced together when Begin is asked for another.
 */
using Silk.NET.OpenGL;
using Zendria.Engine.Graphics3D;
using static Zendria.Engine.Graphics3D.OpenGl;

namespace Zendria.Engine.Hosting;

/// <summary>Draws into memory and lays the picture over the window, for graphics cards that Skia can't use.</summary>
internal sealed class MemoryFlatSurface : IFlatSurface
{
    private readonly ShaderProgram _program = new("whole.vert", "cover.frag");
    /// <summary>
    /// OpenGL's core profile draws nothing without a bound vertex array, even if, as here, it holds
    /// no data.
    /// </summary>
    private readonly uint _noVertices = Gl.GenVertexArray();
    private SKBitmap _bitmap = new();
    private SKBitmap _shown = new();
    private SKBitmap _upload = new();
    private SKCanvas? _canvas;
    private uint _texture;

    public SKCanvas Begin(int width, int height)
    {
        if (_canvas == null || _bitmap.Width != width || _bitmap.Height != height) Resize(width, height);
        _canvas!.Clear(SKColors.Transparent);
        return _canvas;
    }

    public void End()
    {
        _canvas?.Flush();
        RenderTarget.Begin(0, _bitmap.Width, _bitmap.Height);
        Reset();
        // Has to come before Upload, which writes to whichever texture is bound.
        Gl.BindTexture(TextureTarget.Texture2D, _texture);
        Upload();
        Gl.Disable(EnableCap.DepthTest);
        Gl.Disable(EnableCap.CullFace);
        // Skia's colours are already multiplied by their alpha; multiplying again would darken
        // soft edges.
        BlendPremultiplied();
        _program.Use();
        Gl.BindVertexArray(_noVertices);
        Gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    /// <summary>
    /// Resize calls this too, so the program and vertex array, which don't depend on the size, are
    /// left alone. The first time, the texture is still 0, which OpenGL ignores.
    /// </summary>
    public void Dispose()
    {
        _canvas?.Dispose();
        _bitmap.Dispose();
        _shown.Dispose();
        _upload.Dispose();
        Gl.DeleteTexture(_texture);
    }

    private void Upload()
    {
        var pixels = _bitmap.GetPixelSpan();
        // Compared in the drawing format, so an unchanged picture costs neither the conversion nor
        // the transfer.
        if (pixels.SequenceEqual(_shown.GetPixelSpan())) return;
        pixels.CopyTo(_shown.GetPixelSpan());
        using var source = _bitmap.PeekPixels();
        // Converts to the texture's RGBA order while copying.
        source.ReadPixels(_upload.Info, _upload.GetPixels(), _upload.RowBytes);
        Gl.TexSubImage2D<byte>(TextureTarget.Texture2D, 0, 0, 0, (uint)_upload.Width, (uint)_upload.Height, PixelFormat.Rgba, PixelType.UnsignedByte, _upload.GetPixelSpan());
    }

    private void Resize(int width, int height)
    {
        Dispose();
        // Drawing is fast only in the platform's own format; the window's texture wants another one.
        _bitmap = new SKBitmap(FlatFormat.Of(width, height));
        _shown = new SKBitmap(_bitmap.Info);
        _upload = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        _canvas = new SKCanvas(_bitmap);
        _texture = SceneTexture.Create(width, height, [], TextureMinFilter.Nearest);
    }
}
