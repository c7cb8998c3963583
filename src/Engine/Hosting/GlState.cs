/*
 * Sets the OpenGL state to fixed values after other code has drawn in raylib's context. It saves
 * nothing beforehand: Restore writes the same state whatever it finds, and only the viewport
 * depends on the caller. What Rlgl offers goes through Rlgl, and the rest through function
 * pointers that are looked up once, when an instance is made.
 */
using Raylib_cs;

namespace Zendria.Engine.Hosting;

/// <summary>Puts back what raylib believes to be set, after somebody else has drawn in its context.</summary>
internal sealed unsafe class GlState
{
    private const int Blend = 0x0BE2, StencilTest = 0x0B90, Samples = 0x80A9;
    private const int UnpackAlignment = 0x0CF5, UnpackRowLength = 0x0CF2;
    private const int CounterClockwise = 0x0901, Add = 0x8006;
    private const int SourceAlpha = 0x0302, OneMinusSourceAlpha = 0x0303;

    /// <summary>
    /// Need throws while the fields are being set, so an instance exists only if these functions
    /// were found.
    /// </summary>
    private readonly delegate* unmanaged<int, void> _enable = (delegate* unmanaged<int, void>)Need("glEnable");
    private readonly delegate* unmanaged<int, void> _disable = (delegate* unmanaged<int, void>)Need("glDisable");
    private readonly delegate* unmanaged<int, void> _frontFace = (delegate* unmanaged<int, void>)Need("glFrontFace");
    private readonly delegate* unmanaged<int, void> _blendEquation = (delegate* unmanaged<int, void>)Need("glBlendEquation");
    private readonly delegate* unmanaged<int, int, void> _blendFunc = (delegate* unmanaged<int, int, void>)Need("glBlendFunc");
    private readonly delegate* unmanaged<int, int, void> _pixelStore = (delegate* unmanaged<int, int, void>)Need("glPixelStorei");
    private readonly delegate* unmanaged<int, int*, void> _getInteger = (delegate* unmanaged<int, int*, void>)Need("glGetIntegerv");
    /// <summary>
    /// Looked up without Need, so it may be null, and Restore has to test it before the call.
    /// </summary>
    private readonly delegate* unmanaged<uint, uint, void> _bindSampler = (delegate* unmanaged<uint, uint, void>)GlFunctions.Find("glBindSampler");

    /// <summary>Samples per pixel of what is drawn on.</summary>
    public int SampleCount
    {
        get
        {
            var count = 0;
            // Asks about the framebuffer that is bound at this moment, so the answer can change
            // with the target.
            _getInteger(Samples, &count);
            return count;
        }
    }

    public void Restore(int width, int height)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.DisableShader();
        Rlgl.DisableVertexArray();
        Rlgl.DisableVertexBuffer();
        Rlgl.DisableVertexBufferElement();
        Rlgl.ActiveTextureSlot(0);
        // A bound sampler overrules the texture's own filter and wrapping, so one left on slot 0
        // would change how later textures look there.
        if (_bindSampler != null) _bindSampler(0, 0);
        _pixelStore(UnpackAlignment, 4);
        // Zero means that rows are as long as the uploaded picture is wide. A leftover length
        // would make later uploads read their rows from wrong places.
        _pixelStore(UnpackRowLength, 0);
        RestoreTests();
    }

    private void RestoreTests()
    {
        Rlgl.DisableScissorTest();
        _disable(StencilTest);
        Rlgl.DisableDepthTest();
        // Clearing the depth buffer obeys this mask too, so it is on even though the test is off.
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.ColorMask(true, true, true, true);
        _frontFace(CounterClockwise);
        // raylib remembers its blend mode and wouldn't set it again: without this, pictures become solid blocks.
        _enable(Blend);
        // With an alpha of 0.25, a quarter of the new colour is added to three quarters of the
        // old.
        _blendFunc(SourceAlpha, OneMinusSourceAlpha);
        _blendEquation(Add);
    }

    private static nint Need(string name) =>
        GlFunctions.Find(name) is var found and not 0 ? found : throw new NotSupportedException($"OpenGL has no {name}.");
}
