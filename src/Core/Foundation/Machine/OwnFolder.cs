using System.Security.Cryptography;
using System.Text;

namespace Zendria.Core.Foundation.Machine;

/// <summary>A data folder that only its user can read, and only one program at a time can use.</summary>
public static class OwnFolder
{
    internal const UnixFileMode OnlyUser = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    /// <summary>Where this user's games and servers have theirs.</summary>
    public static string OfUser => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Zendria");

    // Windows gives SQLite 260 characters, and the longest name in the folder needs the rest.
    private const int LongestPath = 230;

    /// <summary>The file in which a backend keeps its world.</summary>
    public static string StoreIn(string folder) => Path.Combine(folder, "world.db");

    /// <returns>What keeps the folder until it is disposed; none when another program has it.</returns>
    public static IDisposable? TryTake(string folder)
    {
        if (OperatingSystem.IsWindows())
        {
            if (folder.Length > LongestPath) throw new PathTooLongException($"The path of {folder} is too long for Windows.");
            Directory.CreateDirectory(folder);
        }
        else
        {
            Directory.CreateDirectory(folder, OnlyUser);
            File.SetUnixFileMode(folder, OnlyUser);
        }
        try
        {
            return new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException failure) when (IsInUse(failure))
        {
            return null;
        }
    }

    /// <summary>Another program keeps the file to itself.</summary>
    public static bool IsInUse(IOException failure) => FileLocks.IsReason(failure);

    /// <summary>The name of the pipe that leads to the program which has the folder. The names of pipes are the whole machine's.</summary>
    public static string PipeName(string folder)
    {
        var path = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        // There, a folder may be written in capitals or not.
        if (OperatingSystem.IsWindows()) path = path.ToUpperInvariant();
        return "Zendria-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(path)).AsSpan(..16));
    }
}
