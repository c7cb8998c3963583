namespace Zendria.LocalBackend.Leagues;

/// <summary>A line of a league's table. Its results are those of real matches.</summary>
public sealed class LeagueMember
{
    public string Account { get; init; } = "";
    public int Points { get; init; }
    public int Wins { get; init; }
    public int Draws { get; init; }
    public int Losses { get; init; }

    /// <summary>From 1, once the league is settled.</summary>
    public int Place { get; init; }

    /// <summary>Whether the prize has been paid.</summary>
    public bool Collected { get; init; }
}
