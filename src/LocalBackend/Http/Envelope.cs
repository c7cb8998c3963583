using System.Text;
using Newtonsoft.Json;
using Zendria.Core.Foundation.Bytes;

namespace Zendria.LocalBackend.Http;

/// <summary>The form of all replies: always with all its members.</summary>
internal sealed class Envelope
{
    /// <summary>Who sees another one knows that this program has started anew.</summary>
    private readonly string _run = Ids.Draw(8);

    /// <summary>For what is large, and for clients that can unpack it.</summary>
    public static JObject Compress(JObject data) => new()
    {
        ["compressed-data"] = new ByteBuffer(Encoding.UTF8.GetBytes(data.ToString(Formatting.None))).GetCompressedBase64(),
    };

    public string Write(string type, DateTime time, ReplyStatus status, JObject? data = null, IReadOnlyList<(string Name, string Text)>? errors = null) =>
        new JObject
        {
            ["status"] = (int)status,
            ["type"] = type,
            ["run"] = _run,
            ["timestamp"] = time.ToString("yyyy-MM-dd'T'HH:mm:ss.fffffff'Z'"),
            ["data"] = data ?? [],
            ["errors"] = new JObject((errors ?? []).Select(error => new JProperty(error.Name, error.Text))),
        }.ToString(Formatting.None);
}
