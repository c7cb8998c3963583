using Zendria.Core.Simulation;

namespace Zendria.LocalBackend.Matches;

/// <summary>
/// Who was there when his match ended. A new account costs nothing: with many of them somebody could stay away from all his
/// matches until nobody else finds one, or lose until he is the best of the world.
/// </summary>
public sealed class Attendance(GameWorld world)
{
    private const int MostGivenADay = 5;

    /// <summary>One match of a turn makes somebody who was there, so a patient crowd could go on for ever.</summary>
    private const int MostWaitsAnHour = 2;

    /// <summary>Seconds. Games that search ask every second, come at once, and give up after ten.</summary>
    private const int LongestArrival = 9;

    /// <summary>From the search to the pitch, on a slow computer.</summary>
    private const int LongestWay = 20;

    private long Lately => world.Now - Hour;

    /// <summary>To be called when a match has ended, before it is paid. Friends can make as many as they like among themselves, so those tell nothing.</summary>
    public void Note(HostedMatch match)
    {
        if (match.Terms.Kind == MatchTerms.FriendlyKind) return;
        var isVoid = match.Outcome == MatchOutcome.Void;
        foreach (var (side, seat) in match.Seats.Index())
        {
            if (seat.IsBot) continue;
            var wasAway = WasAway(match, side);
            var hasWaited = isVoid && match.Terms.Arena != null && !wasAway && !match.Seats[1 - side].IsBot && WasAway(match, 1 - side);
            // Who hasn't played has shown nothing good yet.
            world.Store.Execute(
                "UPDATE accounts SET was_there = CASE WHEN @wasAway THEN 0 WHEN @isVoid THEN was_there ELSE 1 END WHERE id = @Account",
                new { wasAway, isVoid, seat.Account });
            if (hasWaited) NoteWait(seat.Account);
        }
    }

    /// <summary>For an hour, whoever has waited in vain, or won for nothing, meets only those who were there when their last match ended. After the second time he meets no users.</summary>
    public bool MayMeet(string one, string other) => !world.Store.One<bool>(
        """
        SELECT EXISTS (SELECT 1 FROM accounts alone JOIN accounts other ON other.id = CASE alone.id WHEN @one THEN @other ELSE @one END
            WHERE alone.id IN (@one, @other) AND alone.left_alone_at BETWEEN @Lately AND @Now AND (other.was_there = 0 OR alone.left_alone >= @MostWaitsAnHour))
        """,
        new { Lately, world.Now, one, other, MostWaitsAnHour });

    /// <summary>Counts a win that the opponent has given away.</summary>
    /// <returns>Whether it still brings what others do.</returns>
    public bool TakeGivenWin(string account)
    {
        var count = world.Store.One<int>(
            "UPDATE accounts SET given_wins = CASE given_on WHEN @Today THEN given_wins ELSE 0 END + 1, given_on = @Today WHERE id = @account RETURNING given_wins",
            new { world.Today, account });
        if (count <= MostGivenADay) return true;
        // He has played for nothing, and a crowd that leaves after a turn could let him do so all evening.
        NoteWait(account);
        return false;
    }

    /// <summary>Somebody has waited in vain for an opponent, or won for nothing.</summary>
    private void NoteWait(string account) => world.Store.Execute(
        "UPDATE accounts SET left_alone = CASE WHEN left_alone_at BETWEEN @Lately AND @Now THEN left_alone ELSE 0 END + 1, left_alone_at = @Now WHERE id = @account",
        new { Lately, world.Now, account });

    /// <summary>Before the first turn it isn't he who gives up waiting that was away, but whoever hasn't come.</summary>
    private bool WasAway(HostedMatch match, int side) => match.Outcome == MatchOutcome.Void && (HasNotCome(match, 0) || HasNotCome(match, 1))
        ? HasNotCome(match, side)
        : match.IsGone(side);

    private bool HasNotCome(HostedMatch match, int side)
    {
        var (own, other) = (match.Referee[side].ConfirmedState, match.Referee[1 - side].ConfirmedState);
        var seconds = (world.Now.ToUtc() - match.StartTime).TotalSeconds;
        return own is null ? seconds >= LongestArrival : own == MatchState.NotStarted && other > own && seconds >= LongestWay;
    }
}
