using Silk.NET.OpenGL;
using static Zendria.Engine.Graphics3D.OpenGl;

namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Draws a view into a picture of its own first, which is <paramref name="fineness"/> times as large, and passes it
/// through a shader on the way to where it is shown.
/// </summary>
internal sealed class FilteredView(string filterFile, int fineness = 1)
{
    private readonly ShaderProgram _program = new("whole.vert", filterFile);
    private readonly uint _noVertices = Gl.GenVertexArray();
    private (int Width, int Height) _size;
    private RenderTarget? _target;
    private SampledTarget? _samples;

    /// <param name="width">Of where it is shown.</param>
    /// <param name="height">Of where it is shown.</param>
    /// <param name="isFine">Takes several samples of each pixel, if the graphics card can.</param>
    public void Begin(int width, int height, bool isFine = false)
    {
        if (_target == null || _size != (width, height))
        {
            Release();
            (_target, _size) = (new RenderTarget(width * fineness, height * fineness, withDepth: true), (width, height));
        }

        if (isFine) _samples ??= new SampledTarget(width * fineness, height * fineness);
        else ReleaseSamples();
        if (_samples?.IsUsable == true) _samples.Begin();
        else _target.Begin();
    }

    public void End()
    {
        if (_samples?.IsUsable == true) _samples.CopyTo(_target!.Frame);
    }

    /// <summary>Draws the result into the target that is in use now.</summary>
    public void Show()
    {
        if (_target == null) return;
        Gl.Disable(EnableCap.DepthTest);
        Gl.Disable(EnableCap.Blend);
        _program.Use();
        _program.Set("pixel", new Vector3(1f / _size.Width, 1f / _size.Height, 0));
        Gl.BindTexture(TextureTarget.Texture2D, _target.TextureId);
        Gl.BindVertexArray(_noVertices);
        Gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    /// <summary>Frees the picture until the next view.</summary>
    public void Release()
    {
        _target?.Dispose();
        _target = null;
        ReleaseSamples();
    }

    private void ReleaseSamples()
    {
        _samples?.Dispose();
        _samples = null;
    }
}
