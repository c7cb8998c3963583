namespace Zendria.Core.Foundation;

/// <summary>
/// Where the backend of this machine is found; its data folder decides. On Windows a socket's file that was left by a
/// killed program often can't be deleted, so a pipe, which leaves nothing, takes its place.
/// </summary>
public sealed record BackendAddress(string Folder)
{
    /// <summary>None where the socket is used.</summary>
    public string? Pipe { get; } = OperatingSystem.IsWindows() ? OwnFolder.PipeName(Folder) : null;

    public string Socket => Path.Combine(Folder, "socket");
}
