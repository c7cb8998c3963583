namespace Zendria.LocalBackend.Bots;

/// <summary>
/// The strongest bots keep up with the best user, or he would have won the world ranking for good. Each morning they begin around
/// him, so that a good evening can bring the first place. It is only what they show: whom they meet and how they play goes by their own rating.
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

    /// <summary>Asked for every bot of a list, but read once a day.</summary>
    private int FindBestRating()
    {
        var today = world.Today;
        if (today == _day) return _bestRating;
        world.Store.OnFailure(() => _day = 0);
        (_day, _bestRating) = (today, world.Store.BestRating(today));
        return _bestRating;
    }
}
