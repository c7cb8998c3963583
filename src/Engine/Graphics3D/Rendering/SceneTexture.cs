using Raylib_cs;
using Texture = Zendria.Engine.Graphics.Texture;

namespace Zendria.Engine.Graphics3D;

/// <summary>A texture's copy on the graphics card: premultiplied and with mipmaps.</summary>
internal sealed unsafe class SceneTexture : IDisposable
{
    private readonly int _width;
    private readonly int _height;
    private int _version = -1;

    private SceneTexture(int width, int height)
    {
        (_width, _height) = (width, height);
        Id = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(Id, GlCode.Across, GlCode.Repeat);
        Rlgl.TextureParameters(Id, GlCode.Along, GlCode.Repeat);
        Rlgl.TextureParameters(Id, GlCode.WhenEnlarged, GlCode.Linear);
        Rlgl.TextureParameters(Id, GlCode.WhenReduced, GlCode.LinearOfMipmap);
    }

    ~SceneTexture() => Free();

    private uint Id { get; set; }

    /// <summary>The number by which the graphics card knows the texture, brought up to date. White for none.</summary>
    public static uint IdOf(Texture? texture)
    {
        if (texture is null or { IsDisposed: true }) return Rlgl.GetTextureIdDefault();
        if (texture.SceneCopy is not SceneTexture copy) texture.SceneCopy = copy = new SceneTexture(texture.Width, texture.Height);
        copy.Update(texture);
        return copy.Id;
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Update(Texture texture)
    {
        if (_version == texture.Version) return;
        _version = texture.Version;
        using (var bitmap = texture.ReadPixels())
        {
            Premultiply(bitmap.GetPixelSpan());
            Rlgl.UpdateTexture(Id, 0, 0, _width, _height, PixelFormat.UncompressedR8G8B8A8, (void*)bitmap.GetPixels());
        }
        var mipmaps = 0;
        Rlgl.GenTextureMipmaps(Id, _width, _height, PixelFormat.UncompressedR8G8B8A8, &mipmaps);
        texture.ForgetPixels();
    }

    private static void Premultiply(Span<byte> pixels)
    {
        for (var i = 0; i < pixels.Length; i += 4)
        {
            var alpha = pixels[i + 3];
            if (alpha == 255) continue;
            for (var channel = i; channel < i + 3; channel++) pixels[channel] = (byte)(pixels[channel] * alpha / 255);
        }
    }

    private void Free()
    {
        if (Id is var id and not 0) GpuGarbage.Add(() => Rlgl.UnloadTexture(id));
        Id = 0;
    }
}
