/*
 * Sets up RewardsPage for a gold trophy without money, by overriding what the base page asks for.
 */
using Zendria.Client.FrontEnd.Rewards;
using Zendria.Core.Records.Possessions;
using Zendria.Gallery.Screens.Play;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Competition;

/// <summary>The cup of a league, with some stickers in it.</summary>
internal sealed class TrophyPage : RewardsPage
{
    public override string Name => "Screens/Trophy";

    protected override CardPackType Pack => CardPackType.Regular;

    protected override RewardsPanel.RewardMode Mode => RewardsPanel.RewardMode.GoldTrophy;

    protected override int Count => 1;

    protected override List<IMoneyValue> Money => [];

    /// <summary>
    /// Keeps only the last item the base page would give. The base list must not be empty, or the
    /// range fails.
    /// </summary>
    protected override List<VorizaUserItem> Won(SampleSession session) => base.Won(session)[^1..];
}
