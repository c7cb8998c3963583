using Silk.NET.OpenGL;
using Zendria.Engine.Graphics3D;

namespace Zendria.Engine.Hosting;

/// <summary>Tells by the driver's name whether the processor draws. An unknown one counts as a graphics card's.</summary>
internal static class ProcessorDriver
{
    private static readonly string[] s_names = ["llvmpipe", "softpipe", "software", "basic render"];

    /// <summary>For the window's OpenGL context.</summary>
    public static bool IsInUse => IsNamed(OpenGl.Gl.GetStringS(StringName.Renderer));

    public static bool IsNamed(string driver) => s_names.Any(name => driver.Contains(name, StringComparison.OrdinalIgnoreCase));
}
