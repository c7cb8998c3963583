namespace Zendria.LocalBackend.Service;

/// <summary>
/// Tells the host of an open server who has come, and what was refused to whom. The same once an hour: he wants to read what was wrong in
/// an evening, whatever a game repeats and a flood sends.
/// </summary>
internal sealed class HostLog(TimeProvider clock, Action<string> write)
{
    /// <summary>Lines an hour: about one address, and about all.</summary>
    private const int MostOfOne = 30, Most = 200;

    private const int LongestText = 200;

    private readonly HashSet<(string Caller, string Text)> _told = [];
    private long _hour;

    public void TellRefusal(string caller, string what, string why) => Tell(caller, $"was refused {what}: {why}");

    /// <param name="caller">His address, with which the line begins.</param>
    /// <param name="text">What there is to say about him.</param>
    public void Tell(string caller, string text)
    {
        // It may hold what somebody has typed.
        text = ChatText.OnOneLine(text.Length > LongestText ? text[..LongestText] : text);
        lock (_told)
        {
            var hour = clock.GetUtcNow().Ticks / TimeSpan.TicksPerHour;
            if (hour != _hour) _told.Clear();
            _hour = hour;
            if (_told.Count == Most || _told.Count(line => line.Caller == caller) == MostOfOne || !_told.Add((caller, text))) return;
        }
        write($"{caller} {text}");
    }
}
