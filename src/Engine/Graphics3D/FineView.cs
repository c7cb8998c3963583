using System.Numerics;
using Raylib_cs;

namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Draws a picture at twice its size and halves it. Pictures with a clear ground need this: smoothing by contrast, as on
/// the screen, would leave their outlines without half-clear pixels, and they would look cut out with scissors.
/// </summary>
internal sealed class FineView : IDisposable
{
    private const int Fineness = 2;

    private readonly ShaderProgram _program = new("smooth.vert", "reduce.frag");
    private readonly uint _noVertices = Rlgl.LoadVertexArray();
    private (int Width, int Height) _size;
    private RenderTarget? _target;

    public void Begin(int width, int height)
    {
        if (_target == null || _size != (width, height))
        {
            _target?.Dispose();
            (_target, _size) = (new RenderTarget(width * Fineness, height * Fineness, withDepth: true), (width, height));
        }

        _target.Begin();
    }

    public void Reduce(RenderTarget result)
    {
        if (_target == null) return;
        result.Begin();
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
