using System.Runtime.InteropServices;

namespace Zendria.Engine.Hosting;

/// <summary>Finds the functions of the current OpenGL context.</summary>
internal static unsafe class GlFunctions
{
    private static readonly nint s_library = LoadLibrary();
    private static readonly delegate* unmanaged<byte*, nint> s_find = FindLookup();

    public static nint Find(string name)
    {
        // The drivers' EGL stubs crash when they are called without an EGL display.
        if (name.StartsWith("egl", StringComparison.Ordinal) || s_library == 0) return 0;
        var found = s_find == null ? 0 : Ask(name);
        // Windows answers small numbers for "none", and knows the oldest functions by the library only.
        if (found is > 3 or < -1) return found;
        return NativeLibrary.TryGetExport(s_library, name, out var export) ? export : 0;
    }

    private static nint Ask(string name)
    {
        var text = Marshal.StringToCoTaskMemUTF8(name);
        try
        {
            return s_find((byte*)text);
        }
        finally
        {
            Marshal.FreeCoTaskMem(text);
        }
    }

    private static nint LoadLibrary()
    {
        string[] names = OperatingSystem.IsWindows() ? ["opengl32.dll"]
            : OperatingSystem.IsMacOS() ? ["/System/Library/Frameworks/OpenGL.framework/OpenGL"]
            : ["libGL.so.1", "libGL.so"];
        foreach (var name in names)
            if (NativeLibrary.TryLoad(name, out var library)) return library;
        return 0;
    }

    private static delegate* unmanaged<byte*, nint> FindLookup()
    {
        var name = OperatingSystem.IsWindows() ? "wglGetProcAddress" : "glXGetProcAddressARB";
        return s_library != 0 && NativeLibrary.TryGetExport(s_library, name, out var export)
            ? (delegate* unmanaged<byte*, nint>)export
            : null;
    }
}
