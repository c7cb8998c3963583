namespace Zendria.LocalBackend.Service;

/// <summary>
/// Tells the host of an open server who has come, and what was refused to whom. The same once an hour: he wants to read what was wrong in
/// an evening, whatever a game repeats and a flood sends.
/// </summary>
internal sealed class HostLog(TimeProvider clock, Action<string> write)
{
    /// <summary>Lines an hour of arrivals, and as many of refusals: about one address, and about all.</summary>
    private const int MostOfOne = 30, Most = 200;

    private const int LongestText = 200;

    // Each has its own lines: friends behind a tunnel have one address, and when all have come the host still wants to read what was refused.
    private readonly HashSet<(string Caller, string Text)> _arrivals = [], _refusals = [];
    private readonly Lock _gate = new();
    private long _hour;

    /// <param name="caller">His address, with which the line begins.</param>
    /// <param name="who">His names.</param>
    public void TellArrival(string caller, string who) => Tell(_arrivals, caller, $"has come: {who}", who);

    // It may say how long he has to wait: a minute later it is still the same.
    public void TellRefusal(string caller, string what, string why) =>
        Tell(_refusals, caller, $"was refused {what}: {why}", $"{what} {string.Concat(why.Where(static letter => !char.IsAsciiDigit(letter)))}");

    /// <param name="told">What has been told this hour.</param>
    /// <param name="caller">Whom the line is about.</param>
    /// <param name="text">What there is to say about him.</param>
    /// <param name="gist">What is the same when it is said again.</param>
    private void Tell(HashSet<(string Caller, string Text)> told, string caller, string text, string gist)
    {
        lock (_gate)
        {
            var hour = clock.GetUtcNow().Ticks / TimeSpan.TicksPerHour;
            if (hour != _hour)
            {
                _arrivals.Clear();
                _refusals.Clear();
            }
            _hour = hour;
            if (told.Count == Most || told.Count(line => line.Caller == caller) == MostOfOne || !told.Add((caller, gist))) return;
        }
        // It may hold what somebody has typed.
        write($"{caller} {ChatText.OnOneLine(text.Length > LongestText ? text[..LongestText] : text)}");
    }
}
