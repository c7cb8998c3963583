namespace Zendria.LocalBackend.World;

internal static class ChatText
{
    private const int Longest = 500;

    public static void Check(string text)
    {
        if (string.IsNullOrWhiteSpace(text)) throw new RefusedException("There is nothing to send.");
        if (text.Length > Longest) throw new RefusedException($"A message has at most {Longest} characters.");
    }
}
