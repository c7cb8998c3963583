using Zendria.Core.Customization;
using Zendria.LocalBackend.Service;

namespace Zendria.LocalBackend.World;

/// <summary>Everything that the requests work on. Used by one request at a time, inside its transaction.</summary>
public sealed class GameWorld : IDisposable
{
    public GameWorld(Database store, BackendOptions options, TimeProvider clock)
    {
        (Store, Options, Clock) = (store, options, clock);
        if (options.IsOpen) HostLog = new(clock, Log.Notice);
        CustomizationManager.EnsureRegistered();
        if (options.ShortMatches) Rules.GameTime = 60;
        Rules.SetAsDefault();
        Tokens = new(store.TokenKey(), options.TokenLife, clock, account => Sessions.CountLogouts(account));
        Dice = new(store.WorldSeed());
    }

    public Database Store { get; }

    public BackendOptions Options { get; }

    public TimeProvider Clock { get; }

    /// <summary>Unix milliseconds, as the store keeps times.</summary>
    public long Now => Clock.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>Milliseconds, for what is over in a moment and never stored: whoever puts the computer's clock right changes nothing of it.</summary>
    public long Elapsed => (long)Clock.GetElapsedTime(0).TotalMilliseconds;

    /// <summary>Days since 1970.</summary>
    public long Today => Now / Day;

    public WorldData Data { get; } = WorldData.Load();

    public GameRules Rules { get; } = GameRules.LoadShipped();

    public AccessTokens Tokens { get; }

    public Dice Dice { get; }

    public Passwords Passwords { get; } = new();

    /// <summary>By address and league. Friends who mistype have a few for each, and a program that tries them all needs weeks.</summary>
    internal PacedLimit WrongPasscodes => field ??= new(Clock, mostAtOnce: 10, minutesForOne: 6);

    /// <summary>None at home, where the user is his own host.</summary>
    internal HostLog? HostLog { get; }

    // Who is there, and how they get in.
    public Accounts Accounts => field ??= new(this);
    public NewAccounts NewAccounts => field ??= new(this);
    public LoginData LoginData => field ??= new(this);
    public Sessions Sessions => field ??= new(this);
    public GameStarts GameStarts => field ??= new(this);
    public Social Social => field ??= new(this);
    public Presence Presence => field ??= new(this);
    public BotAccounts Bots => field ??= new(this);
    public BotLife BotLife => field ??= new(this);
    public TopBots TopBots => field ??= new(this);
    public HonestAnswers HonestAnswers => field ??= new(this);

    // What they have.
    public Items Items => field ??= new(this);
    public Packs Packs => field ??= new(this);
    public PackContents PackContents => field ??= new(this);
    public Squads Squads => field ??= new(this);
    public Teams Teams => field ??= new(this);
    public Upgrades Upgrades => field ??= new(this);
    public Catalogue Catalogue => field ??= new(this);
    public DailyOffers DailyOffers => field ??= new(this);
    public Market Market => field ??= new(this);
    public Tutorial Tutorial => field ??= new(this);

    // What they do with each other.
    public Events Events => field ??= new(this);
    internal MissedMatches MissedMatches => field ??= new(this);
    public Friends Friends => field ??= new(this);
    public Conversations Conversations => field ??= new(this);
    public ChatRoom ChatRoom => field ??= new(this);
    public Ladder Ladder => field ??= new(Data);
    public Rounds Rounds => field ??= new(this);
    public Groups Groups => field ??= new(this);
    public Seasons Seasons => field ??= new(this);
    public Scores Scores => field ??= new(this);
    public LeagueRegister LeagueRegister => field ??= new(this);
    public HouseLeagues HouseLeagues => field ??= new(this);
    public QuickLeagues QuickLeagues => field ??= new(this);
    public LeagueTables LeagueTables => field ??= new(this);
    public LeagueMatches LeagueMatches => field ??= new(this);
    public LeaguePrizes LeaguePrizes => field ??= new(this);
    public LeagueRecords LeagueRecords => field ??= new(this);
    internal FutureLeagues FutureLeagues => field ??= new(this);
    public Reports Reports => field ??= new(this, "reports");
    public Reports MatchLogs => field ??= new(this, "match-logs");
    public KeptAnswers KeptAnswers => field ??= new(this);
    internal FutureTimes FutureTimes => field ??= new(this);

    // Whom they play, and what for.
    public MatchHost Matches => field ??= new(this);
    public Fixtures Fixtures => field ??= new(this);
    public Attendance Attendance => field ??= new(this);
    public Pairings Pairings => field ??= new(this);
    public Matchmaker Matchmaker => field ??= new(this);
    public Challenges Challenges => field ??= new(this);

    /// <summary>What has to be in order before the first request.</summary>
    /// <param name="loss">Of a damaged store. Those whom it concerns are told.</param>
    internal void Begin(StoreLoss? loss = null)
    {
        Bots.Populate();
        Bots.LeaveGroundColors();
        Matches.VoidOpen();
        FutureTimes.Correct();
        if (loss is null) return;
        Store.NoteLoss();
        Events.SkipNumbers();
        if (loss.Since is { } since)
            Events.TellAll($"A file of the game was damaged. All is back as it was on {TimeZoneInfo.ConvertTimeFromUtc(since, Clock.LocalTimeZone):yyyy-MM-dd HH:mm}.");
    }

    public void Dispose() => Passwords.Dispose();
}
