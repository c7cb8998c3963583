namespace Zendria.LocalBackend.Matches;

public enum MatchOutcome
{
    HomeWin,
    AwayWin,
    Draw,

    /// <summary>It ended before its first turn, and counts as never played.</summary>
    Void,
}
