using Zendria.Core.Foundation.Machine;
using Zendria.Core.Records.Possessions;

namespace Zendria.Gallery.Screens.Samples;

public static class SamplePacks
{
    /// <summary>One that can be opened, two that are closed, and a free slot.</summary>
    public static IEnumerable<CardPack> All =>
    [
        Make("ready", CardPackType.Regular, CoreClock.UtcNow.AddHours(-1), TimeSpan.FromMinutes(10)),
        Make("closed", CardPackType.Legendary, default, TimeSpan.FromHours(3)),
        Make("later", CardPackType.Rare, default, TimeSpan.FromMinutes(45)),
    ];

    public static CardPack Make(string id, CardPackType type, DateTime started, TimeSpan length, bool slot = true) => new()
    {
        Id = id, CardPackType = type, UnlockStartTime = started, UnlockLengthMs = (long)length.TotalMilliseconds, SlotPack = slot,
        Origin = slot ? CardPackOriginEnum.ArenaMatchReward : CardPackOriginEnum.Special, Cards = [], Money = [],
        // In the order in which they are made.
        CreatedAt = CoreClock.UtcNow,
    };
}
