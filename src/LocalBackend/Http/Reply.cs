namespace Zendria.LocalBackend.Http;

/// <summary>The data of a reply, record by record: <c>new Reply { ["wallet"] = wallet }</c>.</summary>
public sealed class Reply
{
    public ReplyStatus Status { get; init; }

    public JObject Data { get; init; } = [];

    /// <summary>Runs in a transaction of its own once the client has the whole reply.</summary>
    public Action? Delivered { get; init; }

    public object? this[string name]
    {
        set => Data[name] = value as JToken ?? (value is null ? JValue.CreateNull() : RecordJson.ToToken(value));
    }
}
