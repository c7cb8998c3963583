using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Zendria.Engine.Hosting;

/// <summary>What Linux's own sound library has to be told besides the window library.</summary>
internal static unsafe class AlsaSettings
{
    /// <summary>On a machine without a sound card, it writes dozens of lines. One of ours says it all.</summary>
    public static void Quieten() => Call("snd_lib_error_set_handler", (nint)(delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void>)&Ignore);

    /// <summary>It reads its settings anew for the next device: they name the sound server, but only if that runs already.</summary>
    public static void Forget() => Call("snd_config_update_free_global", 0);

    private static void Call(string name, nint argument)
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out var library)) return;
        if (NativeLibrary.TryGetExport(library, name, out var function)) ((delegate* unmanaged[Cdecl]<nint, int>)function)(argument);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(nint file, int line, nint function, int error, nint format) { }
}
