/*
 * Takes the place of the network: each call is noted, then handed to a replaceable function whose
 * task becomes the reply. The static members make ready tasks for that function to return, and
 * without one of the test's own, every call succeeds with empty data.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.Backend.Http;

namespace Zendria.Support.Servers;

/// <summary>Answers at once by <see cref="Answer"/>, or as it says: never, late, or with a broken line.</summary>
public sealed class ScriptedServer : IHttpTransport
{
    /// <summary>
    /// Nobody keeps the source, so nothing can complete this task.
    /// </summary>
    public static readonly Task<HttpReply> Silence = new TaskCompletionSource<HttpReply>().Task;

    public static readonly Task<HttpReply> NoConnection = Task.FromException<HttpReply>(new IOException("refused"));

    public List<HttpCall> Calls { get; } = [];

    public Func<HttpCall, Task<HttpReply>> Answer { get; set; } = _ => Reply();

    /// <summary>
    /// Status and error go into the JSON body, while the HTTP status stays 200. Without a time, the
    /// stamp is the start of 2030 in UTC.
    /// </summary>
    public static Task<HttpReply> Reply(JObject? data = null, int status = 0, string error = "", DateTime? time = null) =>
        Text(new JObject
        {
            ["status"] = status,
            ["type"] = "",
            ["timestamp"] = (time ?? new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc)).ToString("O"),
            ["data"] = data ?? [],
            ["errors"] = error.Length > 0 ? new JObject { ["error"] = error } : [],
        }.ToString());

    public static Task<HttpReply> Text(string body, int status = 200) => Task.FromResult(new HttpReply(status, body));

    public Task<HttpReply> Send(HttpCall call, CancellationToken aborted)
    {
        // Noted first, so the answering function finds its own call last in the list.
        Calls.Add(call);
        return Answer(call);
    }
}
