namespace Zendria.LocalBackend.World;

/// <summary>Which group of a round.</summary>
public sealed class GroupPlace
{
    public long Round { get; init; }
    public int Division { get; init; }

    /// <summary>From 0 within the division.</summary>
    public int Nr { get; init; }

    /// <summary>How many accounts are in it.</summary>
    public int Members { get; init; }

    /// <summary>How many matches one of them has played.</summary>
    public int Matches { get; init; }
}
