using Zendria.Core.Records.People;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchNetwork.Client;

public abstract partial class GenericNetworkClient
{
    /// <summary>Begins with a match that hasn't started.</summary>
    /// <param name="rules">None keeps the rules that are known.</param>
    /// <param name="teams">With the formations, what the match is made of unless it is there already.</param>
    public void Initialize(
        GameRules? rules,
        (UserTeam Home, UserTeam Away) teams,
        (TeamFormation Home, TeamFormation Away) formations,
        (SimpleUser? Home, SimpleUser? Away)? users,
        UserSide clientSide,
        int startingSeed)
    {
        var match = CurrentMatch ?? new MatchSnapshot(
            rules ?? _rules ?? throw new ArgumentNullException(nameof(rules)),
            teams.Home, formations.Home, teams.Away, formations.Away);
        InitializeFromExisting(
            rules, match, users, MatchState.NotStarted, StateStatus.WaitingForMyResponse, clientSide, startingSeed);
    }

    /// <summary>Joins a match that exists already, in whatever state it is.</summary>
    protected void InitializeFromExisting(
        GameRules? rules,
        MatchSnapshot startingSnapshot,
        (SimpleUser? Home, SimpleUser? Away)? users,
        MatchState currentState,
        StateStatus status,
        UserSide clientSide,
        int startingSeed)
    {
        _rules = rules ?? _rules;
        State = currentState;
        CurrentStateStatus = status;
        CurrentMatch = startingSnapshot;
        LatestTurnResult = null;
        Side = clientSide;
        Seed = startingSeed;
        SpectatorsCount = 0;
        (HomeTeam, AwayTeam) = (startingSnapshot.HomeTeam, startingSnapshot.AwayTeam);
        (HomeFormation, AwayFormation) = (startingSnapshot.HomeFormation, startingSnapshot.AwayFormation);
        (HomeUser, AwayUser) = (users?.Home, users?.Away);
        (HomeTeam.Owner, AwayTeam.Owner) = (HomeUser?.UserID ?? HomeTeam.Owner, AwayUser?.UserID ?? AwayTeam.Owner);
        ResetActions();
        InitializeThinker();
        EndState = EndStateType.StillRunning;
        Initialized = true;
        Raise(ClientEventType.Initialized, data: startingSnapshot);
    }
}
