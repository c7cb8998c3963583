namespace Zendria.LocalBackend.Leagues;

/// <summary>Leagues of a time that hasn't come yet: see <see cref="FutureTimes"/>.</summary>
internal sealed class FutureLeagues(GameWorld world)
{
    /// <summary>Those that nobody has joined are opened again when their day comes. The others go on from here, or are over.</summary>
    public void Correct() => world.Store.Execute(
        """
        CREATE TEMP TABLE early AS SELECT id, CASE settled WHEN 1 THEN ends_at ELSE registration_from END - @Now AS lead,
            creator IS NULL AND NOT EXISTS (SELECT 1 FROM league_members JOIN accounts ON accounts.id = account WHERE league = leagues.id AND person = 0) AS is_empty
            FROM leagues WHERE CASE settled WHEN 1 THEN ends_at ELSE registration_from END > @Now;
        DELETE FROM league_members WHERE league IN (SELECT id FROM early WHERE is_empty);
        DELETE FROM leagues WHERE id IN (SELECT id FROM early WHERE is_empty);
        UPDATE league_members SET joined_at = joined_at - lead FROM early WHERE league = early.id;
        UPDATE leagues SET registration_from = registration_from - lead, registration_to = registration_to - lead, ends_at = ends_at - lead
            FROM early WHERE leagues.id = early.id;
        DROP TABLE early;
        UPDATE league_members SET joined_at = @Now WHERE joined_at > @Now AND account IN (SELECT id FROM accounts WHERE person = 0)
        """,
        new { world.Now });
}
