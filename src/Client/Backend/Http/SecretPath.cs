namespace Zendria.Client.Backend.Http;

/// <summary>Log lines may be sent away with a player's report, but one path carries a token.</summary>
internal static class SecretPath
{
    private const string TokenPath = "update-token/";

    public static string Cut(string path) =>
        path.IndexOf(TokenPath, StringComparison.Ordinal) is >= 0 and var start ? path[..(start + TokenPath.Length)] + "..." : path;
}
