namespace Zendria.LocalBackend;

/// <param name="Folder">Where the store and the log stay.</param>
public sealed record BackendOptions(string Folder)
{
    /// <summary>How long an access token is good for.</summary>
    public TimeSpan TokenLife { get; init; } = TimeSpan.FromHours(1);

    /// <summary>Games at other computers come here, too: their users need not know or trust each other.</summary>
    public bool IsOpen { get; init; }

    /// <summary>Matches of one minute, for tests and trials.</summary>
    public bool ShortMatches { get; init; }

    public string Log => Path.Combine(Folder, "log");

    public static BackendOptions FromEnvironment(string folder) => new(folder)
    {
        TokenLife = int.TryParse(Environment.GetEnvironmentVariable("ZENDRIA_TOKEN_SECONDS"), out var seconds)
            ? TimeSpan.FromSeconds(seconds)
            : TimeSpan.FromHours(1),
        ShortMatches = Environment.GetEnvironmentVariable("ZENDRIA_SHORT_MATCHES") == "1",
    };
}
