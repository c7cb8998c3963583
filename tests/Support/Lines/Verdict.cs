/*
 * Goes through the log and the match watch of an evening and returns a problem for each
 * expectation that was broken. Find joins the checks of matches, talk, stickers and claims, then
 * adds either the comparison of books and coins or, if the evening isn't over, one problem that
 * says where the players are. JudgeErrors stands apart and looks only for exceptions and long
 * waits. The checks rest on the order of the log's entries and on their seconds, and several
 * excuse a player whose line wasn't whole for long enough.
 */
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;
using Zendria.Core.Simulation;
using Zendria.LocalBackend.Matches;

namespace Zendria.Support.Lines;

/// <summary>What must hold once all lines are whole again, and some time has passed.</summary>
internal sealed class Verdict(Evening evening)
{
    /// <summary>Seconds that the backend waits for a late answer.</summary>
    private const int StateGrace = Core.Referee.StateLengths.Grace;

    /// <summary>Seconds. A request that got lost is repeated after ten.</summary>
    private const double Reaction = 11;

    private IEnumerable<EveningLog.Entry> Entries => evening.Log.Entries;

    public IEnumerable<Problem> Find(bool isOver)
    {
        // The list is filled right here, so these checks have all run before JudgeBooks asks the
        // games for their books.
        IEnumerable<Problem> problems = [.. JudgeMatches(), .. JudgeTalk(), .. evening.Players.SelectMany(JudgeStickers), .. Claims.Judge(evening)];
        return isOver
            ? [.. problems, .. JudgeBooks()]
            : [.. problems, new(evening.Log.Seconds, "Somebody waits for ever.", string.Join(", ", evening.Players.Select(static player => player.Place)))];
    }

    /// <summary>Of all that has happened until now.</summary>
    public IEnumerable<Problem> JudgeErrors() =>
    [
        .. Entries.Where(static entry => entry.Kind == "exception").DistinctBy(static entry => entry.Text)
            .Select(static entry => new Problem(entry.Seconds, $"Something has thrown: {entry.Text.Split('\n')[0]}", entry.Text)),
        .. Entries.Where(static entry => entry.Kind == "waits").Select(static entry => new Problem(entry.Seconds, "Somebody waits too long.", $"{entry}")),
    ];

    private IEnumerable<Problem> JudgeMatches() =>
    [
        .. evening.Watch.Stages.Where(static stage => stage.State == MatchState.MatchAborted).SelectMany(JudgeAbort),
        .. evening.Watch.Ends.SelectMany(JudgeWait),
        .. Entries.Where(static entry => entry.Kind == "result").SelectMany(JudgeResult),
        .. Entries.Where(HasClosed).Select(static entry => new Problem(entry.Seconds, "Somebody is led back into a match that he has closed.", $"{entry}")),
    ];

    /// <summary>
    /// Looks for the last earlier entry that has him play the same match, and for an "end" after
    /// it, before he was at any place outside a match. "plays A", "end", "plays A" is a problem.
    /// With "place play" before the "end" it is none, since he had left the match's scene by then.
    /// </summary>
    private bool HasClosed(EveningLog.Entry back)
    {
        if (back.Kind != "plays") return false;
        var own = Entries.TakeWhile(entry => entry != back).Where(entry => entry.Who == back.Who).ToList();
        var last = own.FindLastIndex(entry => (entry.Kind, entry.Text) == (back.Kind, back.Text));
        return last >= 0 && own.Skip(last).TakeWhile(static entry => entry.Kind != "place" || entry.Text.StartsWith("match ", StringComparison.Ordinal))
            .Any(static entry => entry.Kind == "end");
    }

    /// <summary>Only the user himself gives a match up, and only silence makes him run out of time.</summary>
    private IEnumerable<Problem> JudgeAbort(MomentWatch.Stage end)
    {
        // Each player is judged for himself, so one abort can yield problems for both. Who isn't
        // gone from the match, or whose match is void, has lost nothing by it.
        foreach (var player in evening.Players)
        {
            if (!end.Match.IsGone(end.Match.SideOf(player.Id)) || end.Match.Outcome == MatchOutcome.Void) continue;
            var begin = evening.Watch.Stages.First(stage => stage.Match == end.Match).Seconds;
            // Only the latest box between the match's first stage and its abort counts. If another
            // text came up after the promise, the promise no longer holds.
            if (Entries.LastOrDefault(entry => entry.Who == player.Name && entry.Kind == "box" && entry.Seconds >= begin && entry.Seconds <= end.Seconds) is { } told && told.Text.Contains("doesn't count yet", StringComparison.Ordinal))
                yield return new(end.Seconds, "Somebody has lost a match that he was told doesn't count yet.", $"{player.Name}, {end.Match.Id}");
            // Giving up counts from 30 seconds before the first stage until the abort. With a
            // first stage at 100 and an abort at 160, that is anything from 70 to 160.
            if (player.GivesUp.Exists(time => time >= begin - 30 && time <= end.Seconds)) continue;
            // An abort for leaving is wrong whatever his line was like, as he hasn't given up. Any
            // other abort is wrong only if his line was whole for more than 11 seconds of the
            // grace time, enough to repeat a lost request.
            if (end.Match.Referee.AbortReason is AbortReason.HomeDisconnected or AbortReason.AwayDisconnected)
                yield return new(end.Seconds, "Somebody has lost a match because he has left, but he hasn't.", $"{player.Name}, {end.Match.Id}");
            else if (player.LongestWhole(end.Seconds - StateGrace, end.Seconds) is > Reaction and var time)
            {
                yield return new(end.Seconds, "Somebody has run out of time though his line was whole.",
                    FormattableString.Invariant($"{player.Name}, {end.Match.Id}, for {time:0.0} s of the last {StateGrace}"));
            }
        }
    }

    /// <summary>Whoever has called his search off is found by nobody, or only for a moment.</summary>
    private IEnumerable<Problem> JudgeWait(MomentWatch.End end)
    {
        // The time before the start shows what he wanted, and the time from the start to the end
        // shows how long he was kept waiting. Friendly matches are left out.
        var begin = evening.Log.SecondsAt(end.Match.StartTime);
        foreach (var player in evening.Players.Where(player => end.Match.SideOf(player.Id) >= 0 && end.Match.Terms.Kind != MatchTerms.FriendlyKind))
        {
            // The latest of these three before the start decides. Whoever calls off and then
            // searches again has "search" here, and is rightly found.
            var last = Entries.LastOrDefault(entry => entry.Who == player.Name && entry.Kind == "does" && entry.Seconds < begin && entry.Gist is "search" or "league" or "call off");
            // A rematch needs no search.
            var hasCome = Entries.Any(entry => entry.Who == player.Name && entry.Kind == "finds" && entry.Text == end.Match.Id);
            // All three must hold: he had called off, his game never found the match, and his line
            // was whole for more than 11 seconds while it ran. A match that ends after 8 seconds
            // is thus no problem.
            if (last?.Text == "call off" && !hasCome && player.LongestWhole(begin, end.Seconds) is > Reaction and var time)
                yield return new(end.Seconds, "Somebody waits for one who has stopped searching.", FormattableString.Invariant($"{time:0.0} s for {player.Name}, {end.Match.Id}"));
        }
    }

    /// <summary>Both see the same one, which is the backend's, and what it has brought.</summary>
    private IEnumerable<Problem> JudgeResult(EveningLog.Entry seen)
    {
        // The text of a result begins with how it went and ends with the match's id. The id must
        // belong to a watched match, and the name to a player of the evening, or First throws.
        var match = evening.Watch.Matches.First(match => seen.Text.EndsWith(match.Id, StringComparison.Ordinal));
        var side = match.SideOf(evening.Players.First(player => player.Name == seen.Who).Id);
        // Side 0 is home and side 1 away, so an away win reads "lost" for side 0 and "won" for
        // side 1. A match without an outcome is "open".
        var known = match.Outcome switch
        {
            MatchOutcome.Void => "void",
            MatchOutcome.Draw => "drawn",
            MatchOutcome.HomeWin => side == 0 ? "won" : "lost",
            MatchOutcome.AwayWin => side == 1 ? "won" : "lost",
            _ => "open",
        };
        if (!seen.Text.StartsWith(known, StringComparison.Ordinal)) yield return new(seen.Seconds, "Somebody sees another result than the backend has.", $"{seen.Who}: {seen.Text}, but it was {known}");
        // The first place from the result on. If that is "play", nothing came between the match
        // and the way home that could have shown him the rewards.
        var place = Entries.FirstOrDefault(entry => entry.Who == seen.Who && entry.Kind == "place" && entry.Seconds >= seen.Seconds)?.Text;
        // Only a match with an arena that isn't void has something to show. A visit to the other
        // computer before the result excuses him, too.
        if (match is { Terms.Arena: not null, Outcome: not MatchOutcome.Void } && place == "play" && !HasVisited(seen.Who, seen.Seconds)) yield return new(seen.Seconds, "Somebody comes home and never sees what his match has brought.", $"{seen}");
    }

    /// <summary>Then he may have heard or seen it at the other computer.</summary>
    private bool HasVisited(string who, double until) =>
        Entries.Any(entry => entry.Who == who && entry.Seconds <= until && entry.Kind == "does" && entry.Text == Evening.Visit);

    /// <summary>What one says and shows in a match comes once, if both stay for it.</summary>
    private IEnumerable<Problem> JudgeTalk()
    {
        // Whoever plays a bot hears nothing of the other one.
        var said = Entries.Where(entry => entry.Kind == "says" && evening.Players.All(player => evening.Watch.LastMeeting(player.Name, entry.Seconds) is not null));
        // The same words from the same speaker can't be told apart in the log, so they are judged
        // together, by how often they were said and heard.
        foreach (var words in said.GroupBy(static entry => (entry.Who, entry.Text)))
        {
            // His own words come back to him, too, as soon as they have arrived.
            var heard = Entries.Where(entry => entry.Kind == "gets"
                && entry.Text.Contains($"{EveningUser.Friend} {words.Key.Who}", StringComparison.Ordinal) && entry.Text.Contains($"\"{words.Key.Text}\"", StringComparison.Ordinal)).ToLookup(entry => entry.Who == words.Key.Who);
            // The lookup splits what was heard: true holds the echoes in the speaker's own game,
            // false what reached the other one.
            var count = heard[false].Count();
            // Who dies before he can say that he has heard it is told again.
            var deaths = Entries.Count(entry => entry.Kind == "does" && entry.Who != words.Key.Who && entry.Text.StartsWith("dies", StringComparison.Ordinal));
            // Words said twice may be heard twice, and three times if the listener has died once.
            // A fourth time is a problem.
            if (count > words.Count() + deaths) yield return new(words.Last().Seconds, "Somebody hears something twice.", $"{words.Key}");
            // Only the sayings that were due must have been heard. If one of two was due, hearing
            // it once is enough.
            if (count < words.Count(IsDue)) yield return new(words.Last().Seconds, "Something that was said isn't heard.", $"{words.Key}");

            bool IsDue(EveningLog.Entry entry)
            {
                // The first echo at or after the saying tells when the backend had it. Without an
                // echo, the time of the saying stands in for it.
                var arrival = heard[true].FirstOrDefault(back => back.Seconds >= entry.Seconds)?.Seconds ?? entry.Seconds;
                // That was an echo of later words: his own scene wasn't there yet.
                if (arrival > entry.Seconds + 16) return false;
                // The speaker has to stay from when he spoke and have a line good enough to send.
                // The listener has to stay from the arrival on, and is excused by any visit to the
                // other computer up to 11 seconds after it.
                return evening.Players.All(player => player.Name == entry.Who ? StaysAfter(player, entry.Seconds) && IsSent(player, entry.Seconds) : StaysAfter(player, arrival) && !HasVisited(player.Name, arrival + Reaction));
            }
        }
    }

    /// <summary>Each use costs one, however often its request was sent.</summary>
    private IEnumerable<Problem> JudgeStickers(EveningPlayer player)
    {
        // Without an entry for the item he has none left.
        var left = evening.World.Items.Of(player.Id).FirstOrDefault(item => item.ItemId == Goods.StickerId(evening.Sticker))?.Count ?? 0;
        var shown = Entries.Count(entry => entry.Kind == "says" && entry.Who == player.Name && entry.Text == evening.Sticker);
        // Each sticker he began with must be either left or shown. If he began with 5, has 3 left
        // and has shown 1, the sum of 4 means that one was taken for nothing. A sum above the
        // start isn't reported here.
        if (left + shown < Evening.Stickers) yield return new(evening.Log.Seconds, "Somebody has lost a sticker.", $"{player.Name} has {left} after {shown}");
    }

    /// <summary>Words are sent three times, every five seconds.</summary>
    private static bool IsSent(EveningPlayer player, double seconds) => player.LongestWhole(seconds, seconds + 15) > 6;

    /// <summary>Long enough in the match to hear it.</summary>
    private bool StaysAfter(EveningPlayer player, double seconds)
    {
        // True holds his moves up to that time, and false the later ones. A death counts as a move
        // out of the match, because its text doesn't begin with "match ".
        var moves = Entries.Where(entry => entry.Who == player.Name && (entry.Kind == "place" || entry.Text.StartsWith("dies", StringComparison.Ordinal))).ToLookup(entry => entry.Seconds <= seconds);
        // His last move must have put him into a match. From then on his line has to be whole for
        // more than 11 seconds before he leaves or dies, or before the log's present end if he
        // does neither.
        return moves[true].LastOrDefault() is { } last && IsInMatch(last)
            && player.LongestWhole(seconds, moves[false].FirstOrDefault(static move => !IsInMatch(move))?.Seconds ?? evening.Log.Seconds) > Reaction;

        static bool IsInMatch(EveningLog.Entry move) => move.Text.StartsWith("match ", StringComparison.Ordinal);
    }

    private IEnumerable<Problem> JudgeBooks()
    {
        foreach (var (i, player) in evening.Players.Index())
        {
            // The other player is at 1 - i, so this holds for an evening of exactly two.
            var (shown, known) = (player.Ask("books"), Books.Of(evening.World, player.Id, evening.Players[1 - i].Id));
            if (shown != known) yield return new(evening.Log.Seconds, "A game doesn't show what the backend has.", $"{player.Name}:\n  {shown}\n  {known}");
            // Coins due are those of the start and the balance of each match. Rewards of 50 with a
            // fee of 20 add 30, and a defeat without rewards takes 20. Matches that are void,
            // still open or played by others add nothing.
            var (coins, due) = (evening.World.Accounts.Get(player.Id).Coins, Evening.Coins + evening.Watch.Matches.Sum(match => Balance(match, player.Id)));
            if (coins != due) yield return new(evening.Log.Seconds, "Somebody's coins don't add up.", $"{player.Name} has {coins} instead of {due}");
        }
    }

    /// <summary>What a match has brought him, without its fee.</summary>
    private static int Balance(HostedMatch match, string account) => match.SideOf(account) < 0 || match.Outcome is null or MatchOutcome.Void
        ? 0
        : (int)match.Seats[match.SideOf(account)].Rewards!.RewardMoney.Sum(static money => money.Value) - match.Terms.Fee;
}
