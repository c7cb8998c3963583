using Newtonsoft.Json;

namespace Zendria.LocalBackend.Http;

/// <summary>One request on its way through its handler.</summary>
public sealed class Call(GameWorld world, ClientRequest request, string account, string start, IReadOnlyDictionary<string, string> ids)
{
    public GameWorld World => world;

    /// <summary>Who asks; the empty text before a log-in.</summary>
    public string Account => account;

    /// <summary>Which of his games asks; empty if that has no name.</summary>
    public string Start => start;

    public string Caller => request.Caller;

    /// <summary>A variable part of the path.</summary>
    public string Id(string name) => ids[name];

    /// <summary>A field of the form or a value of the query; the empty text when it is missing.</summary>
    public string Text(string name) => request.Values.GetValueOrDefault(name, "");

    /// <summary>The same; none when it is missing.</summary>
    public string? Find(string name) => request.Values.GetValueOrDefault(name);

    public bool Flag(string name) => bool.TryParse(Text(name), out var value) && value;

    /// <summary>A record in JSON. Refused when it isn't one.</summary>
    public T Record<T>(string name)
    {
        try
        {
            return RecordJson.Read<T>(Text(name));
        }
        catch (Exception failure) when (failure is JsonException or FormatException or ArgumentException or InvalidCastException or OverflowException)
        {
            throw new RefusedException($"'{name}' can't be read.");
        }
    }

    public int Number(string name) => int.TryParse(Text(name), out var value) ? value : throw new RefusedException($"'{name}' is no number.");
}
