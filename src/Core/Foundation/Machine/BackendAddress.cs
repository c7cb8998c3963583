using System.Net.Sockets;

namespace Zendria.Core.Foundation.Machine;

/// <summary>
/// Where the backend of this machine is found; its data folder decides. On Windows a socket's file that was left by a
/// killed program often can't be deleted, so a pipe, which leaves nothing, takes its place.
/// </summary>
public sealed record BackendAddress(string Folder)
{
    /// <summary>None where the socket is used.</summary>
    public string? Pipe { get; } = OperatingSystem.IsWindows() ? OwnFolder.PipeName(Folder) : null;

    /// <summary>Where the backend listens now; <see cref="Choose"/> may change it.</summary>
    public string Socket => File.Exists(Note) ? ReadNote() : Usual;

    private string Usual => Path.Combine(Folder, "socket");

    private string Note => Path.Combine(Folder, "socket.place");

    /// <summary>
    /// Finds a place for a new socket. Network drives can't hold one, and a path of more than a hundred bytes can't lead to one.
    /// Only for the program that has the folder.
    /// </summary>
    public void Choose()
    {
        File.Delete(Note);
        if (!CanHold(Usual)) File.WriteAllText(Note, FindOther());
    }

    private string FindOther()
    {
        var other = Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "", OwnFolder.PipeName(Folder));
        return IsPrivate(other) && CanHold(other) ? other : Path.Combine(Directory.CreateTempSubdirectory("zendria-").FullName, "socket");
    }

    private string ReadNote()
    {
        var other = File.ReadAllText(Note);
        return IsPrivate(other) ? other : throw new IOException($"{other} isn't ours any more.");
    }

    // Or another user could take over the name, to learn our tokens.
    private static bool IsPrivate(string path) =>
        !OperatingSystem.IsWindows() && Path.GetDirectoryName(path) is var folder && Directory.Exists(folder) && File.GetUnixFileMode(folder) == OwnFolder.OnlyUser;

    private static bool CanHold(string path)
    {
        try
        {
            // Left by a backend that was killed.
            File.Delete(path);
            using (var trial = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified)) trial.Bind(new UnixDomainSocketEndPoint(path));
            File.Delete(path);
            return true;
        }
        catch (Exception failure) when (failure is SocketException or ArgumentException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
