namespace Zendria.LocalBackend.World;

/// <summary>Rounds of a few days in which a group of one division earns coins against each other.</summary>
public sealed class Groups(GameWorld world)
{
    private const long Hour = 3_600_000;

    private WorldData.RoundData Data => world.Data.Round;

    private long First => new DateTimeOffset(Data.First, TimeSpan.Zero).ToUnixTimeMilliseconds();

    private long Round => (world.Now - First) / (Data.Hours * Hour);

    /// <summary>The account's group of this round. Who looks for the first time joins one.</summary>
    public Group Of(Account account)
    {
        var round = Round;
        var place = Find(round, account.Id) ?? Join(round, account);
        var (opening, closing) = Times(round);
        var group = new Group
        {
            Id = $"g{round}-{place.Division}-{place.Nr}",
            DivisionId = place.Division,
            OpeningTime = opening.ToUtc(),
            ClosingTime = closing.ToUtc(),
            DownTime = Data.PauseHours * Hour,
            GroupRewards = world.Ladder.Divisions[place.Division].RewardLimits,
            UserScores = [.. Members(round, place)],
        };
        VorizaUserScore.Rank(group.UserScores);
        return group;
    }

    /// <summary>Counts what an account has won, unless the round is over.</summary>
    public void Earn(Account account, int coins)
    {
        var round = Round;
        if (world.Now >= Times(round).Closing) return;
        if (Find(round, account.Id) is null) Join(round, account);
        world.Store.Execute("UPDATE groups SET coins = coins + @coins WHERE round = @round AND account = @Id", new { coins, round, account.Id });
    }

    /// <summary>The client looks for a group's id under a second name.</summary>
    public static JObject ToJson(Group group)
    {
        var json = (JObject)RecordJson.ToToken(group);
        json["id"] = group.Id;
        return json;
    }

    private (long Opening, long Closing) Times(long round)
    {
        var opening = First + (round * Data.Hours * Hour);
        return (opening, opening + ((Data.Hours - Data.PauseHours) * Hour));
    }

    private Place? Find(long round, string account) => world.Store.Find<Place>(
        "SELECT division, nr FROM groups WHERE round = @round AND account = @account", new { round, account });

    private Place Join(long round, Account account)
    {
        var last = world.Store.Find<Place>(
            "SELECT division, nr, count(*) AS members FROM groups WHERE round = @round AND division = @Division GROUP BY nr ORDER BY nr DESC LIMIT 1",
            new { round, account.Division });
        var nr = last is null ? 0 : last.Members < Data.Places ? last.Nr : last.Nr + 1;
        world.Store.Execute(
            "INSERT INTO groups (round, division, nr, account) VALUES (@round, @Division, @nr, @Id)", new { round, account.Division, nr, account.Id });
        return new() { Division = account.Division, Nr = nr };
    }

    /// <summary>Persons take the places that accounts leave.</summary>
    private IEnumerable<VorizaUserScore> Members(long round, Place place)
    {
        var accounts = world.Store.List<Member>(
            "SELECT account, coins FROM groups WHERE round = @round AND division = @Division AND nr = @Nr", new { round, place.Division, place.Nr });
        var persons = world.Store.List<Account>("SELECT * FROM accounts WHERE person > 0 AND division = @Division", new { place.Division })
            .OrderBy(person => world.Dice.Roll("group", round, place.Nr, person.Person))
            .Take(Data.Places - accounts.Count);
        return accounts.Select(member => Score(world.Accounts.Get(member.Account), member.Coins))
            .Concat(persons.Select(person => Score(person, Earned(round, person))));
    }

    private VorizaUserScore Score(Account account, int coins)
    {
        var score = world.Accounts.Score(account);
        (score.RatingOrigin, score.Rating, score.Score) = (RatingOrigin.GroupScoreCoinsProfit, coins, coins);
        return score;
    }

    /// <summary>What a person has earned by now.</summary>
    private int Earned(long round, Account person)
    {
        var (opening, closing) = Times(round);
        var gone = Math.Clamp((world.Now - opening) / (double)(closing - opening), 0, 1);
        var best = world.Data.Divisions[person.Division].Coins;
        return (int)(best * Math.Pow(world.Dice.Roll("season", round, person.Person), 1.5) * gone / 5) * 5;
    }

    private sealed class Place
    {
        public int Division { get; init; }
        public int Nr { get; init; }
        public int Members { get; init; }
    }

    private sealed class Member
    {
        public string Account { get; init; } = "";
        public int Coins { get; init; }
    }
}
