/*
 * Keeps a premultiplied, mipmapped OpenGL copy of a Texture, held in that texture's SceneCopy.
 * IdOf is the way in: it makes the copy at the first request, lets Update refill it when the
 * version has changed, and returns the id. Making or refilling a copy also binds it, so IdOf can
 * change what is bound. Deletion is handed to GpuGarbage because a finalizer runs on a thread of
 * its own, where no OpenGL context is current.
 */
using Silk.NET.OpenGL;
using static Zendria.Engine.Graphics3D.OpenGl;
using Texture = Zendria.Engine.Graphics.Texture;

namespace Zendria.Engine.Graphics3D;

/// <summary>A texture's copy on the graphics card: premultiplied and with mipmaps.</summary>
internal sealed class SceneTexture : IDisposable
{
    private static uint s_white;

    private readonly int _width;
    private readonly int _height;
    /// <summary>
    /// The version last uploaded. -1 stands for none, so that the first Update fills the copy.
    /// </summary>
    private int _version = -1;

    private SceneTexture(int width, int height)
    {
        (_width, _height) = (width, height);
        // Without pixels this only reserves room. The filter reads mipmaps, so the texture is
        // complete only once Update has generated them.
        Id = Create(width, height, [], TextureMinFilter.LinearMipmapNearest);
    }

    ~SceneTexture() => Free();

    private uint Id { get; set; }

    /// <summary>Has the next things painted with it.</summary>
    public static void Bind(Texture? texture) => Gl.BindTexture(TextureTarget.Texture2D, IdOf(texture));

    /// <summary>The number by which the graphics card knows the texture, brought up to date. White for none.</summary>
    public static uint IdOf(Texture? texture)
    {
        if (texture is null or { IsDisposed: true }) return s_white != 0 ? s_white : s_white = Create(1, 1, [255, 255, 255, 255], TextureMinFilter.Nearest);
        if (texture.SceneCopy is not SceneTexture copy) texture.SceneCopy = copy = new SceneTexture(texture.Width, texture.Height);
        copy.Update(texture);
        return copy.Id;
    }

    /// <summary>Makes room for a picture on the graphics card, or a copy of one that is there already.</summary>
    public static uint Create(int width, int height, ReadOnlySpan<byte> pixels, TextureMinFilter whenReduced)
    {
        var id = Gl.GenTexture();
        Gl.BindTexture(TextureTarget.Texture2D, id);
        Gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)whenReduced);
        return id;
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Update(Texture texture)
    {
        // Reading back, premultiplying and uploading are costly, so an unchanged texture stops
        // here.
        if (_version == texture.Version) return;
        _version = texture.Version;
        Gl.BindTexture(TextureTarget.Texture2D, Id);
        using (var bitmap = texture.ReadPixels())
        {
            var pixels = bitmap.GetPixelSpan();
            Premultiply(pixels);
            // Writes into the room reserved by the constructor, so the bitmap must have the size
            // that the texture had then.
            Gl.TexSubImage2D<byte>(TextureTarget.Texture2D, 0, 0, 0, (uint)_width, (uint)_height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        }
        // Must follow the upload, as the smaller levels are averaged from this one. Averaging
        // premultiplied colours keeps clear pixels from tinting their neighbours.
        Gl.GenerateMipmap(TextureTarget.Texture2D);
        texture.ForgetPixels();
    }

    private static void Premultiply(Span<byte> pixels)
    {
        for (var i = 0; i < pixels.Length; i += 4)
        {
            var alpha = pixels[i + 3];
            if (alpha == 255) continue;
            // Division rounds down: 200 at alpha 128 becomes 100. Alpha itself stays as it is.
            for (var channel = i; channel < i + 3; channel++) pixels[channel] = (byte)(pixels[channel] * alpha / 255);
        }
    }

    private void Free()
    {
        // The action captures this local, not the property, which is 0 from the next line on. That
        // 0 also makes a second call do nothing.
        if (Id is var id and not 0) GpuGarbage.Add(() => Gl.DeleteTexture(id));
        Id = 0;
    }
}
