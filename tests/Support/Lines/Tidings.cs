using Zendria.Core.Simulation;
using Zendria.LocalBackend.Matches;

namespace Zendria.Support.Lines;

/// <summary>Whoever was away when his match ended has to read how it went, once. Nobody else does.</summary>
internal static class Tidings
{
    /// <summary>Seconds in which a game says what its user knows.</summary>
    private const double Word = 11;

    public static IEnumerable<Problem> Judge(Evening evening) => evening.Players.SelectMany(player => Judge(evening, player));

    private static IEnumerable<Problem> Judge(Evening evening, EveningPlayer player)
    {
        var own = evening.Log.Entries.Where(entry => entry.Who == player.Name).ToList();
        var reads = own.Where(static entry => entry.Kind == "reads" && entry.Text.Contains("your last match", StringComparison.OrdinalIgnoreCase)).ToList();
        var ends = evening.Watch.Ends.Where(end => end.Key.SideOf(player.Id) >= 0).ToList();
        foreach (var (match, end) in ends)
        {
            // The newest one is told.
            var next = ends.Select(static other => other.Value).FirstOrDefault(time => time > end, double.PositiveInfinity);
            var told = reads.Where(entry => entry.Seconds >= end && entry.Seconds < next).ToList();
            // He has gone through it to its end, or out of it.
            var known = own.FirstOrDefault(entry => entry.Kind is "sees" or "result" && entry.Text.EndsWith(match.Id, StringComparison.Ordinal))?.Seconds;
            // He may have done so on a dead line, when it was over already.
            var leaving = own.Where(entry => entry.Kind == "does" && entry.Text is "leave" or "close" && IsIn(match, own.TakeWhile(other => other != entry)));
            var hasPlayed = own.Exists(entry => entry.Kind == "plays" && entry.Text == match.Id);
            var details = $"{player.Name}, {match.Outcome} {match.Id}";
            if (told.Count == 0 && hasPlayed && known is null && !leaving.Any()) yield return new(end, "Somebody never reads how his match went without him.", details);
            if (told.Count > 0 && known is { } time && HasTimeToSay(player, Math.Max(time, end), told[0].Seconds))
                yield return new(told[0].Seconds, "Somebody reads how a match went that he has seen to its end.", $"{details}: {told[0]}");
            if (told.Count > 0 && HasLeftHimself(match, match.SideOf(player.Id)) && leaving.Any(static entry => entry.Text == "leave"))
                yield return new(told[0].Seconds, "Somebody reads how a match went that he has left himself.", $"{details}: {told[0]}");
            foreach (var (one, again) in told.Zip(told.Skip(1)))
                if (HasTimeToSay(player, one.Seconds, again.Seconds)) yield return new(again.Seconds, "Somebody reads twice how his match went.", $"{details}: {again}");
        }
    }

    private static bool IsIn(HostedMatch match, IEnumerable<EveningLog.Entry> before) =>
        before.LastOrDefault(static entry => entry.Kind == "plays")?.Text == match.Id
        && before.LastOrDefault(static entry => entry.Kind == "place")?.Text.StartsWith("match ", StringComparison.Ordinal) == true;

    private static bool HasTimeToSay(EveningPlayer player, double from, double to) => player.LongestWhole(from, to) > Word;

    private static bool HasLeftHimself(HostedMatch match, int side) =>
        match.Referee.AbortReason == (side == 0 ? AbortReason.HomeDisconnected : AbortReason.AwayDisconnected);
}
