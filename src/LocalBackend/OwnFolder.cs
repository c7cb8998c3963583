namespace Zendria.LocalBackend;

/// <summary>A data folder that only its user can read, and only one backend at a time can use.</summary>
internal static class OwnFolder
{
    // What Windows and Linux say of a file that another program keeps to itself.
    private const int SharingViolation = 32;
    private const int WouldBlock = 11;

    /// <returns>What keeps the folder until it is disposed; none when another backend has it.</returns>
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
}
