using Zendria.Core.Records.Competition;

namespace Zendria.LocalBackend.World;

/// <summary>In each round the members of a group, all of one division, earn coins against each other.</summary>
public sealed class Groups(GameWorld world)
{
    private Rounds Rounds => world.Rounds;

    /// <summary>The account's group of this round.</summary>
    public Group Of(Account account)
    {
        var group = Show(Rounds.Current, Enter(account));
        group.LastPlace = world.Store.Find<int>(
            "SELECT place FROM groups WHERE account = @Id AND round < @Current ORDER BY round DESC LIMIT 1", new { account.Id, Rounds.Current });
        return group;
    }

    /// <summary>Who comes for the first time in a round joins a group, after his last season is settled.</summary>
    public GroupPlace Enter(Account account)
    {
        if (Find(Rounds.Current, account.Id) is { } place) return place;
        world.Seasons.Finish(account);
        return Join(Rounds.Current, account);
    }

    /// <summary>The group in which somebody is already; none for an account that hasn't played this round.</summary>
    public Group? Find(Account account) =>
        (account.IsBot ? FindBot(account) : Find(Rounds.Current, account.Id)) is { } place ? Show(Rounds.Current, place) : null;

    /// <summary>Counts what a match has paid. A loss counts as a match with nothing earned.</summary>
    public void Earn(Account account, int coins)
    {
        if (world.Now >= Rounds.Closing(Rounds.Current)) return;
        Enter(account);
        world.Store.Execute(
            "UPDATE groups SET coins = coins + @coins, matches = matches + 1 WHERE account = @Id AND +round = @Current",
            new { coins, Rounds.Current, account.Id });
    }

    /// <summary>The final table of an earlier round, best first.</summary>
    public List<VorizaUserScore> Table(long round, GroupPlace place) => Show(round, place).UserScores!;

    /// <summary>The client looks for a group's id under a second name.</summary>
    public static JObject ToJson(Group group)
    {
        var json = (JObject)RecordJson.ToToken(group);
        json["id"] = group.Id;
        return json;
    }

    private Group Show(long round, GroupPlace place)
    {
        var group = new Group
        {
            Id = $"g{round}-{place.Division}-{place.Nr}",
            DivisionId = place.Division,
            OpeningTime = Rounds.Opening(round).ToUtc(),
            ClosingTime = Rounds.Closing(round).ToUtc(),
            DownTime = Rounds.Pause,
            GroupRewards = world.Ladder.Divisions[place.Division].RewardLimits,
            UserScores = [.. Members(round, place)],
        };
        VorizaUserScore.Rank(group.UserScores);
        return group;
    }

    // The plus makes the store look for the account: by the round it would read through everybody.
    private GroupPlace? Find(long round, string account) => world.Store.Find<GroupPlace>(
        "SELECT division, nr FROM groups WHERE account = @account AND +round = @round", new { round, account });

    private GroupPlace Join(long round, Account account)
    {
        var last = world.Store.Find<GroupPlace>(
            "SELECT division, nr, count(*) AS members FROM groups WHERE round = @round AND division = @Division GROUP BY nr ORDER BY nr DESC LIMIT 1",
            new { round, account.Division });
        var nr = last is null ? 0 : last.Members < world.Data.Round.Places ? last.Nr : last.Nr + 1;
        world.Store.Execute(
            "INSERT INTO groups (round, division, nr, account) VALUES (@round, @Division, @nr, @Id)", new { round, account.Division, nr, account.Id });
        return new() { Division = account.Division, Nr = nr };
    }

    private IEnumerable<VorizaUserScore> Members(long round, GroupPlace place)
    {
        var accounts = world.Store.List<Member>(
            "SELECT account, coins FROM groups WHERE round = @round AND division = @Division AND nr = @Nr", new { round, place.Division, place.Nr });
        return accounts.Select(member => Score(world.Accounts.Get(member.Account), member.Coins))
            .Concat(Bots(round, place, accounts.Count).Select(bot => Score(bot, Earned(round, bot))));
    }

    /// <summary>Bots take the places that users leave. The groups of a division take them in turn, so that everybody has one.</summary>
    private IEnumerable<Account> Bots(long round, GroupPlace place, int accounts)
    {
        var bots = world.Store.List<Account>("SELECT * FROM accounts WHERE person > 0 AND division = @Division", new { place.Division })
            .OrderBy(bot => world.Dice.Roll("group", round, bot.BotNumber)).ToList();
        var places = world.Data.Round.Places;
        return Enumerable.Range(accounts, places - accounts).Select(i => bots[((place.Nr * places) + i) % bots.Count]);
    }

    private GroupPlace? FindBot(Account bot)
    {
        var groups = Enumerable.Range(0, 2).Select(nr => new GroupPlace { Division = bot.Division, Nr = nr });
        return groups.FirstOrDefault(group => Members(Rounds.Current, group).Any(score => score.UserId == bot.Id));
    }

    private VorizaUserScore Score(Account account, int coins)
    {
        var score = world.Accounts.Score(account);
        (score.RatingOrigin, score.Rating, score.Score) = (RatingOrigin.GroupScoreCoinsProfit, coins, coins);
        return score;
    }

    /// <summary>What a bot has earned by now.</summary>
    private int Earned(long round, Account bot)
    {
        var (opening, closing) = (Rounds.Opening(round), Rounds.Closing(round));
        var gone = Math.Clamp((world.Now - opening) / (double)(closing - opening), 0, 1);
        var best = world.Data.Divisions[bot.Division].Coins;
        return (int)(best * Math.Pow(world.Dice.Roll("season", round, bot.BotNumber), 1.5) * gone / 5) * 5;
    }

    private sealed class Member
    {
        public string Account { get; init; } = "";
        public int Coins { get; init; }
    }
}
