namespace Zendria.Client.FrontEnd.Rewards;

/// <summary>How the stage is lit for what was won, and what the screen calls it.</summary>
/// <param name="Title">The key of the title.</param>
/// <param name="Edge">Of the wall behind the prize.</param>
/// <param name="Middle">Of the same wall, where the light comes from.</param>
/// <param name="Metal">What the cup is made of; none for a bag.</param>
internal sealed record RewardLook(string Title, Color Edge, Color Middle, Color? Metal = null)
{
    private static readonly Color s_night = Color.Hex(0x314D79);

    /// <param name="mode">What was won.</param>
    /// <param name="isMoney">Nothing else is in the bag: whoever has made all his players better gets coins for their cards.</param>
    public static RewardLook Of(RewardsPanel.RewardMode mode, bool isMoney) => mode switch
    {
        RewardsPanel.RewardMode.FreeStickerPack => new("REWARDS_FREE_PACK", s_night, Color.Hex(0x0095FF)),
        RewardsPanel.RewardMode.WinnersStickerPack => new("REWARDS_WINNERS_PACK", Color.Hex(0x31794D), Color.Hex(0x00FF95)),
        RewardsPanel.RewardMode.GoldTrophy => Cup("REWARDS_FIRST_PRIZE", 0xECC000, 0xFEF29A, 0xFFC93C),
        RewardsPanel.RewardMode.SilverTrophy => Cup("REWARDS_SECOND_PRIZE", 0xD1D1D1, 0xF4F4F4, 0xC9D6EA),
        RewardsPanel.RewardMode.BronzeTrophy => Cup("REWARDS_THIRD_PRIZE", 0xFC8D15, 0xFFD28F, 0xD98148),
        _ => new(isMoney ? "REWARDS_BAG_OF_COINS" : "REWARDS_NEW_STICKERS", s_night, Color.Hex(0x0095FF)),
    };

    // A little darker, so that the cup stands out.
    private static RewardLook Cup(string title, uint edge, uint middle, uint metal) =>
        new(title, Color.Hex(edge) * 0.95f, Color.Hex(middle) * 0.95f, Color.Hex(metal));
}
