namespace Zendria.LocalBackend.World;

/// <summary>
/// The strongest bots keep up with the best account, or it would have won the world ranking for good. Each morning they begin around
/// it, so that a good evening can bring the first place. It is only what they show: whom they meet and how they play goes by their own rating.
/// </summary>
public sealed class TopBots(GameWorld world)
{
    /// <summary>The later a bot was made, the stronger he is.</summary>
    private readonly int _strongest = world.Store.One<int>("SELECT max(person) FROM accounts");

    private long _day;
    private int _bestRating;

    private WorldData.BotsData Data => world.Data.Bots;

    /// <returns>What a bot needs to keep up; 0 when he doesn't try.</returns>
    public int Rating(Account bot)
    {
        var place = _strongest - bot.BotNumber;
        return place < Data.TopBots ? FindBestRating() + Data.TopBotsLead - (place * Data.TopBotsGap) : 0;
    }

    /// <summary>The best account's, as it was when somebody first looked today.</summary>
    private int FindBestRating()
    {
        var today = world.Today;
        if (today == _day) return _bestRating;
        var name = $"best-rating-{today}";
        world.Store.Execute("DELETE FROM meta WHERE name LIKE 'best-rating-%' AND name <> @name", new { name });
        world.Store.Execute("INSERT OR IGNORE INTO meta SELECT @name, coalesce(max(rating), 0) FROM accounts WHERE person = 0", new { name });
        world.Store.OnFailure(() => _day = 0);
        (_day, _bestRating) = (today, world.Store.One<int>("SELECT value FROM meta WHERE name = @name", new { name }));
        return _bestRating;
    }
}
