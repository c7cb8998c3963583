namespace Zendria.Core.Records.Matches;

/// <summary>How two users came to play each other.</summary>
public enum MatchMakingOrigin
{
    Arena,
    PrivateLeague,
    Tournament,
    FriendlyMatch,
    Unknown,
}
