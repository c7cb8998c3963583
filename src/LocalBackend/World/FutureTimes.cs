namespace Zendria.LocalBackend.World;

/// <summary>
/// What the store holds from a time that hasn't come yet, because the computer's clock was ahead. Whatever waits for that time
/// would wait for as long as the clock was ahead.
/// </summary>
internal sealed class FutureTimes(GameWorld world)
{
    // A clock that stands before this is the one that is wrong.
    private static readonly DateTime s_programMade = File.GetLastWriteTimeUtc(Environment.ProcessPath!);

    /// <summary>Moves it all to the present.</summary>
    public void Correct()
    {
        if (world.Clock.GetUtcNow() < s_programMade) return;
        world.Store.Execute(
            """
            UPDATE packs SET unlock_start = @Now WHERE unlock_start > @Now;
            UPDATE packs SET created_at = @Now WHERE created_at > @Now;
            UPDATE accounts SET seen_at = @Now WHERE seen_at > @Now;
            UPDATE friends SET seen_at = min(seen_at, @Now), last_message_at = min(last_message_at, @Now) WHERE max(seen_at, last_message_at) > @Now;
            UPDATE messages SET sent_at = @Now WHERE sent_at > @Now;
            UPDATE events SET sent_at = @Now WHERE sent_at > @Now;
            UPDATE requests SET created_at = min(created_at, @Now), accepted_at = min(accepted_at, @Now) WHERE max(created_at, coalesce(accepted_at, 0)) > @Now
            """,
            new { world.Now });
        CorrectSeasons();
        world.FutureLeagues.Correct();
    }

    /// <summary>The present round isn't over, whatever a later one has made of it.</summary>
    private void CorrectSeasons()
    {
        var current = world.Rounds.Current;
        // Some computers are hours behind until they have asked for the time.
        var later = current + (world.Rounds.Opening(current + 1) > world.Now + Day ? 1 : 2);
        world.Store.Execute("DELETE FROM groups WHERE round >= @later; UPDATE groups SET settled = 0, place = 0 WHERE round = @current", new { later, current });
    }
}
