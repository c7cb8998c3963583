namespace Zendria.Core.Records.Possessions;

/// <summary>A special offer as it is granted to a user.</summary>
public sealed class VorizaUserSpecialOffer : Keyable
{
    public string UserId { get; set; } = null!;
    public string OfferId { get; set; } = null!;

    /// <summary>The backend's second start time, which the game only carries.</summary>
    public DateTime StaTime { get; set; }

    public DateTime EndTime { get; set; }
    public string DictionaryKey => OfferId;
    public DateTime StartTime { get; set; }

    public VorizaSpecialOffer SpecialOffer { get; set; } = null!;
}
