namespace Zendria.LocalBackend.Http;

/// <summary>What a request takes from others. An open server limits each kind on its own.</summary>
public enum RequestCost
{
    Usual,

    /// <summary>Somebody else hears of it.</summary>
    ReachesOthers,

    /// <summary>It compares a secret, which is slow by intent, or packs all that a game begins with.</summary>
    TakesLong,

    /// <summary>It makes a team, which stays for ever.</summary>
    MakesTeam,
}
