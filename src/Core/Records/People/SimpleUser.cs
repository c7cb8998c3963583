using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using Zendria.Core.Customization;

namespace Zendria.Core.Records.People;

/// <summary>A user as lists, matches, requests and messages show him.</summary>
public class SimpleUser : IComparable<SimpleUser>
{
    public string UserID { get; set; } = null!;
    public string Username { get; set; } = null!;

    /// <summary>The name that everybody sees.</summary>
    public string Name { get; set; } = null!;

    public string LastName { get; set; } = null!;

    /// <summary>Empty when the sender gives none.</summary>
    public string TeamName { get; set; } = "";

    /// <summary>The look of his team in compact form; empty when the sender gives none.</summary>
    public string Customizations { get; set; } = "";

    [JsonIgnore]
    public CustomizationInstance? ParsedCustomizations { get; set; }

    public int Rating { get; set; } = -1;
    public bool Online { get; set; }

    /// <summary>The computer plays for him. Older backends don't tell.</summary>
    public bool Bot { get; set; }

    /// <summary>None for no user. With its look only when the account's team has been read.</summary>
    [return: NotNullIfNotNull(nameof(user))]
    public static SimpleUser? GenerateSimpleUser(VorizaUser? user, bool includeCustomizations) => user is null ? null : new()
    {
        UserID = user.ID, Username = user.Username, Name = user.Name, LastName = user.LastName, TeamName = user.Team?.Name ?? "", Online = user.Online,
        Bot = user.Bot,
        ParsedCustomizations = user.Team?.Customization,
        Customizations = includeCustomizations ? user.Team?.Customization?.ToCompactText() ?? "" : "",
    };

    /// <summary>Takes over everything, so that whoever holds this user sees it.</summary>
    public void CopyFrom(SimpleUser other)
    {
        UserID = other.UserID;
        Username = other.Username;
        Name = other.Name;
        LastName = other.LastName;
        TeamName = other.TeamName;
        Online = other.Online;
        Bot = other.Bot;
        (Customizations, ParsedCustomizations, Rating) = (other.Customizations, other.ParsedCustomizations, other.Rating);
    }

    public int CompareTo(SimpleUser? other) => string.CompareOrdinal(UserID, other?.UserID);
}
