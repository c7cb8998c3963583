using Silk.NET.OpenGL;

namespace Zendria.Engine.Graphics3D;

/// <summary>The functions of the window's OpenGL. Only the thread that draws may call them.</summary>
internal static class OpenGl
{
    public static GL Gl { get; private set; } = null!;

    /// <param name="find">Tells where a function is, by its name.</param>
    public static void Load(Func<string, nint> find) => Gl = GL.GetApi(find);

    /// <summary>What everything here that draws starts from. Skia leaves its own settings behind.</summary>
    public static void Reset()
    {
        Gl.Disable(EnableCap.ScissorTest);
        Gl.Disable(EnableCap.StencilTest);
        Gl.ColorMask(true, true, true, true);
        Gl.FrontFace(FrontFaceDirection.Ccw);
        // Where two things meet, the later one shows.
        Gl.DepthFunc(DepthFunction.Lequal);
        Gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        Gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
        Gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        Gl.BindSampler(0, 0);
        Gl.ActiveTexture(TextureUnit.Texture0);
    }

    /// <summary>Covers what is there by the drawn colours' alpha, which they are multiplied with already.</summary>
    public static void BlendPremultiplied()
    {
        Gl.Enable(EnableCap.Blend);
        Gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>Replaces what is on a canvas by what is in the frame that is bound, of the same size.</summary>
    public static unsafe void CopyFrame(SKCanvas canvas, int width, int height, SKAlphaType alpha)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, alpha);
        using var pixels = SKData.Create(info.BytesSize);
        Gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, (void*)pixels.Data);
        using var picture = SKImage.FromPixels(info, pixels);
        canvas.Clear();
        // The graphics card begins at the bottom.
        canvas.Scale(1, -1, 0, height / 2f);
        canvas.DrawImage(picture, 0, 0, default(SKSamplingOptions));
    }
}
