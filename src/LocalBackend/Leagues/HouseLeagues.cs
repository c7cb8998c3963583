namespace Zendria.LocalBackend.Leagues;

/// <summary>Every day the house opens a league, so that there is always one to join, one to play and one to look back at.</summary>
public sealed class HouseLeagues(GameWorld world)
{
    /// <summary>Those that would still be shown had somebody looked every day.</summary>
    private const int DaysBack = 5;

    private long _lastDay;

    private WorldData.LeagueData Data => world.Data.League;

    public void Open()
    {
        var today = world.Today;
        if (today == _lastDay) return;
        var days = world.Store.List<long>("SELECT registration_from / @Day FROM leagues WHERE creator IS NULL AND quick = 0", new { Day }).ToHashSet();
        for (var day = today - DaysBack; day <= today; day++)
        {
            if (!days.Contains(day)) Open(day);
        }
        _lastDay = today;
        world.Store.OnFailure(() => _lastDay = 0);
    }

    private void Open(long day)
    {
        var about = Data.Names[(int)(day % Data.Names.Count)];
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
