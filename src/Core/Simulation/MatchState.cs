namespace Zendria.Core.Simulation;

/// <summary>Where a match stands. The order matters: within one turn a match only moves to higher numbers.</summary>
public enum MatchState
{
    NotStarted = 0,
    PreIntroSync = 1,
    Intro = 2,

    /// <summary>Both sides plan their turn.</summary>
    TurnStaging = 4,
    TurnPlayback = 7,
    PostGoal = 8,
    MatchOver = 9,
    MatchAborted = 10,
}
