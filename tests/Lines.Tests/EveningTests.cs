/*
 * Plays three scripted games between two clients, 0 and 1, and expects each run to report nothing.
 * A plan fixes the seed and the game time, then pins deeds and line faults to moments of the game,
 * so what a test checks lies in how those moments follow each other. An Evening takes the plan,
 * Run plays it and returns its findings, and only then does the log hold the entries to look up.
 */
using Zendria.Support.Lines;

namespace Zendria.Lines.Tests;

/// <summary>Two whole games over bad lines, as <c>bench lines</c> plays them by the thousand. These few moments stand for what it has found.</summary>
public sealed class EveningTests
{
    [Fact]
    public void Two_people_agree_on_penalties_and_a_rematch_and_lose_nothing_though_their_lines_break()
    {
        // Client 1 says his first yes at 23, after the stall that begins at 20, while client 0 has
        // said his at 1, long before it.
        EveningPlan plan = new(Seed: 1, GameTime: 5,
        [
            new Deed(0, new(Moment.Home, 1, 0), "search", "0"),
            new Deed(1, new(Moment.Home, 1, 0), "search", "0"),
            // The backend takes a sticker, and the game never hears of it. The next one it counts itself.
            new Fault(0, new(Moment.Turn, 1, 0.5), Way.Down, Trouble.Drops, 16),
            new Deed(0, new(Moment.Turn, 1, 0.8), "sticker"),
            new Deed(0, new(Moment.Over, 1, 1), "yes"),
            new Deed(0, new(Moment.Over, 1, 2), "sticker"),
            new Fault(0, new(Moment.Over, 1, 20), Way.Both, Trouble.Stalls, 8),
            new Deed(1, new(Moment.Over, 1, 23), "yes"),
            new Deed(0, new(Moment.Over, 2, 10), "yes"),
            new Fault(1, new(Moment.Rematch, 1, 0), Way.Down, Trouble.Breaks, 2),
            new Deed(1, new(Moment.Rematch, 1, 1), "yes"),
        ]);
        // Disposed when the test ends, even if the assertion fails.
        using var evening = new Evening(plan);
        // Assert.Empty prints what it finds, so a failure shows what Run returned.
        Assert.Empty(evening.Run());
    }

    [Fact]
    public void A_game_that_dies_is_back_in_its_match_and_a_closed_one_stays_out_though_the_line_still_brings_their_words()
    {
        // Both faults at turn 2 begin at 1, ahead of the death at 3 and the start at 4. The close
        // at turn 4 likewise follows a stall.
        EveningPlan plan = new(Seed: 1, GameTime: 15,
        [
            new Deed(0, new(Moment.Home, 1, 0), "search", "0"),
            new Deed(1, new(Moment.Home, 1, 0), "search", "0"),
            new Fault(0, new(Moment.Turn, 2, 1), Way.Both, Trouble.Stalls, 7),
            new Fault(0, new(Moment.Turn, 2, 1), Way.Both, Trouble.Slow, 15, 3),
            new Deed(0, new(Moment.Turn, 2, 3), "die"),
            new Deed(0, new(Moment.Turn, 2, 4), "start"),
            new Fault(0, new(Moment.Turn, 4, 1), Way.Both, Trouble.Stalls, 8),
            new Deed(0, new(Moment.Turn, 4, 2), "close"),
            new Deed(0, new(Moment.Turn, 4, 7), "start"),
        ]);
        using var evening = new Evening(plan);
        Assert.Empty(evening.Run());
    }

    [Fact]
    public void Whoever_was_away_when_his_match_ended_reads_how_it_went_though_his_dead_game_still_speaks_before_he_is_back()
    {
        // Client 1 leaves at the same moment, 11, at which client 0 dies, and client 0 starts
        // again only at 30. So the match ends while he is away.
        EveningPlan plan = new(Seed: 1, GameTime: 15,
        [
            new Deed(0, new(Moment.Home, 1, 0), "search", "0"),
            new Deed(1, new(Moment.Home, 1, 0), "search", "0"),
            new Fault(0, new(Moment.Turn, 2, 0), Way.Both, Trouble.Drops, 14),
            new Deed(0, new(Moment.Turn, 2, 11), "die"),
            new Deed(1, new(Moment.Turn, 2, 11), "leave"),
            new Deed(0, new(Moment.Turn, 2, 30), "start"),
        ]);
        using var evening = new Evening(plan);
        Assert.Empty(evening.Run());
        // An empty result wouldn't show that he was told, so the log must hold the very sentence.
        Assert.Contains(evening.Log.Entries, static entry => entry is { Who: "A", Kind: "reads", Text: "The other team left your last match, so you won it. | OK" });
    }
}
