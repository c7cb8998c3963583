using Zendria.Core.Simulation;
using Zendria.LocalBackend.Matches;

namespace Zendria.Support.Lines;

/// <summary>Whoever was away when his match ended has to read how it went, once. Nobody else does.</summary>
internal static class Tidings
{
    /// <summary>Seconds in which a game says what its user knows.</summary>
    private const double Word = 11;

    /// <summary>Seconds until the log tells where he was when he did something.</summary>
    private const double Blink = 0.05;

    private static readonly string[] s_exits = ["leave", "close", EveningPlayer.GivingUpElsewhere];

    public static IEnumerable<Problem> Judge(Evening evening) => evening.Players.SelectMany(player => Judge(evening, player));

    private static IEnumerable<Problem> Judge(Evening evening, EveningPlayer player)
    {
        var own = evening.Log.Entries.Where(entry => entry.Who == player.Name).ToList();
        List<End> ends = [.. evening.Watch.Ends.Where(end => end.Key.SideOf(player.Id) >= 0).Select(end => new End(end.Key, end.Value, own))];
        foreach (var news in own.Where(static entry => entry.Kind == "reads" && entry.Text.Contains("your last match", StringComparison.OrdinalIgnoreCase)))
        {
            // A match that has begun meanwhile lets him wait for it.
            var past = ends.Where(end => end.Seconds <= news.Seconds).ToList();
            (past.Find(static end => end.IsDue && end.Told.Count == 0) ?? past.Find(end => end.Told.Exists(known => known.Text == news.Text)) ?? past[^1]).Told.Add(news);
        }
        return ends.SelectMany(end => Judge(player, end, HasTold));

        // Before his game died, or now.
        bool HasTold(double from, double to) => player.LongestWhole(from, own.Find(entry => entry.Seconds > from && (entry.Kind == "end" || entry.Text.StartsWith("dies", StringComparison.Ordinal)))?.Seconds ?? to) > Word;
    }

    private static IEnumerable<Problem> Judge(EveningPlayer player, End end, Func<double, double, bool> hasTold)
    {
        if (end.Told is not [var news, ..])
        {
            if (end.IsDue) yield return new(end.Seconds, "Somebody never reads how his match went without him.", $"{player.Name}, {end}");
            yield break;
        }
        var details = $"{player.Name}, {end}: {news}";
        if (end.Known is { } time && hasTold(Math.Max(time, end.Seconds), news.Seconds)) yield return new(news.Seconds, "Somebody reads how a match went that he has seen to its end.", details);
        if (end.Match.Referee.AbortReason == (end.Match.SideOf(player.Id) == 0 ? AbortReason.HomeDisconnected : AbortReason.AwayDisconnected) && end.Leaving.Contains("leave"))
            yield return new(news.Seconds, "Somebody reads how a match went that he has left himself.", details);
        foreach (var (one, again) in end.Told.Zip(end.Told.Skip(1)))
            if (hasTold(one.Seconds, again.Seconds)) yield return new(again.Seconds, "Somebody reads twice how his match went.", $"{details}, {again}");
    }

    /// <param name="own">All that he has done and seen.</param>
    private sealed class End(HostedMatch match, double seconds, IReadOnlyList<EveningLog.Entry> own)
    {
        public HostedMatch Match => match;

        public double Seconds => seconds;

        public List<EveningLog.Entry> Told { get; } = [];

        /// <summary>When he has gone through it to its end.</summary>
        public double? Known { get; } = own.FirstOrDefault(entry => entry.Kind is "sees" or "result" && entry.Text.EndsWith(match.Id, StringComparison.Ordinal))?.Seconds;

        /// <summary>How he has gone out of it, at whichever computer. On a dead line it may have been over already.</summary>
        public IReadOnlyList<string> Leaving { get; } =
            [.. own.Where(entry => entry.Kind == "does" && s_exits.Any(entry.Text.StartsWith) && IsIn(match, own.TakeWhile(other => other.Seconds < entry.Seconds + Blink))).Select(static entry => entry.Text)];

        public bool IsDue { get => field && Known is null && Leaving.Count == 0; } = own.Any(entry => entry.Kind == "plays" && entry.Text == match.Id);

        public override string ToString() => $"{match.Outcome} {match.Id}";
    }

    private static bool IsIn(HostedMatch match, IEnumerable<EveningLog.Entry> before) =>
        before.LastOrDefault(static entry => entry.Kind == "plays")?.Text == match.Id
        && before.LastOrDefault(static entry => entry.Kind == "place")?.Text.StartsWith("match ", StringComparison.Ordinal) == true;
}
