namespace Zendria.LocalBackend.Matches;

/// <summary>
/// Who was there when his match ended. A new account costs nothing: with many of them somebody could stay away from all his
/// matches until nobody else finds one, or lose until he is the best of the world.
/// </summary>
public sealed class Attendance(GameWorld world)
{
    private const int MostGivenADay = 5;

    /// <summary>To be called when a match has ended, before it is paid.</summary>
    public void Note(HostedMatch match)
    {
        for (var side = 0; side < 2; side++)
        {
            if (match.Seats[side].IsBot) continue;
            var wasThere = !match.IsGone(side);
            var isLeftAlone = wasThere && match is { Outcome: MatchOutcome.Void, Terms.Arena: not null } && match.IsGone(1 - side);
            world.Store.Execute(
                "UPDATE accounts SET was_there = @wasThere, left_alone_at = CASE WHEN @isLeftAlone THEN @Now ELSE left_alone_at END WHERE id = @Account",
                new { wasThere, isLeftAlone, world.Now, match.Seats[side].Account });
        }
    }

    /// <summary>For an hour, whoever has waited in vain meets only those who were there when their last match ended.</summary>
    public bool MayMeet(string one, string other) => !world.Store.One<bool>(
        """
        SELECT EXISTS (SELECT 1 FROM accounts alone, accounts other WHERE alone.left_alone_at BETWEEN @lately AND @Now AND other.was_there = 0
            AND (alone.id, other.id) IN (VALUES (@one, @other), (@other, @one)))
        """,
        new { lately = world.Now - Hour, world.Now, one, other });

    /// <summary>Counts a win that the opponent has given away.</summary>
    /// <returns>Whether it still brings what others do.</returns>
    public bool TakeGivenWin(string account) => world.Store.One<int>(
        "UPDATE accounts SET given_wins = CASE given_on WHEN @Today THEN given_wins ELSE 0 END + 1, given_on = @Today WHERE id = @account RETURNING given_wins",
        new { world.Today, account }) <= MostGivenADay;
}
