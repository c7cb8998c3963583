using Zendria.Core.Referee;
using Zendria.Core.Records.People;

namespace Zendria.Client.MatchNetwork.Client;

/// <summary>
/// The one object through which the game follows a match and takes part in it. It keeps this side's view of the
/// match and decides when a state is confirmed; a derived class brings the way to the authority. Main thread only.
/// </summary>
public abstract partial class GenericNetworkClient
{
    private GameRules? _rules;

    /// <param name="clock">The app's.</param>
    /// <param name="rules">None until the match brings them.</param>
    protected GenericNetworkClient(TimeProvider clock, GameRules? rules = null)
    {
        (Clock, _rules) = (clock, rules);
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

    public string HomeUsername => HomeUser?.Name ?? "";

    public string AwayUsername => AwayUser?.Name ?? "";

    public string MyUsername => MyUser?.Name ?? "";

    public string HomeGID => HomeUser?.UserID ?? "";

    public string AwayGID => AwayUser?.UserID ?? "";

    public string MyGID => MyUser?.UserID ?? "";

    public int HomeRating => HomeUser?.Rating ?? 0;

    public int AwayRating => AwayUser?.Rating ?? 0;

    public int MyRating => MyUser?.Rating ?? 0;

    protected SimpleUser? HomeUser { get; set; }

    protected SimpleUser? AwayUser { get; set; }

    /// <summary>This app's user, who may be one of the two.</summary>
    protected SimpleUser? MyUser { get; set; }

    /// <summary>Somebody may put it back: what waits for a while counts its timestamps.</summary>
    protected TimeProvider Clock { get; }

    protected DateTime UtcNow => Clock.GetUtcNow().UtcDateTime;

    private UserTeam? MyTeam => IsHome ? HomeTeam : AwayTeam;

    /// <summary>The owner calls it every frame.</summary>
    public void Update()
    {
        CheckMessages();
        UpdateTiming();
        UpdateBot();
        if ((SubmitsAtOnce || SubmitsAgain) && CanStillSubmit) Submit();
    }

    public void Stop()
    {
        InternalLog("Stopping match client...");
        ZombieMode = true;
        InternalStop();
        Bot?.OnLeave();
    }
}
