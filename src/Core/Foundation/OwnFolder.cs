using System.Security.Cryptography;
using System.Text;

namespace Zendria.Core.Foundation;

/// <summary>A data folder that only its user can read, and only one program at a time can use.</summary>
public static class OwnFolder
{
    /// <summary>Where this user's games and servers have theirs.</summary>
    public static string OfUser => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Zendria");

    // What Windows and Linux say of a file that another program keeps to itself.
    private const int SharingViolation = 32;
    private const int WouldBlock = 11;

    /// <returns>What keeps the folder until it is disposed; none when another program has it.</returns>
    public static IDisposable? TryTake(string folder)
    {
        if (OperatingSystem.IsWindows())
        {
            Directory.CreateDirectory(folder);
        }
        else
        {
            const UnixFileMode onlyUser = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
            Directory.CreateDirectory(folder, onlyUser);
            File.SetUnixFileMode(folder, onlyUser);
        }
        try
        {
            return new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException failure) when ((failure.HResult & 0xFFFF) is SharingViolation or WouldBlock)
        {
            return null;
        }
    }

    /// <summary>The name of the pipe that leads to the program which has the folder. The names of pipes are the whole machine's.</summary>
    public static string PipeName(string folder)
    {
        var path = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        // There, a folder may be written in capitals or not.
        if (OperatingSystem.IsWindows()) path = path.ToUpperInvariant();
        return "Zendria-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(path)).AsSpan(..16));
    }
}
