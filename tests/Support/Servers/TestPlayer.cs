/*
 * Keeps the data of a login and sends requests through the door it came from, with the current
 * access token added to each.
 */
using Zendria.Core.Records.People;

namespace Zendria.Support.Servers;

/// <summary>Somebody who is logged in.</summary>
public sealed class TestPlayer(TestDoor backend, JObject loginData)
{
    public JObject LoginData => loginData;

    public string Id => loginData["user"]!["ID"]!.StrValue();

    /// <summary>
    /// Read from the login data once and then replaceable, so a test can go on with another token;
    /// the refresh token is read from that data each time.
    /// </summary>
    public string AccessToken { get; set; } = loginData["tokens"]!["access_token"]!.StrValue();

    public string RefreshToken => loginData["tokens"]!["refresh_token"]!.StrValue();

    public HttpAnswer Get(string path) => backend.Get(path, AccessToken);

    public HttpAnswer Post(string path, params IEnumerable<(string Name, string Value)> form) => backend.Post(path, AccessToken, form);

    /// <summary>What is new, which counts as told.</summary>
    public List<VorizaMessage> Events()
    {
        List<VorizaMessage> events = [];
        // Asks at least once, then again as long as an answer says there is more.
        for (var hasMore = true; hasMore;)
        {
            var answer = Get("user/events");
            // Reports this batch as delivered, where the answer has a callback for it, before the
            // next request goes out.
            answer.Delivered?.Invoke();
            events.AddRange(RecordJson.ReadList<VorizaMessage>(answer.Data()["events"]));
            hasMore = answer.Data().BoolValue("more");
        }
        return events;
    }

    /// <summary>The only new event of a type.</summary>
    public VorizaMessage Hear(string type) => Events().Single(message => message.Type == type);
}
