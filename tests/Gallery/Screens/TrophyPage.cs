/*
 * Shows the rewards page in gold trophy mode, with a regular pack and no money.
 */
using Zendria.Client.FrontEnd.Entry.Rewards;
using Zendria.Core.Records;

namespace Zendria.Gallery.Screens;

/// <summary>The cup of a league, with some stickers in it.</summary>
internal sealed class TrophyPage : RewardsPage
{
    public override string Name => "Screens/Trophy";

    protected override CardPackType Pack => CardPackType.Regular;

    protected override RewardsPanel.RewardMode Mode => RewardsPanel.RewardMode.GoldTrophy;

    protected override int Count => 1;

    protected override List<IMoneyValue> Money => [];

    /// <summary>
    /// Leaves out the first three items, so seven would become four; fewer than three would throw.
    /// </summary>
    protected override List<VorizaUserItem> Won(SampleSession session) => base.Won(session)[3..];
}
