using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zendria.Core.Records;

/// <summary>A backend that the client can talk to. An entry of the server list must have all members but the build.</summary>
public sealed class VorizaServerInfo
{
    /// <summary>Where somebody's own server is looked for when its address names no port.</summary>
    public const int UsualPort = 24365;

    [JsonIgnore]
    public string tag { get; set; } = "";

    [JsonProperty(Required = Required.Always)]
    public string prefix { get; set; } = "";

    /// <summary>Ends with a slash: the path follows at once.</summary>
    [JsonProperty(Required = Required.Always)]
    public string url { get; set; } = "";

    [JsonProperty(Required = Required.Always)]
    public string region { get; set; } = "";

    [JsonProperty("display-name", Required = Required.Always)]
    public string displayName { get; set; } = "";

    /// <summary>The server's <see cref="BuildInfo.BuildID"/>: games of another build can't play there. None where nobody has to ask.</summary>
    [JsonProperty("build", NullValueHandling = NullValueHandling.Ignore)]
    public long? Build { get; set; }

    public static VorizaServerInfo FromJSON(string tag, JToken json)
    {
        var server = json.ToObject<VorizaServerInfo>() ?? throw new JsonException($"The server '{tag}' is empty.");
        server.tag = tag;
        return server;
    }

    /// <summary>Reads what <see cref="SerializeToSingleJSON"/> wrote; anything but one entry is a failure.</summary>
    public static VorizaServerInfo FromSingleJSON(string text)
    {
        var entry = JsonText.ParseObject(text).Properties().Single();
        return FromJSON(entry.Name, entry.Value);
    }

    public JObject SerializeToSingleJSON() => new() { [tag] = JObject.FromObject(this) };
}
