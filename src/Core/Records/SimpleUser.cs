using Newtonsoft.Json;
using Zendria.Core.Customization;

namespace Zendria.Core.Records;

/// <summary>A user as lists, matches, requests and messages show him.</summary>
public class SimpleUser : IComparable<SimpleUser>
{
    public string UserID { get; set; } = null!;
    public string Username { get; set; } = null!;

    /// <summary>The name that everybody sees.</summary>
    public string Name { get; set; } = null!;

    public string LastName { get; set; } = null!;

    /// <summary>The look of his team in compact form; empty when the sender gives none.</summary>
    public string Customizations { get; set; } = "";

    [JsonIgnore]
    public CustomizationInstance? ParsedCustomizations { get; set; }

    public int Rating { get; set; } = -1;
    public bool Online { get; set; }

    public int CompareTo(SimpleUser? other) => string.CompareOrdinal(UserID, other?.UserID);
}
