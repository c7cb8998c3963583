using System.Runtime.InteropServices;

namespace Zendria.Engine.Graphics.Flat;

/// <summary>
/// Pictures come and go all the time. Among all other memory they would leave holes, and on Linux the process would grow
/// with every match. In pages of their own they go back to the system at once.
/// </summary>
internal static partial class PictureMemory
{
    // Drawing on the processor takes pieces of 64 KB for every picture: new pages for each would cost 10 ms.
    private const int LeastForOwnPages = -3, Bytes = 72 << 10;
    private const int MostKeptFree = -1, KeptBytes = 4 << 20;
    // As much as one screen's pictures.
    private const long ManyBytes = 12 << 20;

    private static long s_freed;

    /// <summary>So much was freed that looking for holes is worth it.</summary>
    public static bool HasHoles => s_freed > ManyBytes;

    /// <summary>For all that is allocated from now on.</summary>
    public static void Separate() => AskLibrary(static () =>
    {
        _ = mallopt(LeastForOwnPages, Bytes);
        // Otherwise each picture would give the driver's small change back to the system and fetch it again.
        _ = mallopt(MostKeptFree, KeptBytes);
    });

    public static void NoteFreed(long bytes) => s_freed += bytes;

    /// <summary>Gives free memory between pieces in use back to the system. Takes some milliseconds.</summary>
    public static void ReturnHoles()
    {
        s_freed = 0;
        AskLibrary(static () => _ = malloc_trim(KeptBytes));
    }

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
