using System.Runtime.InteropServices;

namespace Zendria.Engine.Hosting;

/// <summary>Linux only: starts the program anew in its own place, for what must be settled before it begins.</summary>
public static partial class FreshStart
{
    private const string Software = "LIBGL_ALWAYS_SOFTWARE";

    // F_GETFD and FD_CLOEXEC.
    private const int GetFlags = 1;
    private const int CloseOnStart = 1;

    /// <summary>
    /// A program that is started with closed streams gives their numbers to the first files that it opens. The log would go into these,
    /// and they are the runtime's own.
    /// </summary>
    public static void OpenStreams()
    {
        if (OperatingSystem.IsLinux() && (IsOwn(1) || IsOwn(2))) Begin("exec >/dev/null 2>&1");
    }

    /// <summary>The processor can draw what an old graphics card can't. Comes back if it has been tried.</summary>
    internal static void DrawWithoutGraphicsCard()
    {
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable(Software) is null) Begin($"export {Software}=1");
    }

    // Whatever came from outside has survived the start.
    private static bool IsOwn(int stream) => (FileControl(stream, GetFlags) & CloseOnStart) != 0;

    /// <param name="preparation">What the shell does first.</param>
    private static void Begin(string preparation)
    {
        var arguments = File.ReadAllText("/proc/self/cmdline").TrimEnd('\0').Split('\0')[1..];
        _ = Replace("/bin/sh", ["sh", "-c", preparation + """; exec "$0" "$@" """, Environment.ProcessPath, .. arguments, null]);
    }

    [LibraryImport("libc", EntryPoint = "fcntl")]
    private static partial int FileControl(int file, int command);

    [LibraryImport("libc", EntryPoint = "execv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Replace(string program, string?[] arguments);
}
