/*
 * Routes without a brace go into a dictionary keyed by method and path, the others into a list
 * that is tried in order of registration. Find asks the dictionary first and walks the list only
 * when that misses.
 */
namespace Zendria.LocalBackend.Http;

/// <summary>Finds the handler of a path. Parts in braces stand for any text, and fixed words win over them.</summary>
public sealed class RouteTable
{
    /// <summary>
    /// Shared by all calls whose path has no variable parts, so nobody may write to it.
    /// </summary>
    private static readonly Dictionary<string, string> s_noIds = [];

    private readonly Dictionary<string, RequestRoute> _fixed = [];
    private readonly List<RequestRoute> _variable = [];

    public void Get(string pattern, Func<Call, Reply> handle, RequestCost cost = RequestCost.Usual) => Add(new("GET", pattern, handle, cost));

    public void Post(string pattern, Func<Call, Reply> handle, RequestCost cost = RequestCost.Usual) => Add(new("POST", pattern, handle, cost));

    public RequestRoute? Find(string method, string path, out IReadOnlyDictionary<string, string> ids)
    {
        ids = s_noIds;
        if (_fixed.TryGetValue($"{method} {path}", out var route)) return route;
        var parts = path.Split('/');
        // The first match wins: with user/{id} registered, "GET user/7" gives id = "7".
        foreach (var candidate in _variable)
        {
            if (candidate.Method != method || candidate.Match(parts) is not { } found) continue;
            ids = found;
            return candidate;
        }
        return null;
    }

    private void Add(RequestRoute route)
    {
        // A second fixed route with the same method and pattern throws here, but a second variable
        // one is accepted and stays hidden behind the first.
        if (route.Pattern.Contains('{')) _variable.Add(route);
        else _fixed.Add($"{route.Method} {route.Pattern}", route);
    }
}
