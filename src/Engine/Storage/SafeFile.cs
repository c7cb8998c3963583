using Zendria.Core.Foundation.Machine;

namespace Zendria.Engine.Storage;

/// <summary>Small files that must not get lost. Waits, for less than a second, while a virus scanner keeps one to itself.</summary>
public static class SafeFile
{
    private const int LongestWait = 320;

    /// <summary>Replaces a file as a whole: after a crash or a power cut it holds either the old or the new content.</summary>
    /// <param name="isSecret">Nobody but the user may read it.</param>
    public static void Write(string path, ReadOnlyMemory<byte> content, bool isSecret = false)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        var draft = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (isSecret && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        Patiently(() =>
        {
            using var stream = new FileStream(draft, options);
            stream.Write(content.Span);
            stream.Flush(flushToDisk: true);
        });
        Patiently(() => File.Move(draft, path, overwrite: true));
    }

    /// <returns>None when there is no such file.</returns>
    public static byte[]? Read(string path)
    {
        byte[]? content = null;
        if (File.Exists(path)) Patiently(() => content = File.ReadAllBytes(path));
        return content;
    }

    /// <summary>Another program keeps the file to itself. Windows also refuses access to replace one that somebody reads.</summary>
    public static bool IsInUse(Exception failure) =>
        (failure is UnauthorizedAccessException && OperatingSystem.IsWindows()) || FileLocks.IsReason(failure);

    private static void Patiently(Action work)
    {
        for (var wait = 10; ; wait *= 2)
        {
            try
            {
                work();
                return;
            }
            catch (Exception failure) when (wait <= LongestWait && IsInUse(failure))
            {
                Thread.Sleep(wait);
            }
        }
    }
}
