using Newtonsoft.Json;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;

namespace Zendria.Core.Records.People;

/// <summary>An account. Of other users the backend leaves out what is private.</summary>
public sealed class VorizaUser
{
    public string ID { get; set; } = null!;

    /// <summary>The name that everybody sees.</summary>
    public string Name { get; set; } = null!;

    public string LastName { get; set; } = null!;
    public string Username { get; set; } = null!;
    public bool LinkedWithFacebook { get; set; }
    public bool LinkedWithGooglePlayGames { get; set; }
    public bool Guest { get; set; }

    /// <summary>The computer plays for him. Older backends don't tell.</summary>
    public bool Bot { get; set; }

    public bool Online { get; set; }
    public DateTime? LastActionTime { get; set; }
    public string Email { get; set; } = null!;
    public string TeamDescription { get; set; } = null!;
    public Dictionary<string, FriendSimpleUser>? Friends { get; set; }

    /// <summary>Who wants to be a friend.</summary>
    public Dictionary<string, SimpleUser>? FriendRequests { get; set; }

    /// <summary>Whom the user has asked to be one.</summary>
    public Dictionary<string, SimpleUser>? SendRequests { get; set; }

    /// <summary>The JSON text of the default formation.</summary>
    public string TeamFormation { get; set; } = null!;

    /// <summary>The JSON text of the team.</summary>
    public string UserTeam { get; set; } = null!;

    /// <summary>The team itself, where somebody has read it: only then a summary shows its look.</summary>
    [JsonIgnore]
    public UserTeam? Team { get; set; }

    public List<SimplePrivateLeague>? Privateleagues { get; set; }
    public string Role { get; set; } = null!;
    public bool Blocked { get; set; }
    public string GroupId { get; set; } = null!;
    public string PreviousGroupId { get; set; } = null!;

    [JsonConverter(typeof(ConcreteDictionaryConverter<string, CardPack, string, CardPack>))]
    public Dictionary<string, CardPack> CardPacks { get; set; } = null!;

    public int PacksCount { get; set; }
    public DateTime LastFreeCardPackOpenTime { get; set; }
    public DateTime NextFreeCardPackTime { get; set; }
    public DateTime NextWinPackSession { get; set; }

    /// <summary>The wins that the user had when he got his last winners pack.</summary>
    public int LastWinCount { get; set; }

    /// <summary>When the team was renamed; the earliest possible date when it never was.</summary>
    public DateTime TeamNameChangeTime { get; set; }
}
