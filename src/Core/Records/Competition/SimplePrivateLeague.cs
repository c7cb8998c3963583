/*
 * Carries the fields of a private league that a list shows, and refreshes them from either form of
 * the league. A whole league is first boiled down by GenerateSimplePrivateLeague and then copied
 * field by field, so a new field has to be added both there and in PullFrom. Identity rests on the
 * Id alone.
 */
namespace Zendria.Core.Records.Competition;

/// <summary>A private league as lists show it.</summary>
public sealed class SimplePrivateLeague : Keyable
{
    public string Id { get; set; } = null!;
    public string LeagueName { get; set; } = null!;
    public DateTime OpenedFrom { get; set; }
    public DateTime OpenedTo { get; set; }
    public string Description { get; set; } = null!;
    public string LeagueLogoUrl { get; set; } = null!;

    /// <summary>Whether joining needs a passcode. Only lists know it, so copies of a whole league leave it alone.</summary>
    public bool Protected { get; set; }

    public int MaxPlayers { get; set; }
    public int AvailablePlaces { get; set; }
    public DateTime RegistrationAvailableFrom { get; set; }
    public DateTime RegistrationAvailableTo { get; set; }
    public string DictionaryKey => Id;

    public static SimplePrivateLeague GenerateSimplePrivateLeague(VorizaPrivateLeague league) => new()
    {
        Id = league.Id, LeagueName = league.LeagueName, Description = league.Description, LeagueLogoUrl = league.LeagueLogoUrl,
        OpenedFrom = league.OpenedFrom, OpenedTo = league.OpenedTo, MaxPlayers = league.MaxPlayers, AvailablePlaces = league.AvailablePlaces,
        RegistrationAvailableFrom = league.RegistrationAvailableFrom, RegistrationAvailableTo = league.RegistrationAvailableTo,
    };

    public void PullFrom(VorizaPrivateLeague league) => PullFrom(GenerateSimplePrivateLeague(league));

    /// <summary>
    /// Skips Protected because the source may just have been made from a whole league, where its
    /// false says nothing.
    /// </summary>
    public void PullFrom(SimplePrivateLeague league)
    {
        // A different Id changes the hash code: a dictionary or hash set that holds this record as
        // a key would no longer find it.
        Id = league.Id;
        LeagueName = league.LeagueName;
        Description = league.Description;
        LeagueLogoUrl = league.LeagueLogoUrl;
        OpenedFrom = league.OpenedFrom;
        OpenedTo = league.OpenedTo;
        MaxPlayers = league.MaxPlayers;
        AvailablePlaces = league.AvailablePlaces;
        (RegistrationAvailableFrom, RegistrationAvailableTo) = (league.RegistrationAvailableFrom, league.RegistrationAvailableTo);
    }

    /// <summary>The same league, be it a list's record or the whole one.</summary>
    public override bool Equals(object? obj) => obj switch
    {
        SimplePrivateLeague league => league.Id == Id,
        VorizaPrivateLeague league => league.Id == Id,
        _ => false,
    };

    /// <summary>
    /// Has to rest on the same Id as Equals, or equal records could land in different buckets.
    /// Throws while Id is null.
    /// </summary>
    public override int GetHashCode() => Id.GetHashCode(StringComparison.Ordinal);
}
