namespace Zendria.Core.Referee;

/// <summary>
/// How many seconds the sides have for a state before the match is aborted. Here stand those that the rules say nothing about;
/// <see cref="StateClock"/> knows all.
/// </summary>
public sealed record StateLengths
{
    /// <summary>Slow clients get this much more, in every state.</summary>
    public const int Grace = 15;

    public int NotStarted { get; init; } = 60;

    public int PreIntroSync { get; init; } = 60;

    public int MatchOver { get; init; } = 10;

    public int MatchAborted { get; init; } = 10;
}
