using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.Leagues;

/// <summary>Opens leagues, and lets accounts join and leave them.</summary>
public sealed class LeagueRegister(GameWorld world)
{
    private const int MostOfOne = 10;

    /// <summary>How long a finished league stays in the lists. Of the quick ones somebody may play several in an evening.</summary>
    private const long Afterlife = 3 * Day, QuickAfterlife = Hour;

    /// <summary>Leagues that are shown to those who aren't in them. Guests could open thousands.</summary>
    private const int MostFinished = 5, MostOpen = 100;

    /// <summary>Leagues that are looked through at once for those to delete. Everybody waits meanwhile, and most of them stay for ever.</summary>
    private const int MostAtOnce = 1000;

    private const string Own =
        """
        SELECT league FROM league_members JOIN leagues ON id = league
        WHERE account = @account AND gone = 0 AND joined_at <= @Now AND (ends_at > CASE quick WHEN 1 THEN @sinceQuick ELSE @since END OR (place <= 3 AND collected = 0))
        """;

    /// <summary>Everybody who is here asks for it all the time, and looking through the leagues of thousands takes long.</summary>
    private readonly long _betweenUpdates = world.Options.IsOpen ? Second : 0;

    private long _nextUpdate, _nextCleanUp;

    /// <summary>The row at which the last clean-up ended; 0 after the last one.</summary>
    private long _cleanedUpTo;

    public League Get(string id)
    {
        Update();
        return world.Store.Find<League>("SELECT * FROM leagues WHERE id = @id", new { id }) ?? throw new RefusedException("There is no such league.");
    }

    /// <summary>
    /// Those of the account, and what else goes on; what can still be joined comes first, and of that what begins first. When more goes on than
    /// is shown, there is always one of the house to join, then come those of friends and the latest two of everybody: nobody can hide all others.
    /// </summary>
    public List<League> All(string account) => List(
        $"""
        id IN (
            SELECT id FROM (
                SELECT id, creator, registration_from, row_number() OVER (PARTITION BY creator, quick ORDER BY registration_from DESC, rowid DESC) <= 2 AS latest
                FROM leagues WHERE settled = 0 AND ends_at > @Now AND (quick = 0 OR registration_to > @Now))
            ORDER BY latest AND creator IS NULL DESC, EXISTS (SELECT 1 FROM friends WHERE account = @account AND friend = creator) DESC,
                latest DESC, registration_from DESC LIMIT @MostOpen)
            OR id IN (SELECT id FROM leagues WHERE ends_at > @since AND ends_at <= @Now AND quick = 0 ORDER BY ends_at DESC LIMIT @MostFinished)
            OR id IN ({Own})
        """, account);

    /// <summary>Those that the account has joined. Finished ones are soon forgotten, but not with a prize that waits.</summary>
    public List<League> Of(string account) => List($"id IN ({Own})", account);

    /// <summary>Bots make way for users until the registration ends, so there is one.</summary>
    public int CountFreePlaces(League league)
    {
        var free = league.Players - Count(league, "joined_at <= @Now");
        var canMakeWay = free == 0 && world.Now < league.RegistrationTo && Count(league, "person = 0") < league.Players;
        return canMakeWay ? 1 : free;
    }

    /// <summary>
    /// Whether a user still can join a league of the house that begins between these times. Bots make way in it, so that friends who
    /// come one after the other meet at one table.
    /// </summary>
    public bool HasPlace(bool quick, long from, long to) => world.Store.One<bool>(
        """
        SELECT EXISTS (SELECT 1 FROM leagues WHERE settled = 0 AND creator IS NULL AND quick = @quick AND registration_to BETWEEN @from AND @to
            AND players > (SELECT count(*) FROM league_members JOIN accounts ON accounts.id = account WHERE league = leagues.id AND person = 0))
        """,
        new { quick, from, to });

    public int CountBots(League league) => Count(league, "joined_at <= @Now AND person > 0");

    public League Create(string creator, VorizaPrivateLeague wish)
    {
        wish.LeagueName = ChatText.OnOneLine(wish.LeagueName ?? "").Trim();
        // The price is for what he will get.
        wish.OrganizerProfitPercentage = Math.Round(wish.OrganizerProfitPercentage);
        var fee = LeagueForm.Check(wish);
        wish.ParticipationFee = [VorizaMoneyValue.MakeCoins(fee)];
        if (Of(creator).Count >= MostOfOne) throw new RefusedException($"You are in {MostOfOne} leagues already.");
        var price = LeaguePrice.CalculateLeaguePrice(wish);
        world.Accounts.Book(creator, -price);
        var league = new League
        {
            Creator = creator,
            Name = wish.LeagueName,
            Texts = wish.Description ?? "",
            Passcode = string.IsNullOrEmpty(wish.RegistrationToken) ? "" : world.Passwords.Hash(wish.RegistrationToken),
            Players = wish.MaxPlayers,
            Fee = fee,
            Price = price,
            Cut = (int)wish.OrganizerProfitPercentage,
            RegistrationFrom = world.Now,
            RegistrationTo = world.Now + wish.RegistrationDurationMs,
            EndsAt = world.Now + wish.RegistrationDurationMs + wish.LeagueDurationMs,
        };
        Add(league);
        // The price holds the creator's own fee.
        Enter(league, creator);
        // Whoever sets a passcode has invited everybody whom he wants there.
        var bots = league.Passcode == "" ? Interested(league) : [];
        foreach (var bot in bots) Add(league, bot, world.Now + (long)(Random.Shared.NextDouble() * wish.RegistrationDurationMs));
        LimitBotFees(league);
        return Get(league.Id);
    }

    /// <summary>Opens a league of the house with bots who are there from the start.</summary>
    public void Open(League league, int bots)
    {
        Add(league);
        foreach (var bot in world.Store.List<string>("SELECT id FROM accounts WHERE person > 0 ORDER BY random() LIMIT @bots", new { bots }))
            Add(league, bot, league.RegistrationFrom);
    }

    public void Join(string account, string id, bool knowsPasscode = true)
    {
        var league = Get(id);
        if (Find(league, account) != null) throw Denied("You are a member already.");
        if (world.Now < league.RegistrationFrom || world.Now >= league.RegistrationTo) throw Denied("The registration isn't open.");
        if (!knowsPasscode) throw Denied("This isn't the passcode.");
        if (CountFreePlaces(league) == 0) throw Denied("This league is full.");
        var own = Of(account);
        if (own.Count >= MostOfOne) throw Denied($"You are in {MostOfOne} leagues already.");
        // The house puts money into each, and six begin within an hour.
        if (league.Quick && own.Exists(static one => one is { Quick: true, Settled: false })) throw Denied("You are in a one-hour league already. Play that one first!");
        if (IsOfTheDay(league) && own.Exists(one => IsOfTheDay(one) && one.RegistrationTo == league.RegistrationTo)) throw Denied("You are in one of today's leagues already.");
        if (world.Accounts.Get(account).Coins < league.Fee) throw Denied("You don't have enough money.");
        world.Accounts.Book(account, -league.Fee);
        Enter(league, account);
        // The last bot goes first.
        world.Store.Execute(
            """
            DELETE FROM league_members WHERE league = @Id AND account NOT IN (
                SELECT account FROM league_members JOIN accounts ON id = account WHERE league = @Id ORDER BY person > 0, joined_at LIMIT @Players)
            """,
            new { league.Id, league.Players });
    }

    /// <param name="onlyIfOver">Whoever believes that the league is over doesn't want to lose his fee.</param>
    public void Leave(string account, string id, bool onlyIfOver)
    {
        var league = Get(id);
        var member = Find(league, account) ?? throw Denied("You aren't in this league.");
        if (world.Now < league.RegistrationTo)
        {
            if (onlyIfOver) throw Denied("It isn't over yet, and you would lose your entry fee.");
            world.Store.Execute("DELETE FROM league_members WHERE league = @id AND account = @account", new { id, account });
            return;
        }
        if (!league.Settled) throw Denied("You can't leave while the league is running.");
        if (member is { Place: >= 1 and <= 3, Collected: false }) throw Denied("Your prize is waiting for you. Collect it first!");
        world.Store.Execute("UPDATE league_members SET gone = @Now WHERE league = @id AND account = @account", new { id, account, world.Now });
    }

    /// <summary>
    /// A league to which nobody comes costs nothing, and guests could open them for ever. So a user's goes when it is over and no user is
    /// left in it, or when he was alone there and doesn't see it any more. What bots have paid is remembered for as long as it limits them.
    /// </summary>
    private void DeleteForgotten()
    {
        var from = _cleanedUpTo;
        _cleanedUpTo = world.Store.Find<long>("SELECT rowid FROM leagues WHERE rowid > @from ORDER BY rowid LIMIT 1 OFFSET @MostAtOnce", new { from, MostAtOnce });
        var to = _cleanedUpTo == 0 ? long.MaxValue : _cleanedUpTo;
        // Whoever has just left looks at the table once more.
        world.Store.Execute(
            """
            CREATE TEMP TABLE forgotten AS SELECT id FROM leagues
                WHERE rowid > @from AND rowid <= @to AND creator IS NOT NULL AND settled = 1 AND (bot_fees = 0 OR registration_from <= @FeesSince)
                AND (NOT EXISTS (
                        SELECT 1 FROM league_members JOIN accounts ON accounts.id = account
                        WHERE league = leagues.id AND person = 0 AND (gone = 0 OR gone > @justNow))
                    OR (ends_at <= @since AND NOT EXISTS (SELECT 1 FROM league_members WHERE league = leagues.id LIMIT 1 OFFSET 1)));
            DELETE FROM league_members WHERE league IN (SELECT id FROM forgotten);
            DELETE FROM leagues WHERE id IN (SELECT id FROM forgotten);
            DROP TABLE forgotten
            """,
            new { from, to, since = world.Now - Afterlife, justNow = world.Now - Minute, FeesSince });
    }

    public LeagueMember? Find(League league, string account) => world.Store.Find<LeagueMember>(
        "SELECT * FROM league_members WHERE league = @Id AND account = @account AND joined_at <= @Now", new { league.Id, account, world.Now });

    /// <summary>Opens and ends what is due.</summary>
    public void Update()
    {
        if (world.Elapsed < _nextUpdate) return;
        _nextUpdate = world.Elapsed + _betweenUpdates;
        world.Store.OnFailure(() => _nextUpdate = 0);
        world.HouseLeagues.Open();
        world.QuickLeagues.Open();
        world.LeaguePrizes.SettleAll();
        if (world.Elapsed < _nextCleanUp) return;
        _nextCleanUp = world.Elapsed + Minute;
        DeleteForgotten();
    }

    private List<League> List(string condition, string account)
    {
        Update();
        return world.Store.List<League>(
            $"SELECT * FROM leagues WHERE {condition} ORDER BY registration_to <= @Now, ends_at <= @Now, abs(registration_to - @Now), id",
            new { account, world.Now, since = world.Now - Afterlife, sinceQuick = world.Now - QuickAfterlife, MostFinished, MostOpen });
    }

    private long FeesSince => world.Now - (7 * Day);

    private static bool IsOfTheDay(League league) => league is { Creator: null, Quick: false };

    private int Count(League league, string condition) => world.Store.One<int>(
        $"SELECT count(*) FROM league_members JOIN accounts ON id = account WHERE league = @Id AND {condition}", new { league.Id, world.Now });

    /// <summary>Bots who will come until the registration ends, whatever it costs. But nobody comes to fill the creator's purse.</summary>
    private List<string> Interested(League league) => world.Store.List<string>(
        "SELECT id FROM accounts WHERE person > 0 ORDER BY random() LIMIT @willing",
        new { willing = league.Players * world.Data.League.FullPercent * (100 - league.Cut) / 10_000 });

    /// <summary>What bots pay can be won from them, so there is an end to it.</summary>
    private void LimitBotFees(League league) => world.Store.Execute(
        """
        UPDATE leagues SET bot_fees = min(
            fee * (SELECT count(*) FROM league_members JOIN accounts a ON a.id = account WHERE league = @Id AND person > 0),
            max(0, @BotsWeeklyFees - (SELECT sum(bot_fees) FROM leagues WHERE registration_from > @FeesSince)))
        WHERE id = @Id
        """,
        new { league.Id, world.Data.League.BotsWeeklyFees, FeesSince });

    private void Add(League league) => world.Store.Execute(
        """
        INSERT INTO leagues (id, creator, name, texts, passcode, players, fee, price, cut, pot, registration_from, registration_to, ends_at, quick)
        VALUES (@Id, @Creator, @Name, @Texts, @Passcode, @Players, @Fee, @Price, @Cut, @Pot, @RegistrationFrom, @RegistrationTo, @EndsAt, @Quick)
        """,
        league);

    private void Enter(League league, string account)
    {
        Add(league, account, world.Now);
        world.Store.Execute("UPDATE leagues SET pot = pot + fee WHERE id = @Id", new { league.Id });
    }

    private void Add(League league, string account, long joinedAt) => world.Store.Execute(
        "INSERT INTO league_members (league, account, joined_at) VALUES (@Id, @account, @joinedAt)", new { league.Id, account, joinedAt });

    /// <summary>The client knows this status as "not now".</summary>
    private static RefusedException Denied(string text) => new(text) { Status = ReplyStatus.Wait };
}
