using Zendria.Core.Customization;

namespace Zendria.LocalBackend.World;

/// <summary>Everything that the requests work on. Used by one request at a time, inside its transaction.</summary>
public sealed class GameWorld : IDisposable
{
    public GameWorld(Database store, BackendOptions options, TimeProvider clock)
    {
        (Store, Options, Clock) = (store, options, clock);
        CustomizationManager.EnsureRegistered();
        if (options.ShortMatches) Rules.GameTime = 60;
        Rules.SetAsDefault();
        Tokens = new(store.TokenKey(), options.TokenLife, clock);
        Dice = new(store.WorldSeed());
        Sessions = new(this);
        Social = new(this);
        Accounts = new(this);
        Presence = new(this);
        Items = new(this);
        Packs = new(this);
        Events = new(this);
        Friends = new(this);
        Challenges = new(this);
        Ladder = new(Data);
        Groups = new(this);
        Squads = new(this);
        NewAccounts = new(this);
        Persons = new(this);
        Tutorial = new(this);
        Reports = new(this);
        LoginData = new(this);
        Persons.Populate();
    }

    public Database Store { get; }

    public BackendOptions Options { get; }

    public TimeProvider Clock { get; }

    /// <summary>Unix milliseconds, as the store keeps times.</summary>
    public long Now => Clock.GetUtcNow().ToUnixTimeMilliseconds();

    public WorldData Data { get; } = WorldData.Load();

    public GameRules Rules { get; } = GameRules.LoadShipped();

    public AccessTokens Tokens { get; }

    public Dice Dice { get; }

    public Passwords Passwords { get; } = new();

    public Sessions Sessions { get; }

    public Social Social { get; }

    public Accounts Accounts { get; }

    public Presence Presence { get; }

    public Items Items { get; }

    public Packs Packs { get; }

    public Events Events { get; }

    public Friends Friends { get; }

    public Challenges Challenges { get; }

    public Ladder Ladder { get; }

    public Groups Groups { get; }

    public Squads Squads { get; }

    public NewAccounts NewAccounts { get; }

    public Persons Persons { get; }

    public Tutorial Tutorial { get; }

    public Reports Reports { get; }

    public LoginData LoginData { get; }

    public void Dispose() => Passwords.Dispose();
}
