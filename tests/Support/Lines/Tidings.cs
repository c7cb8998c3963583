using Zendria.Core.Simulation;
using Zendria.LocalBackend.Matches;

namespace Zendria.Support.Lines;

/// <summary>Whoever was away when his match ended has to read how it went, once. Nobody else does.</summary>
internal sealed class Tidings(Evening evening, EveningPlayer player)
{
    /// <summary>Seconds in which a game says what its user knows.</summary>
    private const double Word = 11;

    private static readonly string[] s_exits = ["leave", "close", EveningPlayer.GivingUpElsewhere];

    private readonly List<EveningLog.Entry> _own = [.. evening.Log.Entries.Where(entry => entry.Who == player.Name)];

    public IEnumerable<Problem> Judge()
    {
        var ends = evening.Watch.Ends.Where(end => end.Match.SideOf(player.Id) >= 0).ToList();
        List<Problem> unfounded = [];
        var told = ends.ToDictionary(static end => end, static _ => new List<EveningLog.Entry>());
        foreach (var news in _own.Where(static entry => entry.Kind == "reads" && entry.Text.Contains("our last match", StringComparison.Ordinal)))
        {
            // A match that has begun meanwhile lets him wait for it. And two may have ended alike.
            var fitting = ends.Where(end => end.Seconds <= news.Seconds && news.Text.StartsWith(end.Texts[player.Id], StringComparison.Ordinal)).ToList();
            if ((fitting.Find(end => IsDue(end) && told[end].Count == 0) ?? fitting.LastOrDefault()) is { } known) told[known].Add(news);
            else unfounded.Add(new(news.Seconds, "Somebody reads of a match that there wasn't.", $"{news}"));
        }
        return [.. unfounded, .. ends.SelectMany(end => Judge(end, told[end]))];
    }

    private IEnumerable<Problem> Judge(MomentWatch.End end, List<EveningLog.Entry> told)
    {
        var match = end.Match;
        var details = $"{player.Name}, {match.Outcome} {match.Id} {string.Join(", ", told)}";
        if (told is not [var news, ..])
        {
            if (IsDue(end)) yield return new(end.Seconds, "Somebody never reads how his match went without him.", details);
            yield break;
        }
        if (!HasCome(end)) yield return new(news.Seconds, "Somebody reads how a match went that he never came to.", details);
        // If he has started the game at another computer in between, it was told before he saw it here.
        if (FindKnowledge(match) is { } known && !_own.Exists(entry => entry.Text == Evening.Visit && entry.Seconds >= end.Seconds && entry.Seconds <= known) && HasSaid(Math.Max(known, end.Seconds), news.Seconds))
            yield return new(news.Seconds, "Somebody reads how a match went that he has seen to its end.", details);
        if (match.Referee.AbortReason == (match.SideOf(player.Id) == 0 ? AbortReason.HomeDisconnected : AbortReason.AwayDisconnected)
            && WaysOut(end).Any(way => way.Text == "leave" && !HasClosed(way.Seconds, news.Seconds)))
            yield return new(news.Seconds, "Somebody reads how a match went that he has left himself.", details);
        if (told.Zip(told.Skip(1)).Any(pair => HasSaid(pair.First.Seconds, pair.Second.Seconds)))
            yield return new(told[1].Seconds, "Somebody reads twice how his match went.", details);
    }

    /// <summary>He has played it, and it has ended without him, wherever he was.</summary>
    private bool IsDue(MomentWatch.End end) =>
        _own.Exists(entry => entry.Kind == "plays" && entry.Text == end.Match.Id) && FindKnowledge(end.Match) is null && !WaysOut(end).Any()
        && !_own.Exists(entry => entry.Kind == "elsewhere" && entry.Text == $"sees the end of {end.Match.Id}");

    /// <summary>His game has told him of it, at whichever computer, or his log-in has led him back and taken the fee.</summary>
    private bool HasCome(MomentWatch.End end) => _own.Exists(entry =>
        entry.Kind is "finds" or "elsewhere" && entry.Text.EndsWith(end.Match.Id, StringComparison.Ordinal)
        || end.Match.Terms.Fee > 0 && entry.Text == EveningPlayer.Beginning && entry.Seconds <= end.Seconds && entry.Seconds >= evening.Log.SecondsAt(end.Match.StartTime));

    /// <returns>When he has gone through a match to its end.</returns>
    private double? FindKnowledge(HostedMatch match) =>
        _own.Find(entry => entry.Kind is "sees" or "result" && entry.Text.EndsWith(match.Id, StringComparison.Ordinal))?.Seconds;

    /// <returns>
    /// When and how he has given a match up, at whichever computer. On a dead line it may have been over already. If its computer ends the game
    /// after the last turn, he has seen the score, and nobody needs to tell him that there are no penalties.
    /// </returns>
    private IEnumerable<EveningLog.Entry> WaysOut(MomentWatch.End end) =>
        from entry in _own
        where entry.Kind == "does" && (s_exits.Contains(entry.Text) || entry.Text == "shut down" && PlaceAt(entry.Seconds) == "match MatchOver")
        where evening.Watch.Matches.LastOrDefault(other => other.SideOf(player.Id) >= 0 && evening.Log.SecondsAt(other.StartTime) <= entry.Seconds) == end.Match
        // He may also close the game at home.
        where entry.Text != "close" || entry.Seconds <= end.Seconds || IsInMatch(entry.Seconds)
        select entry;

    private bool IsInMatch(double seconds) => PlaceAt(seconds).StartsWith("match ", StringComparison.Ordinal);

    private string PlaceAt(double seconds) => _own.LastOrDefault(entry => entry.Kind == "place" && entry.Seconds <= seconds)?.Text ?? "";

    /// <summary>If nobody has heard that he has closed his game, he reads how it went, whatever he has done before.</summary>
    private bool HasClosed(double since, double until) => _own.Exists(entry => entry.Kind == "end" && entry.Seconds >= since && entry.Seconds <= until);

    /// <summary>
    /// His game was there long enough, and its line whole, to say what he knew by then. Its death ends that time, and so does another game of
    /// his, at a second computer.
    /// </summary>
    private bool HasSaid(double since, double until)
    {
        var death = _own.Find(entry => entry.Seconds > since && (entry.Kind == "end" || entry.Text == Evening.Visit || entry.Text.StartsWith("dies", StringComparison.Ordinal)));
        return player.LongestWhole(since, Math.Min(death?.Seconds ?? until, until)) > Word;
    }
}
