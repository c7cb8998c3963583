namespace Zendria.LocalBackend.Http;

/// <summary>
/// The data of a reply, record by record: <c>new Reply { ["wallet"] = wallet }</c>. They become JSON when the next request has
/// its turn already, so none of them may change any more.
/// </summary>
public sealed class Reply
{
    private readonly Dictionary<string, object?> _records = [];

    public ReplyStatus Status { get; init; }

    /// <summary>Whether the data leaves packed.</summary>
    public bool IsCompressed { get; init; }

    /// <summary>Runs in a transaction of its own once the client has the whole reply.</summary>
    public Action? Delivered { get; init; }

    /// <summary>What has to be done first, while others have their turn. It returns how the request goes on.</summary>
    public Func<Func<Reply>>? Aside { get; private init; }

    public object? this[string name]
    {
        set => _records[name] = value;
    }

    /// <summary>For slow work, like the comparison of a password.</summary>
    /// <param name="work">May take long, but must not touch the world.</param>
    /// <param name="next">Goes on with its result.</param>
    public static Reply After<T>(Func<T> work, Func<T, Reply> next) => new()
    {
        Aside = () =>
        {
            var result = work();
            return () => next(result);
        },
    };

    /// <summary>As it was once.</summary>
    public static Reply Of(JObject data)
    {
        var reply = new Reply();
        foreach (var (name, record) in data) reply[name] = record;
        return reply;
    }

    public JObject ToJson() => new(_records.Select(static record =>
        new JProperty(record.Key, record.Value as JToken ?? (record.Value is null ? JValue.CreateNull() : RecordJson.ToToken(record.Value)))));
}
