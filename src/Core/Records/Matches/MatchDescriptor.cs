using Newtonsoft.Json;
using Zendria.Core.Records.Possessions;

namespace Zendria.Core.Records.Matches;

/// <summary>How a match is set up: its stadium, what it costs and pays, and its bot. Arenas and leagues set up all of theirs alike.</summary>
public class MatchDescriptor
{
    /// <summary>Base64 of the deflated binary stadium.</summary>
    public string Stadium { get; set; } = null!;

    /// <summary>Stays empty: <see cref="Stadium"/> says it all. Others still look for the key.</summary>
    public Stadium? StadiumObj { get; }

    public string QueueId { get; set; } = null!;
    public MatchMakingOrigin Origin { get; set; }
    public string HomeOriginId { get; set; } = null!;
    public string AwayOriginId { get; set; } = null!;

    [JsonConverter(typeof(ConcreteListConverter<VorizaMoneyValue, IMoneyValue>))]
    public List<IMoneyValue> MatchPrice { get; set; } = null!;

    [JsonIgnore]
    public bool IsFree => VorizaMoneyValue.GetCoinCount(MatchPrice) == 0;

    [JsonConverter(typeof(ConcreteListConverter<VorizaMoneyValue, IMoneyValue>))]
    public List<IMoneyValue> MatchMoneyRewards { get; set; } = null!;

    [JsonConverter(typeof(ConcreteListConverter<VorizaItemCount, IItemCount>))]
    public List<IItemCount> MatchItemRewards { get; set; } = null!;

    public int MatchXpReward { get; set; }
    public bool AllowStandardMatchRewards { get; set; }

    /// <summary>What a win adds to the rating, and a loss takes from it.</summary>
    public int MatchWinRating { get; set; }
    public int MatchLoseRating { get; set; }

    public BotType BotType { get; set; }
    public bool BotActive { get; set; }
    public FieldSide BotSide { get; set; }
    public bool BotHome { get; set; }
}
