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
        if (world.LeagueRegister.HasPlace(quick: true, from: world.Now + LeastTime, to: Start)) return;
        var (name, texts) = ChooseName();
        if (!Reopen(name, texts)) Create(name, texts);
    }

    /// <summary>In turn: whoever sees the next one doesn't take it for the last, whose time is up.</summary>
    private (string Name, string Texts) ChooseName()
    {
        var last = world.Store.Find<string>("SELECT name FROM leagues WHERE quick = 1 ORDER BY registration_from DESC LIMIT 1");
        var about = Data.Names[(Data.Names.FindIndex(about => about[0] == last) + 1) % Data.Names.Count];
        return (about[0], about[1]);
    }

    /// <summary>One that began without users is seen by nobody and serves again. Otherwise bots would play a hundred a day among themselves.</summary>
    private bool Reopen(string name, string texts) => world.Store.Execute(
        """
        UPDATE leagues SET name = @name, texts = @texts, registration_from = @Now, registration_to = @Start, ends_at = @End WHERE id = (
            SELECT id FROM leagues WHERE settled = 0 AND quick = 1 AND registration_to <= @Now AND NOT EXISTS (
                SELECT 1 FROM league_members JOIN accounts ON accounts.id = account WHERE league = leagues.id AND person = 0) LIMIT 1)
        """,
        new { name, texts, world.Now, Start, End }) > 0;

    private void Create(string name, string texts)
    {
        var league = new League
        {
            Name = name, Texts = texts, Players = world.Data.League.Players, Fee = Data.Fee, Pot = Data.Pot, Quick = true,
            RegistrationFrom = world.Now, RegistrationTo = Start, EndsAt = End,
        };
        world.LeagueRegister.Open(league, world.Data.League.Bots);
    }
}
