using Silk.NET.OpenGL;
using static Zendria.Engine.Graphics3D.OpenGl;
using Color = Zendria.Engine.Graphics.Color;

namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Draws what the cameras see: shadows into their own picture, then solid things, the ground last because figures
/// hide much of it, the crowd, and see-through things on top. Needs a window's graphics context.
/// </summary>
public sealed partial class SceneRenderer(GameApp app) : ISceneRenderer, IDisposable
{
    // A camera that films may pause for a picture or two.
    private const int PicturesToRest = 30;

    private readonly World3D _world = World3D.Of(app);
    private readonly ShaderProgram _surface = new("surface.vert", "surface.frag");
    private readonly ShaderProgram _polished = new("surface.vert", "surface.frag", "POLISHED");
    private readonly ShaderProgram _skinned = new("surface.vert", "surface.frag", "SKINNED");
    private readonly ShaderProgram _outline = new("surface.vert", "outline.frag", "OUTLINE");
    private readonly ShaderProgram _skinnedOutline = new("surface.vert", "outline.frag", "SKINNED", "OUTLINE");
    private readonly ShaderProgram _painted = new("surface.vert", "surface.frag", "PAINTED");
    private readonly ShaderProgram _remapped = new("surface.vert", "surface.frag", "REMAP");
    private readonly ShaderProgram _ground = new("ground.vert", "ground.frag");
    private readonly ShaderProgram _crowd = new("crowd.vert", "crowd.frag");
    private readonly ShaderProgram _flat = new("flat.vert", "flat.frag");
    // From afar, smoothing by contrast is enough, and costs a fraction of several samples a pixel where no graphics card helps.
    private readonly FilteredView _screen = new("smooth.frag");
    // On a clear ground it would leave no half-clear pixels, and outlines as if cut out with scissors.
    private readonly FilteredView _picture = new("reduce.frag", fineness: 2);
    private RenderTarget? _result;
    private int _drawnPictures;
    private int _lastTarget;
    private readonly GroundShadows _shadows = new();
    private readonly CrowdBatch _farFigures = new();
    private readonly CrowdBatch _nearFigures = new();
    private readonly FlatBatch _flats = new();
    private readonly List<(bool Stands, float Order, Renderer Renderer)> _flatOrder = [];
    private readonly SceneLight _noon = new();

    private SceneLight Light => _world.Lights.Latest ?? _noon;

    public bool Draw(int width, int height)
    {
        GpuGarbage.Collect();
        if (_world.Cameras.All.Count == 0) return false;
        Reset();
        _shadows.Paint(_world.ShadowCasters.All, Light.Direction, Light.ShadowArea);
        DrawPicture();

        RenderTarget.Begin(0, width, height);
        return DrawScreen(width, height);
    }

    public void Dispose()
    {
        _shadows.Dispose();
        _screen.Release();
        ReleasePictures();
    }

    private bool DrawScreen(int width, int height)
    {
        if (_world.ScreenCamera is not { } camera)
        {
            _screen.Release();
            return false;
        }

        _screen.Begin(width, height, camera.IsFine);
        DrawView(camera, width, height);
        _screen.End();
        RenderTarget.Begin(0, width, height);
        _screen.Show();
        return true;
    }

    // Cameras with a target take turns: where there is no graphics card, one can cost as much as the rest of a screen.
    private void DrawPicture()
    {
        _drawnPictures++;
        if (FindNextCamera() is not { Target: { } texture } camera)
        {
            if (_drawnPictures - _lastTarget == PicturesToRest) ReleasePictures();
            return;
        }

        _lastTarget = camera.LastDrawn = _drawnPictures;
        _picture.Begin(texture.Width, texture.Height);
        DrawView(camera, texture.Width, texture.Height);
        var result = OpenResult(texture.Width, texture.Height);
        result.Begin();
        _picture.Show();
        texture.Paint(result.CopyTo);
    }

    private Camera? FindNextCamera()
    {
        Camera? next = null;
        foreach (var camera in _world.Cameras.All)
            if (camera.Target is { IsDisposed: false } && !(next?.LastDrawn <= camera.LastDrawn)) next = camera;
        return next;
    }

    private RenderTarget OpenResult(int width, int height)
    {
        if (_result?.IsOfSize(width, height) == true) return _result;
        _result?.Dispose();
        return _result = new RenderTarget(width, height, withDepth: false);
    }

    private void ReleasePictures()
    {
        _picture.Release();
        _result?.Dispose();
        _result = null;
    }

    private void DrawView(Camera camera, int width, int height)
    {
        var view = camera.ViewProjection((float)width / height);
        // Without the mask, clearing would leave the last view's depths.
        Gl.DepthMask(true);
        Clear(camera.Background);
        Gl.Enable(EnableCap.DepthTest);
        Gl.Disable(EnableCap.Blend);
        Gl.Enable(EnableCap.CullFace);
        foreach (var program in (ReadOnlySpan<ShaderProgram>)[_surface, _polished, _skinned, _painted, _remapped, _crowd])
            SetLight(program, camera.Transform.Position, view);

        var volume = new ViewVolume(view);
        DrawSolids(volume);
        DrawOutlines(camera.Transform.Position, view, volume);
        DrawGrounds(view);
        DrawFlats(camera, view);
    }

    private static void Clear(Color color)
    {
        // Everything drawn is premultiplied.
        Gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        Gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    private void SetLight(ShaderProgram program, Vector3 eye, in Matrix4x4 view)
    {
        var light = Light;
        program.Use();
        program.Set("viewProjection", view);
        program.Set("eye", eye);
        program.Set("sunDirection", Vector3.Normalize(light.Direction));
        program.Set("sunColor", Rgb(light.Sun));
        program.Set("skyColor", Rgb(light.Sky));
        program.Set("groundColor", Rgb(light.Ground));
    }

    private static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);

    private static Vector4 Rgba(Color color) => new(color.R, color.G, color.B, color.A);
}
