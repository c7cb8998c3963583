namespace Zendria.Core.Simulation.Results;

public enum TurnResultType
{
    OK = 0,
    HomeGoal = 1,
    AwayGoal = 2,

    /// <summary>The home side is awarded a penalty.</summary>
    HomePenalty = 3,
    AwayPenalty = 4,
}
