namespace Zendria.LocalBackend.Http;

/// <summary>The data of a reply, record by record: <c>new Reply { ["wallet"] = wallet }</c>.</summary>
public sealed class Reply
{
    public ReplyStatus Status { get; init; }

    public JObject Data { get; init; } = [];

    /// <summary>Whether the data leaves packed.</summary>
    public bool IsCompressed { get; init; }

    /// <summary>What others needn't wait for. It returns how the request goes on.</summary>
    public Func<Func<Reply>>? Aside { get; private init; }

    /// <summary>Runs in a transaction of its own once the client has the whole reply.</summary>
    public Action? Delivered { get; init; }

    /// <summary>Others are served during the work, which may take long, but must not touch the world.</summary>
    public static Reply After<T>(Func<T> work, Func<T, Reply> next) => new()
    {
        Aside = () =>
        {
            var result = work();
            return () => next(result);
        },
    };

    public object? this[string name]
    {
        set => Data[name] = value as JToken ?? (value is null ? JValue.CreateNull() : RecordJson.ToToken(value));
    }
}
