using Newtonsoft.Json.Linq;

namespace Zendria.Client.MatchScene.Control.Talk;

/// <summary>What somebody else has sent. It is shown as plain text only, and no longer than the game itself would send it.</summary>
/// <param name="Side">"home" or "away".</param>
internal readonly record struct TalkMessage(string Sender, string Side, string Text, string Sticker)
{
    private const int LongestName = 40;

    public static TalkMessage Parse(string json)
    {
        var message = JsonText.ParseObject(json);
        return new TalkMessage(
            Read(message, "sender-username", LongestName), Read(message, "sender-type", 8), Read(message, "message", ChatBox.LongestText), Read(message, "emote", LongestName));
    }

    private static string Read(JObject message, string key, int longest)
    {
        var text = (string?)message[key] ?? "";
        return text.Length <= longest ? text : text[..longest];
    }
}
