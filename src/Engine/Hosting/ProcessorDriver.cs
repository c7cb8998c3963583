using System.Runtime.InteropServices;

namespace Zendria.Engine.Hosting;

/// <summary>Tells by the driver's name whether the processor draws. An unknown one counts as a graphics card's.</summary>
internal static unsafe class ProcessorDriver
{
    private const int Renderer = 0x1F01;

    private static readonly string[] s_names = ["llvmpipe", "softpipe", "software", "basic render"];

    /// <summary>For the window's OpenGL context.</summary>
    public static bool IsInUse => GlFunctions.Find("glGetString") is var find and not 0
        && IsNamed(Marshal.PtrToStringUTF8(((delegate* unmanaged<int, nint>)find)(Renderer)) ?? "");

    public static bool IsNamed(string driver) => s_names.Any(name => driver.Contains(name, StringComparison.OrdinalIgnoreCase));
}
