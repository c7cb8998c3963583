using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Rewards;

/// <summary>What was won, one card beside the other.</summary>
public sealed class RewardsList : QovListContainer<MarketItemWrapper>;
