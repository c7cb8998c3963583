namespace Zendria.Support.Lines;

/// <summary>What a game says about the other one, or about a line, has to be true.</summary>
internal static class Claims
{
    /// <summary>Seconds in which a line is to blame, also behind a question that he thinks about, in which two agree on something, and by which news may come into the next match.</summary>
    private const double Aftermath = 75, Talk = 130, Delay = 20;

    private static readonly HashSet<string> s_places = ["box", "banner", "answer", "announcement", "rematch"];

    /// <summary>A part of a text, what the other one must have done before, and what he mustn't. Some blame a line, which must have been broken then.</summary>
    private static readonly (string Text, string[] Done, string? Undone, bool BlamesLine)[] s_claims =
    [
        ("said no to penalties", ["no to p", "goes on", "leave", "close", "gives up"], null, false),
        ("doesn't want a rematch", ["no", "call off", "goes on"], null, false),
        ("has gone home", ["goes on", "leave", "close", "shut down", "dies", "play", "gives up"], null, false),
        ("was called off", ["no", "call off", "leave", "close", "shut down", "dies", "search", "league"], null, true),
        ("didn't answer", [], "yes to a r", true),
        ("isn't answering", ["call off", "close", "shut down"], null, true),
        ("can't reach", [], null, true),
        ("can't join", [], null, true),
    ];

    public static IEnumerable<Problem> Judge(Evening evening) =>
        from entry in evening.Log.Entries
        where s_places.Contains(entry.Kind)
        from claim in s_claims
        where entry.Text.Contains(claim.Text, StringComparison.Ordinal) && !(claim.BlamesLine && evening.Players.Any(player => player.HadTrouble(entry.Seconds - Aftermath, entry.Seconds)))
        let since = evening.Watch.LastMeeting(entry.Who, entry.Seconds)
        // Bots have reasons of their own.
        where since is not null && (claim.Undone is { } undone ? HasAgreed(evening, entry, since.Value, undone) : !claim.Done.Any(deed => HasDone(evening, entry, since.Value, deed)))
        select new Problem(entry.Seconds, $"Somebody reads that it \"{claim.Text}\", which isn't true.", $"{entry}");

    private static bool HasDone(Evening evening, EveningLog.Entry told, double since, string deed) => evening.Log.Entries.Any(entry =>
        entry.Who != told.Who && entry.Kind is "does" or "place" && entry.Seconds <= told.Seconds && entry.Seconds >= Math.Max(since - Delay, told.Seconds - Talk)
        && entry.Text.StartsWith(deed, StringComparison.Ordinal));

    /// <summary>In this match, and not in the moment in which his game died.</summary>
    private static bool HasAgreed(Evening evening, EveningLog.Entry told, double since, string deed) => evening.Log.Entries.Any(entry =>
        entry.Who != told.Who && entry.Kind == "does" && entry.Seconds >= since && entry.Seconds <= told.Seconds && entry.Text.StartsWith(deed, StringComparison.Ordinal)
        && !evening.Log.Entries.Any(death => death.Who == entry.Who && death.Seconds >= entry.Seconds && death.Seconds < entry.Seconds + 2 && death.Text.StartsWith("dies", StringComparison.Ordinal)));
}
