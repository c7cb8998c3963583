namespace Zendria.LocalBackend.Leagues;

/// <summary>Whoever comes by, at whatever hour, finds a league of the house that has a place for him and begins within minutes.</summary>
public sealed class QuickLeagues(GameWorld world)
{
    /// <summary>To read what it is about, and to join.</summary>
    private const long LeastTime = 30 * Second;

    private WorldData.QuickLeagueData Data => world.Data.League.Quick;

    private long Start => world.Now + (Data.Minutes * Minute);

    private long End => Start + (Data.PlayMinutes * Minute);

    public void Open()
    {
        if (!IsOneOpen() && !Postpone()) Create();
    }

    private bool IsOneOpen() => world.Store.One<bool>(
        """
        SELECT EXISTS (SELECT 1 FROM leagues WHERE settled = 0 AND quick = 1 AND registration_to BETWEEN @soon AND @Start
            AND players > (SELECT count(*) FROM league_members WHERE league = leagues.id))
        """,
        new { soon = world.Now + LeastTime, Start });

    /// <summary>A league waits until somebody joins it. Otherwise bots would play a hundred a day among themselves.</summary>
    private bool Postpone() => world.Store.Execute(
        """
        UPDATE leagues SET registration_from = @Now, registration_to = @Start, ends_at = @End WHERE id = (
            SELECT id FROM leagues WHERE settled = 0 AND quick = 1 AND NOT EXISTS (
                SELECT 1 FROM league_members JOIN accounts ON accounts.id = account WHERE league = leagues.id AND person = 0) LIMIT 1)
        """,
        new { world.Now, Start, End }) > 0;

    private void Create()
    {
        var about = Data.Names[Random.Shared.Next(Data.Names.Count)];
        var league = new League
        {
            Name = about[0], Texts = about[1], Players = world.Data.League.Players, Fee = Data.Fee, Pot = Data.Pot, Quick = true,
            RegistrationFrom = world.Now, RegistrationTo = Start, EndsAt = End,
        };
        world.LeagueRegister.Open(league, world.Data.League.Bots);
    }
}
