using Zendria.Core.Matches;

namespace Zendria.Client.MatchNetwork.Client;

/// <summary>
/// The one object through which the game follows a match and takes part in it. It keeps this side's view of the
/// match and decides when a state is confirmed; a derived class brings the way to the authority. Main thread only.
/// </summary>
public abstract partial class GenericNetworkClient
{
    private readonly TimeProvider _clock;
    private readonly IMatchUser?[] _users = new IMatchUser?[3];
    private GameRules? _rules;

    protected GenericNetworkClient(TimeProvider clock)
    {
        _clock = clock;
        _gameTimeTicker = new Ticker(0, clock);
        _stateTimeTicker = new Ticker(0, clock);
    }

    /// <summary>The authority has let this client in.</summary>
    public bool Accepted { get; protected set; }

    public bool Rejected { get; protected set; }

    /// <summary>The first contact is made.</summary>
    public bool IsRunning { get; protected set; }

    public bool Initialized { get; private set; }

    /// <summary>This client takes no part in a live match any more.</summary>
    public bool ZombieMode { get; set; }

    /// <summary>Gives the app's latest log lines, for reports.</summary>
    public Func<IReadOnlyList<string>>? LogGetter { get; set; }

    /// <summary>None for a local match.</summary>
    public string? MatchID { get; protected set; }

    public UserSide Side { get; set; } = UserSide.Uninitialized;

    public bool IsHome => Side == UserSide.Home;

    public bool IsAway => Side == UserSide.Away;

    public bool Spectator => Side == UserSide.Spectator;

    public bool ActiveParticipant => IsHome || IsAway;

    /// <summary>For chance that only decorates the match: everybody sees the same.</summary>
    public int Seed { get; protected set; }

    public int SpectatorsCount { get; private set; }

    public UserTeam? HomeTeam { get; private set; }

    public UserTeam? AwayTeam { get; private set; }

    public TeamFormation? HomeFormation { get; private set; }

    public TeamFormation? AwayFormation { get; private set; }

    public string HomeUsername => _users[0]?.Name ?? "";

    public string AwayUsername => _users[1]?.Name ?? "";

    public string MyUsername => _users[2]?.Name ?? "";

    public string HomeGID => _users[0]?.UserID ?? "";

    public string AwayGID => _users[1]?.UserID ?? "";

    public string MyGID => _users[2]?.UserID ?? "";

    public int HomeRating => _users[0]?.Rating ?? 0;

    public int AwayRating => _users[1]?.Rating ?? 0;

    public int MyRating => _users[2]?.Rating ?? 0;

    protected DateTime UtcNow => _clock.GetUtcNow().UtcDateTime;

    private UserTeam? MyTeam => IsHome ? HomeTeam : AwayTeam;

    /// <summary>The owner calls it every frame.</summary>
    public void Update()
    {
        CheckMessages();
        UpdateTiming();
        UpdateBot();
        if (SubmitsAtOnce && CanStillSubmit) Submit();
    }

    public void Stop()
    {
        InternalLog("Stopping match client...");
        ZombieMode = true;
        InternalStop();
        Bot?.OnLeave();
    }
}
