/*
 * Takes stock of the process's memory and of the OpenGL objects alive, so that two moments can be
 * compared for growth. Take asks the driver through Count, IsLike compares with an earlier
 * footprint, and Heading with ToString makes a table.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Zendria.Bench.Stress;

/// <summary>What the game holds at one moment. Sounds are among the managed bytes.</summary>
internal sealed record Footprint(double ManagedMegabytes, double ProcessMegabytes, int Textures, int Buffers, int Meshes, int Frames)
{
    public const string Heading = "round  managed  process  textures  buffers  meshes  frames";

    /// <summary>
    /// Names from here on aren't asked about, so objects beyond would go uncounted.
    /// </summary>
    private const uint HighestName = 500_000;

    /// <summary>
    /// OpenGL's boolean is a single byte, 1 or 0, which Count can add up directly.
    /// </summary>
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate byte IsKnown(uint name);

    /// <summary>On the thread that draws.</summary>
    public static Footprint Take()
    {
        using var process = Process.GetCurrentProcess();
        // The managed bytes are read after a collection, so garbage doesn't count.
        return new(GC.GetTotalMemory(true) / 1e6, process.WorkingSet64 / 1e6, Count("glIsTexture"), Count("glIsBuffer"), Count("glIsVertexArray"), Count("glIsFramebuffer"));
    }

    /// <summary>Ten per cent of memory may come and go with what was shown last.</summary>
    public bool IsLike(Footprint earlier) =>
        ManagedMegabytes < earlier.ManagedMegabytes * 1.1 && ProcessMegabytes < earlier.ProcessMegabytes * 1.1
        && Textures < earlier.Textures * 1.1 && Buffers < earlier.Buffers * 1.1 && Meshes < earlier.Meshes * 1.1;

    /// <summary>
    /// The widths follow the columns of Heading and have to change with them.
    /// </summary>
    public override string ToString() =>
        $"{ManagedMegabytes,5:0} MB {ProcessMegabytes,5:0} MB {Textures,9} {Buffers,8} {Meshes,7} {Frames,7}";

    private static int Count(string function)
    {
        // Without this library or function the count is 0.
        if (!NativeLibrary.TryLoad("libGL.so.1", out var library) || !NativeLibrary.TryGetExport(library, function, out var address)) return 0;
        var isKnown = Marshal.GetDelegateForFunctionPointer<IsKnown>(address);
        var count = 0;
        // OpenGL has no call that lists its objects, so one name after the other is tried. Name 0
        // is never an object. The answers concern the context current on this thread.
        for (var name = 1u; name < HighestName; name++) count += isKnown(name);
        return count;
    }
}
