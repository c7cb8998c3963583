namespace Zendria.Core.Records.Matches;

/// <summary>Where the backend has a match: the names and numbers of <see cref="Simulation.MatchState"/> and two of its own.</summary>
public enum MState
{
    NotStarted = 0,
    PreIntroSync = 1,
    Intro = 2,
    TurnStaging = 4,
    StagingGrace = 5,
    TurnPlayback = 7,
    PostGoal = 8,
    MatchOver = 9,
    MatchAborted = 10,
    PauseState = 11,
}
