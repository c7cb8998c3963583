using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation;

internal sealed partial class ProcessorContext
{
    private readonly List<List<GameplayEvent>> _events = [];

    /// <summary>Events with an award so far, by side.</summary>
    private readonly int[] _combo = new int[2];

    /// <param name="log">Part of the interface; the processor has nothing to say.</param>
    public TurnResult Process(Logger log, bool updateMatch)
    {
        var actions = Array.ConvertAll(_lines, side => new PlayerAction[side.Length]);
        foreach (var actor in _actors)
            actions[actor.Side][actor.Player.MatchPlayerID] = new PlayerAction(actor.Player.Action);

        for (var a = 0; a < Math.Min(_specualtiveMax, MaxSteps); a++)
            RunStep(a);
        TrimTimelines(Math.Min(_specualtiveMax, MaxSteps));
        CountPossession();

        var result = new TurnResult(_match, actions, _lines, _ballLine, _stats, _events, ResultType, _powerupCost);
        if (updateMatch)
            result.ApplyTo(_match);
        return result;
    }

    // A penalty outranks a goal, and the home side the away side.
    private TurnResultType ResultType => (_foul, _goal) switch
    {
        ([true, _], _) => TurnResultType.HomePenalty,
        ([_, true], _) => TurnResultType.AwayPenalty,
        (_, [true, _]) => TurnResultType.HomeGoal,
        (_, [_, true]) => TurnResultType.AwayGoal,
        _ => TurnResultType.OK,
    };

    private void TrimTimelines(int length)
    {
        foreach (var actor in _actors)
            actor.Line.Trim(length - 1);
        _ballLine.Trim(length - 1);
    }

    private void CountPossession()
    {
        for (var i = 0; i < _ballLine.Length; i++)
        {
            if (_ballLine[i].Owner is { } owner)
                _stats[owner.MatchTeamID].BallPossesion++;
        }
    }

    // The n-th event of a side that earns something counts n times, in the order in which they are recorded.
    private void PutEvent(int step, GameplayEvent gameplayEvent)
    {
        if (step >= MaxSteps)
            return;
        while (_events.Count <= step)
            _events.Add([]);
        var earns = gameplayEvent.XPAward >= 1;
        gameplayEvent.Multiplier = earns ? ++_combo[gameplayEvent.TeamID] : 0;
        _events[step].Add(gameplayEvent);
    }
}
