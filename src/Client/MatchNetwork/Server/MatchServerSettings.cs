namespace Zendria.Client.MatchNetwork.Server;

public sealed record MatchServerSettings
{
    public string ServerName { get; init; } = "Zendria server";

    public int Port { get; init; } = 9988;

    /// <summary>Players must prove this one. Empty lets everybody in, spectators too.</summary>
    public string JoinPassword { get; init; } = "";

    public string SpectatePassword { get; init; } = "";

    public int MaxSpectators { get; init; }

    /// <summary>What stands before the path of the log file.</summary>
    public string FilePrefix { get; init; } = "";

    /// <summary>Off on phones.</summary>
    public bool KeepsLogFile { get; init; } = true;
}
