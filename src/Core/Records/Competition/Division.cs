using Newtonsoft.Json;

namespace Zendria.Core.Records.Competition;

/// <summary>A level of the group ladder.</summary>
public sealed class Division
{
    public int Id { get; set; }

    /// <summary>Percent of a group, not a number of users; so is <see cref="RelegationCount"/>.</summary>
    public int PromotionCount { get; set; }

    public int RelegationCount { get; set; }
    public string DivisionName { get; set; } = null!;
    public string DivisionIcon { get; set; } = null!;
    public int DefaultGroupSize { get; set; }
    public int CardPackScalePercentage { get; set; }

    [JsonConverter(typeof(ConcreteListConverter<GroupRewardLimit, GroupRewardLimit>))]
    public List<GroupRewardLimit> RewardLimits { get; set; } = null!;
}
