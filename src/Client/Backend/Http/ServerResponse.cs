using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zendria.Client.Backend.Http;

/// <summary>The outcome of a request: what the server answered, or why there is no answer.</summary>
public sealed class ServerResponse
{
    /// <summary>For a call that brought no body.</summary>
    public ServerResponse()
    {
    }

    public ServerResponse(string rawResponse, object? userData)
    {
        (realResponse, RawText, this.userData) = (true, rawResponse, userData);
        try
        {
            Parse(JsonText.ParseObject(rawResponse));
            Valid = true;
        }
        catch (Exception failure) when (failure is JsonException or FormatException or ArgumentException or InvalidCastException or OverflowException)
        {
            EngineLog.Warning($"A server's reply can't be read: {failure.Message}");
        }
    }

    public string RawText { get; } = "";

    public string Type { get; private set; } = "";

    /// <summary>The body was read completely.</summary>
    public bool Valid { get; }

    /// <summary>The whole body.</summary>
    public JObject? Message { get; private set; }

    /// <summary>What the reply is about; empty when there is nothing.</summary>
    public JObject Data { get; private set; } = [];

    public List<(string Name, string Text)> Errors { get; } = [];

    /// <summary>The server's time of its answer: whoever keeps data keeps the newer.</summary>
    public DateTime Timestamp { get; internal set; } = CoreClock.UtcNow;

    /// <summary>Another one after each start of the server.</summary>
    public string Run { get; private set; } = "";

    public int RequestID { get; internal set; } = -1;

    public string firstError { get; set; } = "";

    public object? userData { get; internal set; }

    public bool timedOut { get; init; }

    /// <summary>No connection could be made. Otherwise the server may have done what was asked, though no answer came.</summary>
    public bool wasNeverSent { get; init; }

    internal int httpStatus { get; init; }

    /// <summary>Refused unread, because the token was too old.</summary>
    internal bool NeedsToken => httpStatus == 401;

    /// <summary>The server has too much to do, or a fault of its own: it hasn't judged the request.</summary>
    internal bool IsExcuse => httpStatus is 429 or >= 500;

    /// <summary>The server has read the request and judged it.</summary>
    internal bool IsJudged => Valid && !IsExcuse;

    /// <summary>There was a body, readable or not.</summary>
    public bool realResponse { get; }

    /// <summary>Any number that the server sent.</summary>
    public ServerStatusCode statusCode { get; internal set; } = ServerStatusCode.Unknown;

    public bool Successful => Errors.Count == 0 && statusCode is not (ServerStatusCode.Fail or ServerStatusCode.Unknown);

    /// <summary>The first text that isn't empty, depth first.</summary>
    public static string? findFirstString(JToken? token) => token switch
    {
        JContainer container => container.Children().Select(findFirstString).FirstOrDefault(static text => text != null),
        JValue { Type: JTokenType.String, Value: string { Length: > 0 } text } => text,
        _ => null,
    };

    private void Parse(JObject message)
    {
        Message = message;
        if (message["status"] is { } status)
            statusCode = int.TryParse(status.StrValue(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var code)
                ? (ServerStatusCode)code
                : ServerStatusCode.Unknown;
        (Type, Run) = (message.StrOrEmpty("type"), message.StrOrEmpty("run"));
        if (message["timestamp"] is { } timestamp)
            Timestamp = DateTime.Parse(timestamp.StrValue(), CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal);
        Data = message["data"] as JObject ?? [];
        if (message.GetValue("errors", StringComparison.OrdinalIgnoreCase) is not { } errors) return;
        firstError = findFirstString(errors) ?? "";
        foreach (var (name, text) in errors as JObject ?? throw new JsonException("The errors are no object."))
            Errors.Add((name, text?.StrValue() ?? ""));
    }
}
