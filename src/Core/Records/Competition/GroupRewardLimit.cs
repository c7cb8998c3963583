using Zendria.Core.Records.Possessions;

namespace Zendria.Core.Records.Competition;

/// <summary>The card pack for a range of final places, both ends included.</summary>
public sealed class GroupRewardLimit
{
    public int MinPosition { get; set; }
    public int MaxPosition { get; set; }
    public CardPackType CardPackType { get; set; }
}
