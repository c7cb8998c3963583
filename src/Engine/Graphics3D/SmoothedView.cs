using System.Numerics;
using Raylib_cs;

namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Draws the screen's view into a picture first and smooths its edges on the way to the window. That looks as good as
/// several samples per pixel and costs a fraction where no graphics card helps.
/// </summary>
internal sealed class SmoothedView : IDisposable
{
    private readonly ShaderProgram _program = new("smooth.vert", "smooth.frag");
    private readonly uint _noVertices = Rlgl.LoadVertexArray();
    private (int Width, int Height) _size;
    private RenderTarget? _target;

    public void Begin(int width, int height)
    {
        if (_target == null || _size != (width, height))
        {
            _target?.Dispose();
            (_target, _size) = (new RenderTarget(width, height, withDepth: true), (width, height));
        }

        _target.Begin();
    }

    public void Show()
    {
        if (_target == null) return;
        RenderTarget.End(_size.Width, _size.Height);
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        _program.Use();
        _program.Set("pixel", new Vector3(1f / _size.Width, 1f / _size.Height, 0));
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(_target.TextureId);
        Rlgl.EnableVertexArray(_noVertices);
        Rlgl.DrawVertexArray(0, 3);
    }

    public void Dispose() => _target?.Dispose();
}
