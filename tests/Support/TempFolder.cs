namespace Zendria.Support;

/// <summary>A short path: a socket's address holds about a hundred bytes.</summary>
public sealed class TempFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("zb").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
