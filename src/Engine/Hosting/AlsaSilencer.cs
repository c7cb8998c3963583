using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Zendria.Engine.Hosting;

/// <summary>On a Linux machine without a sound card, the sound library writes dozens of lines. One of ours says it all.</summary>
internal static unsafe class AlsaSilencer
{
    public static void Quieten()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out var library)) return;
        if (!NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var set)) return;
        ((delegate* unmanaged[Cdecl]<nint, int>)set)((nint)(delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void>)&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(nint file, int line, nint function, int error, nint format) { }
}
