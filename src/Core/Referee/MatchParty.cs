using Zendria.Core.Simulation;
using Zendria.Core.Simulation.Bots;

namespace Zendria.Core.Referee;

/// <summary>One side of a match, as the referee knows it.</summary>
public sealed class MatchParty
{
    /// <summary>The last state that this side was ready to leave; none before the first.</summary>
    public MatchState? ConfirmedState { get; internal set; }

    /// <summary>The plan for this turn is in.</summary>
    public bool HasSubmitted { get; internal set; }

    /// <summary>None until this side has answered.</summary>
    public bool? WantsShootout { get; internal set; }

    /// <summary>Plays this side in place of a user.</summary>
    public AIPlayer? Bot { get; set; }

    internal bool HasInvalidTurn { get; set; }
}
