using Newtonsoft.Json;
using Zendria.Core.Records.Possessions;

namespace Zendria.Core.Records.Matches;

/// <summary>What one side has earned by a match.</summary>
public sealed class VorizaMatchRewards
{
    [JsonConverter(typeof(ConcreteListConverter<VorizaItemCount, IItemCount>))]
    public List<IItemCount> RewardItems { get; set; } = null!;

    [JsonConverter(typeof(ConcreteListConverter<VorizaMoneyValue, IMoneyValue>))]
    public List<IMoneyValue> RewardMoney { get; set; } = null!;

    public CardPack? CardPack { get; set; }
    public long RewardXp { get; set; }

    /// <summary>The change of the rating, not experience.</summary>
    public long RewardExp { get; set; }

    public long Level { get; set; }

    /// <summary>1 for a win, 0 for a draw, -1 for a loss.</summary>
    public int Outcome { get; set; }

    /// <summary>Opponents have given too many wins away on this day: this one gives the fee back, if there was one, and counts for nothing.</summary>
    public bool IsOnlyFee { get; set; }

    /// <summary>Doesn't look at the card pack: whoever drops empty rewards has to keep it.</summary>
    [JsonIgnore]
    public bool IsEmpty => RewardItems is not { Count: > 0 } && RewardMoney is not { Count: > 0 } && RewardExp == 0 && !IsOnlyFee;
}
