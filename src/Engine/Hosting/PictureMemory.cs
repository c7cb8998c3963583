using System.Runtime.InteropServices;

namespace Zendria.Engine.Hosting;

/// <summary>
/// Pictures come and go all the time. Among all other memory they would leave holes, and on Linux the process would grow
/// with every match. In pages of their own they go back to the system at once.
/// </summary>
internal static partial class PictureMemory
{
    // Drawing on the processor takes pieces of 64 KB for every picture: new pages for each would cost 10 ms.
    private const int LeastForOwnPages = -3, Bytes = 72 << 10;
    private const int MostKeptFree = -1, KeptBytes = 4 << 20;

    /// <summary>For all that is allocated from now on.</summary>
    public static void Separate() => AskLibrary(static () =>
    {
        _ = mallopt(LeastForOwnPages, Bytes);
        // Otherwise each picture would give the driver's small change back to the system and fetch it again.
        _ = mallopt(MostKeptFree, KeptBytes);
    });

    /// <summary>Returns the holes that a whole scene's smaller things leave. Takes some milliseconds.</summary>
    public static void ReturnHoles() => AskLibrary(static () => _ = malloc_trim(KeptBytes));

    private static void AskLibrary(Action request)
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            request();
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library, with ways of its own.
        }
    }

    [LibraryImport("libc.so.6")]
    private static partial int mallopt(int parameter, int value);

    [LibraryImport("libc.so.6")]
    private static partial int malloc_trim(nuint kept);
}
