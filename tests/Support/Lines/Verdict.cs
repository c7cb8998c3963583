using Zendria.Core.Records.Matches;
using Zendria.LocalBackend.Matches;

namespace Zendria.Support.Lines;

/// <summary>What must hold once all lines are whole again, and some time has passed.</summary>
internal static class Verdict
{
    public static IEnumerable<Problem> Of(Evening evening, bool isOver)
    {
        foreach (var entry in evening.Log.Entries.Where(static entry => entry.Kind == "exception")) yield return new(entry.Seconds, $"Something has thrown: {entry.Text.Split('\n')[0]}", entry.Text);
        foreach (var problem in evening.Watch.Stages.Where(static stage => stage.State == MatchState.MatchAborted).SelectMany(stage => JudgeAbort(evening, stage))) yield return problem;
        if (!isOver)
        {
            yield return new(evening.Log.Seconds, "Somebody waits for ever.", string.Join(", ", evening.Players.Select(static player => player.Place)));
            yield break;
        }
        foreach (var (i, player) in evening.Players.Index())
        {
            var (shown, known) = (player.Ask("books"), Books.Of(evening.World, player.Id, evening.Players[1 - i].Id));
            if (shown != known) yield return new(evening.Log.Seconds, "A game doesn't show what the backend has.", $"{(i == 0 ? "A" : "B")}:\n  {shown}\n  {known}");
        }
    }

    /// <summary>Only the user himself gives a match up, and only silence makes him run out of time.</summary>
    private static IEnumerable<Problem> JudgeAbort(Evening evening, MomentWatch.Stage end)
    {
        foreach (var (i, player) in evening.Players.Index())
        {
            var side = end.Match.SideOf(player.Id);
            if (!end.Match.IsGone(side) || end.Match.Outcome == MatchOutcome.Void) continue;
            var begin = evening.Watch.Stages.First(stage => stage.Match == end.Match).Seconds;
            if (player.GivesUp.Exists(time => time >= begin - 30 && time <= end.Seconds)) continue;
            var name = i == 0 ? "A" : "B";
            if (end.Match.Referee.AbortReason is AbortReason.HomeDisconnected or AbortReason.AwayDisconnected)
                yield return new(end.Seconds, "Somebody has lost a match because he has left, but he hasn't.", $"{name}, {end.Match.Id}");
            else if (player.LongestWhole(end.Seconds - StateGrace, end.Seconds) is > Reaction and var time)
                yield return new(end.Seconds, "Somebody has run out of time though his line was whole.",
                    FormattableString.Invariant($"{name}, {end.Match.Id}, for {time:0.0} s of the last {StateGrace}"));
        }
    }

    /// <summary>Seconds that the backend waits for a late answer.</summary>
    private const int StateGrace = Core.Referee.StateLengths.Grace;

    /// <summary>Seconds. A request that got lost is repeated after ten.</summary>
    private const double Reaction = 11;
}
