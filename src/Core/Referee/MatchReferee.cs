using Zendria.Core.Simulation;
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Referee;

/// <summary>
/// Leads one match by the rules of play: from state to state, through turns and shoot-outs, to its end. It knows
/// nobody's connection. Its host brings what the sides say, calls <see cref="Update"/> often, and tells them what
/// came of it. Sides are 0 for home and 1 for away.
/// </summary>
public sealed partial class MatchReferee
{
    private readonly GameRules _rules;
    private readonly Logger _log;
    private readonly MatchParty[] _parties = [new(), new()];

    public MatchReferee(GameRules rules, TimeProvider time, StateLengths? lengths = null, Logger? log = null)
    {
        _rules = rules;
        _log = log ?? new TurnProcessor.DummyLogger();
        Clock = new StateClock(rules, time, lengths ?? new StateLengths());
        GameClock = new Ticker(rules.GameTime, time);
    }

    /// <summary>Raised within the call that has changed the state.</summary>
    public event Action? StateEntered;

    /// <summary>The last state is over.</summary>
    public event Action? Ended;

    public MatchParty Home => _parties[0];

    public MatchParty Away => _parties[1];

    public MatchState State => Clock.State;

    /// <summary>None until it is prepared.</summary>
    public MatchSnapshot? Match { get; private set; }

    public TurnResult? LastTurn { get; private set; }

    public EndStateType EndState { get; private set; }

    public AbortReason AbortReason { get; private set; }

    /// <summary>A turn couldn't be resolved.</summary>
    public bool IsBroken { get; private set; }

    /// <summary>Nothing will change any more.</summary>
    public bool IsEnded { get; private set; }

    private MatchSnapshot Played => Match ?? throw new InvalidOperationException("The match hasn't started.");

    public MatchParty this[int side] => _parties[side];

    /// <summary>Sets the match up. It starts as soon as both sides have confirmed <see cref="MatchState.NotStarted"/>.</summary>
    public void Prepare(Squad home, Squad away, Stadium stadium, StartingState? start = null)
    {
        var match = new MatchSnapshot(_rules, home.Team, home.Formation, away.Team, away.Formation) { CurrentStadium = stadium };
        match.ResetToFormations();
        match.ResetBall(0);
        start?.ApplyTo(match);
        Match = match;
        EndState = EndStateType.StillRunning;
        if (AreBothReady) Advance(true);
    }

    /// <summary>Goes on to the next state when both sides are ready for it, or when the time for that is over.</summary>
    public void Update()
    {
        if (IsEnded) return;
        GameClock.update();
        AnswerForLateBots();
        var ready = AreBothReady;
        if (ready || Clock.TimedOut) Advance(ready);
    }

    /// <summary>Ends the match where it stands.</summary>
    public void Stop()
    {
        IsEnded = true;
        if (EndState == EndStateType.StillRunning) EndState = EndStateType.Unknown;
    }
}
