/*
 * Holds everything about a private league: registration, running time, fee, prizes and winners. It
 * derives from MatchDescriptor, so the league also carries the setup of its matches. There is no
 * logic here: LeaguePrice works out the opening price from these values, and SimplePrivateLeague
 * copies some of them for lists.
 */
using Newtonsoft.Json;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;
using Zendria.Core.Records.Possessions;

namespace Zendria.Core.Records.Competition;

/// <summary>A league that a user has set up for others to join.</summary>
public sealed class VorizaPrivateLeague : MatchDescriptor
{
    public string Id { get; set; } = null!;
    public string LeagueName { get; set; } = null!;
    public SimpleUser? CreatedBy { get; set; }
    public DateTime CreatedAt { get; set; }
    public string Description { get; set; } = null!;
    public string LeagueLogoUrl { get; set; } = null!;
    public string LeagueBannerUrl { get; set; } = null!;
    public string LeagueRewardsBanner { get; set; } = null!;

    /// <summary>The passcode; empty for an open league.</summary>
    public string RegistrationToken { get; set; } = null!;

    /// <summary>
    /// The converter is given PurchaseTermDummy beside the list's own element type, unlike the
    /// lists of MatchDescriptor's kind, which name a Voriza class.
    /// </summary>
    [JsonConverter(typeof(ConcreteListConverter<PurchaseTermDummy, PurchaseTerm>))]
    public List<PurchaseTerm> RegistrationTerms { get; set; } = null!;

    public DateTime RegistrationAvailableFrom { get; set; }
    public DateTime RegistrationAvailableTo { get; set; }
    public long RegistrationDurationMs { get; set; }
    public DateTime OpenedFrom { get; set; }
    /// <summary>
    /// Start, length and end are stored separately, and setting one doesn't move the others.
    /// LeaguePrice goes by this length, not by OpenedFrom and OpenedTo.
    /// </summary>
    public long LeagueDurationMs { get; set; }
    public DateTime OpenedTo { get; set; }
    public long RemainingTimeMs { get; set; }
    public bool IsFinished { get; set; }

    /// <summary>
    /// Json.NET can't create an interface, so the converter names the class to build. LeaguePrice
    /// takes the first entry in coins and counts the fee as 0 when there is none.
    /// </summary>
    [JsonConverter(typeof(ConcreteListConverter<VorizaMoneyValue, IMoneyValue>))]
    public List<IMoneyValue> ParticipationFee { get; set; } = null!;

    public int MaxPlayers { get; set; }
    public int AvailablePlaces { get; set; }
    public bool DynamicRewards { get; set; }
    public int MinScoreForCollectingRewards { get; set; }

    /// <summary>The prize, of which the places and the organiser get their percentages.</summary>
    [JsonConverter(typeof(ConcreteListConverter<VorizaMoneyValue, IMoneyValue>))]
    public List<IMoneyValue> WinnerMoneyRewards { get; set; } = null!;

    public double FirstPlaceRewardsPercentage { get; set; }
    public double SecondPlaceRewardsPercentage { get; set; }
    public double ThirdPlaceRewardsPercentage { get; set; }
    /// <summary>
    /// In percent, so 10 means a tenth. With a fee of 10 coins, 20 players and 24 hours,
    /// LeaguePrice gets a profit of 20 and a price of 10 + 4 + 4.8, rounded up to 19.
    /// </summary>
    public double OrganizerProfitPercentage { get; set; }

    [JsonConverter(typeof(ConcreteListConverter<VorizaItemCount, IItemCount>))]
    public List<IItemCount> FirstPlaceItemRewards { get; set; } = null!;

    [JsonConverter(typeof(ConcreteListConverter<VorizaItemCount, IItemCount>))]
    public List<IItemCount> SecondPlaceItemRewards { get; set; } = null!;

    [JsonConverter(typeof(ConcreteListConverter<VorizaItemCount, IItemCount>))]
    public List<IItemCount> ThirdPlaceItemRewards { get; set; } = null!;

    /// <summary>
    /// Null as long as nobody is entered for the place.
    /// </summary>
    public SimpleUser? WinnerFirst { get; set; }
    public SimpleUser? WinnerSecond { get; set; }
    public SimpleUser? WinnerThird { get; set; }
    public bool RewardsCollectedFirst { get; set; }
    public bool RewardsCollectedSecond { get; set; }
    public bool RewardsCollectedThird { get; set; }
    public int MaxMatchRewardsPerUser { get; set; }
    public int MaxMatchesWithSameUser { get; set; }
    public int RewardCollectTimeMs { get; set; }
    public int OnlineUsers { get; set; }
}
