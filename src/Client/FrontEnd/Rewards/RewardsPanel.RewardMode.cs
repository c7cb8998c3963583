/*
 * Chooses the look of the prize through RewardLook.Of; without one, SetUp takes GenericSticker.
 */
namespace Zendria.Client.FrontEnd.Rewards;

public sealed partial class RewardsPanel
{
    /// <summary>What was won.</summary>
    public enum RewardMode
    {
        GenericSticker,
        FreeStickerPack,
        WinnersStickerPack,
        GoldTrophy,
        SilverTrophy,
        BronzeTrophy,
    }
}
