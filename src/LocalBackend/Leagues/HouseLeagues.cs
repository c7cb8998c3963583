namespace Zendria.LocalBackend.Leagues;

/// <summary>Every day the house opens a league, so that there is always one to join, one to play and one to look back at. When users have filled it, another one opens.</summary>
public sealed class HouseLeagues(GameWorld world)
{
    /// <summary>Those that would still be shown had somebody looked every day.</summary>
    private const int DaysBack = 5;

    private long _lastDay;

    private WorldData.LeagueData Data => world.Data.League;

    private List<long> Days => world.Store.List<long>("SELECT registration_from / @Day FROM leagues WHERE creator IS NULL AND quick = 0", new { Day });

    public void Open()
    {
        var today = world.Today;
        if (today != _lastDay) OpenMissing(today);
        else if (!world.LeagueRegister.HasPlace(quick: false, from: world.Now + 1, to: long.MaxValue))
            Open(today, Data.MoreNames[Days.Count(day => day == today) % Data.MoreNames.Count]);
    }

    private void OpenMissing(long today)
    {
        var days = Days;
        for (var day = today - DaysBack; day <= today; day++)
        {
            if (!days.Contains(day)) Open(day, Data.Names[(int)(day % Data.Names.Count)]);
        }
        _lastDay = today;
        world.Store.OnFailure(() => _lastDay = 0);
    }

    private void Open(long day, List<string> about)
    {
        var from = day * Day;
        var playFrom = from + (Data.RegistrationHours * Hour);
        var league = new League
        {
            Name = about[0], Texts = about[1], Players = Data.Players, Fee = Data.Fee, Pot = Data.Pot,
            RegistrationFrom = from, RegistrationTo = playFrom, EndsAt = playFrom + (Data.PlayHours * Hour),
        };
        world.LeagueRegister.Open(league, Data.Bots);
    }
}
