using Zendria.Core.Records.People;

namespace Zendria.LocalBackend.World;

internal static class ChatText
{
    public static void Check(string text)
    {
        if (string.IsNullOrWhiteSpace(text)) throw new RefusedException("There is nothing to send.");
        if (text.Length > VorizaChatMessage.Longest) throw new RefusedException($"A message has at most {VorizaChatMessage.Longest} characters.");
    }
}
