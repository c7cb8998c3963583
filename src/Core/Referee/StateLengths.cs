namespace Zendria.Core.Referee;

/// <summary>How many seconds the states last that the rules say nothing about.</summary>
public sealed record StateLengths
{
    public int NotStarted { get; init; } = 60;

    public int PreIntroSync { get; init; } = 60;

    public int MatchOver { get; init; } = 10;

    public int MatchAborted { get; init; } = 10;
}
