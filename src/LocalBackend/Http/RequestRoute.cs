namespace Zendria.LocalBackend.Http;

public sealed record RequestRoute(string Method, string Pattern, Func<Call, Reply> Handle, RequestCost Cost = RequestCost.Usual)
{
    private readonly string[] _parts = Pattern.Split('/');

    /// <summary>Everything but the log-in itself needs an access token.</summary>
    public bool IsLogin => Pattern.StartsWith("auth/", StringComparison.Ordinal);

    /// <returns>The variable parts by name; none when the path is another one.</returns>
    public Dictionary<string, string>? Match(string[] path)
    {
        if (path.Length != _parts.Length) return null;
        Dictionary<string, string> ids = [];
        foreach (var (part, text) in _parts.Zip(path))
        {
            if (part.StartsWith('{')) ids[part.Trim('{', '}')] = text;
            else if (part != text) return null;
        }
        return ids;
    }
}
