using Zendria.Core.Records.Matches;

namespace Zendria.LocalBackend.Matches;

/// <summary>Where and for what a match is played.</summary>
/// <param name="Kind">As the store names it.</param>
/// <param name="OriginId">The arena's or the league's id; empty for a friendly match.</param>
/// <param name="Stadium">As records carry it.</param>
public sealed record MatchTerms(string Kind, string OriginId, string Stadium)
{
    public const string ArenaKind = "arena";
    public const string LeagueKind = "league";
    public const string FriendlyKind = "friendly";

    /// <summary>None for matches that cost nothing and don't count for the ladder.</summary>
    public WorldData.ArenaData? Arena { get; init; }

    /// <summary>Whose table counts the result, if any.</summary>
    public League? League { get; init; }

    public BotType BotType { get; init; } = BotType.Normal;

    /// <summary>The same two have just played each other.</summary>
    public bool IsRematch { get; init; }

    public int Fee => Arena?.Fee ?? 0;

    /// <summary>A league may pay less to who has won often already.</summary>
    public int Prize { get; init; }

    public MatchMakingOrigin Origin => Kind switch
    {
        ArenaKind => MatchMakingOrigin.Arena,
        LeagueKind => MatchMakingOrigin.PrivateLeague,
        _ => MatchMakingOrigin.FriendlyMatch,
    };

    /// <summary>Whether somebody who looks for one could play the other.</summary>
    public bool AreLike(MatchTerms other) => (other.Kind, other.OriginId) == (Kind, OriginId);
}
