namespace Zendria.Client.MatchNetwork.Server;

/// <summary>The log of one server. It is a help for developers: when it can't be written, the match goes on without.</summary>
internal sealed class ServerLogFile
{
    private readonly string _path;

    private ServerLogFile(string path) => _path = path;

    /// <returns>None when the folders can't be made.</returns>
    public static ServerLogFile? Create(string prefix, DateTimeOffset start)
    {
        try
        {
            Directory.CreateDirectory(prefix + "logs/FAIL");
            return new ServerLogFile($"{prefix}logs/{start:yyyy-MM-dd_HH-mm-ss}-server-log.log");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void Append(string line)
    {
        try
        {
            File.AppendAllText(_path, line + "\n");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The next line may find the disk free again.
        }
    }
}
