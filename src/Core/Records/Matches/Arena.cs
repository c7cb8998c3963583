namespace Zendria.Core.Records.Matches;

/// <summary>A place to play for money, open to whoever has once reached its rating.</summary>
public sealed class Arena : MatchDescriptor, IComparable<Arena>
{
    /// <summary>Negative for friendly matches.</summary>
    public int ArenaId { get; set; }

    public string ArenaName { get; set; } = null!;
    public string ArenaIcon { get; set; } = null!;
    public int MinRating { get; set; }
    public int MaxRating { get; set; }

    /// <summary>The arena that is hardest to reach comes first.</summary>
    public int CompareTo(Arena? other) => other is null ? -1 : other.MinRating.CompareTo(MinRating);
}
