/*
 * Reads and writes the rows of the accounts table, and turns them into the records that the client
 * gets. The finders load a row as an Account; Add and Book write straight to the store by SQL. The
 * other methods take an Account that is already loaded and fill up what its row doesn't hold from
 * the world's friends, leagues, packs, presence and bots. Book works by id and leaves loaded
 * objects as they are, so whoever shows a balance after it has to load the account again.
 */
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

/// <summary>Finds, adds and keeps accounts, and shows them as the client knows them.</summary>
public sealed class Accounts(GameWorld world)
{
    /// <summary>
    /// Stands in the SQL text of Search as its LIMIT. As users are sorted before bots, the limit
    /// cuts bots first: of 25 users and 40 bots that match, all 25 users and 5 bots are returned.
    /// </summary>
    private const int MostFound = 30;

    /// <summary>
    /// The names after @ are properties of Account, so renaming one there breaks this text only
    /// when it runs. The person column takes BotNumber, 0 for a user, and queries tell users from
    /// bots by that. Properties that aren't listed, such as Social, RenamedAt, LastWinPack and
    /// TutorialDone, aren't written here even if the caller has set them.
    /// </summary>
    private const string Insert =
        """
        INSERT INTO accounts (id, person, username, pass_hash, email, name, last_name, guest, team, formation, look,
            coins, bonds, rating, max_rating, wins, draws, losses, xp, division, created_at, seen_at)
        VALUES (@Id, @BotNumber, @Username, @PassHash, @Email, @Name, @LastName, @Guest, @Team, @Formation, @Look,
            @Coins, @Bonds, @Rating, @MaxRating, @Wins, @Draws, @Losses, @Xp, @Division, @CreatedAt, @SeenAt)
        """;

    /// <summary>
    /// Null when no row has this id, for callers to whom that is an ordinary answer.
    /// </summary>
    public Account? Find(string id) => world.Store.Find<Account>("SELECT * FROM accounts WHERE id = @id", new { id });

    /// <summary>
    /// For ids that must exist: a missing account ends the request with a refusal instead of a null
    /// further on.
    /// </summary>
    public Account Get(string id) => Find(id) ?? throw new RefusedException("There is no such player.");

    /// <summary>
    /// Compares the whole name, where Search is content with a part of it. An account without a
    /// username isn't found here, because NULL equals nothing in SQL.
    /// </summary>
    public Account? FindByUsername(string username) =>
        world.Store.Find<Account>("SELECT * FROM accounts WHERE username = @username", new { username });

    /// <summary>Everybody else whose shown or log-in name, or whose team's, holds the text.</summary>
    public List<SimpleUser> Search(string text, string account)
    {
        // Not LIKE, which takes some letters for signs.
        const string holds = "instr(lower(name), lower(@text)) OR instr(lower(username), lower(@text)) OR instr(lower(team_name), lower(@text))";
        // People before bots: only the first ones are shown, and whoever looks for a friend would miss him.
        return world.Store
            .List<Account>($"SELECT * FROM accounts WHERE id <> @account AND ({holds}) ORDER BY person > 0, name COLLATE NOCASE LIMIT {MostFound}", new { account, text })
            .ConvertAll(Summary);
    }

    public void Add(Account account)
    {
        // Replaces whatever times the caller has set, and has to come before the insert, which
        // reads both from the object.
        account.CreatedAt = account.SeenAt = world.Now;
        world.Store.Execute(Insert, account);
    }

    /// <summary>An amount may be negative. Refused when the account can't pay it.</summary>
    public void Book(string id, int coins, int bonds = 0)
    {
        // Test and change are one statement, so no other booking can come between them, and coins
        // and bonds change together or not at all. With 100 coins, a booking of -150 would leave
        // -50: the condition fails and no row changes.
        var paid = world.Store.Execute(
            "UPDATE accounts SET coins = coins + @coins, bonds = bonds + @bonds WHERE id = @id AND coins + @coins >= 0 AND bonds + @bonds >= 0",
            new { id, coins, bonds });
        // An unknown id changes no row either, and ends in the same refusal.
        if (paid == 0) throw new RefusedException("You don't have enough money.");
    }

    /// <summary>The account as its own user sees it.</summary>
    public VorizaUser Whole(Account account, string group) => new()
    {
        ID = account.Id,
        Name = account.Name,
        LastName = account.LastName,
        Username = account.Username ?? account.Name,
        Email = account.Email ?? "",
        LinkedWithFacebook = account.Social != null,
        Guest = account.Guest,
        Online = true,
        Friends = world.Friends.Of(account.Id),
        FriendRequests = world.Friends.Asking(account.Id),
        SendRequests = world.Friends.Asked(account.Id),
        TeamFormation = account.Formation,
        UserTeam = account.Team,
        Privateleagues = world.LeagueRecords.Summaries(world.LeagueRegister.Of(account.Id)),
        GroupId = group,
        CardPacks = world.Packs.Of(account.Id),
        LastWinCount = account.LastWinPack,
        TeamNameChangeTime = account.RenamedAt?.ToUtc() ?? DateTime.MinValue,
    };

    /// <summary>The account as others see it in full: what is private stays out.</summary>
    public VorizaUser Public(Account account, string group) => new()
    {
        ID = account.Id,
        Name = account.Name,
        LastName = account.LastName,
        Username = account.Username ?? account.Name,
        Email = "",
        Guest = account.Guest,
        Bot = account.IsBot,
        Online = world.Presence.IsOnline(account),
        Friends = [],
        TeamFormation = account.Formation,
        UserTeam = account.Team,
        Privateleagues = world.LeagueRecords.Summaries(world.LeagueRegister.Of(account.Id)),
        GroupId = group,
        CardPacks = [],
    };

    /// <summary>The account in a line, as everybody may see it.</summary>
    public SimpleUser Summary(Account account) => new()
    {
        UserID = account.Id,
        Username = account.Username ?? account.Name,
        Name = account.Name,
        LastName = account.LastName,
        TeamName = account.TeamName,
        Customizations = account.Look,
        Rating = world.Bots.Rating(account),
        Online = world.Presence.IsOnline(account),
        Bot = account.IsBot,
    };

    /// <summary>
    /// Level isn't a field of Account but is worked out from Xp at each call. The current rating
    /// may be above the stored maximum, so the higher one is shown: 1200 stored and 1250 now gives
    /// 1250.
    /// </summary>
    public VorizaUserScore Score(Account account) => new()
    {
        UserId = account.Id,
        User = Summary(account),
        ScoreGroup = "",
        TeamName = account.TeamName,
        Wins = account.Wins,
        Draws = account.Draws,
        Losses = account.Losses,
        MatchesPlayed = account.Matches,
        XP = account.Xp,
        Level = GameRules.UpdateExperience(account.Xp, 0, 1).NewLevel,
        MaxRating = Math.Max(account.MaxRating, world.Bots.Rating(account)),
        Rating = world.Bots.Rating(account),
        MatchResults = [],
    };

    /// <summary>
    /// Shows the amounts that the object was loaded with, without asking the store again.
    /// </summary>
    public VorizaUserWallet Wallet(Account account) => new()
    {
        UserId = account.Id,
        Money = new()
        {
            [VorizaMoneyValue.Coin] = VorizaMoneyValue.MakeCoins(account.Coins),
            [VorizaMoneyValue.Bond] = VorizaMoneyValue.MakeBonds(account.Bonds),
        },
    };
}
