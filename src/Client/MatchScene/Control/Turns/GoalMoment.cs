using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Control.Turns;

/// <summary>A goal is announced and counted once, whoever tells of it first.</summary>
/// <param name="counted">The score of the shown match has changed.</param>
internal sealed class GoalMoment(Action celebrate, Action counted)
{
    private int _homeScore, _awayScore;

    public bool IsAnnounced { get; private set; }

    /// <summary>A new turn is planned.</summary>
    public void RememberScore(MatchSnapshot match) => (_homeScore, _awayScore, IsAnnounced) = (match.HomeScore, match.AwayScore, false);

    /// <summary>A new turn is played.</summary>
    public void Await() => IsAnnounced = false;

    /// <param name="turn">Whose goal counts, or none if it was counted before.</param>
    public void Announce(string reason, TurnResult? turn)
    {
        if (IsAnnounced)
        {
            EngineLog.Warning($"GOAL SPLASH ALREADY STARTED, from {reason}, state = {MatchDirector.State}");
            return;
        }
        EngineLog.Info($"STARTING GOAL SPLASH from {reason}, state = {MatchDirector.State}");
        IsAnnounced = true;
        celebrate();
        if (turn != null) Count(turn.Type, MatchDirector.match);
    }

    private void Count(TurnResultType type, MatchSnapshot match)
    {
        if (type == TurnResultType.HomeGoal && match.HomeScore == _homeScore) match.HomeScore = ++_homeScore;
        else if (type == TurnResultType.AwayGoal && match.AwayScore == _awayScore) match.AwayScore = ++_awayScore;
        else return;
        counted();
    }
}
