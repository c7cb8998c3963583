/*
 * Turns the arenas and divisions of the world data into the records that a client receives at
 * log-in. Both lists are built once, when the ladder is made, and keep the order of the data,
 * because an entry's position is its id: Seasons picks a division by that index. Each arena goes
 * through ShowArena, which has its stadium packed by StadiumText.
 */
using Zendria.Core.Customization;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

/// <summary>The arenas and divisions that everybody climbs.</summary>
public sealed class Ladder(WorldData data)
{
    /// <summary>An arena's id is its place in this list, and so is a division's.</summary>
    public List<Arena> Arenas { get; } = [.. data.Arenas.Select(ShowArena)];

    /// <summary>
    /// The group size and the reward limits come from the round and the season packs, so they are
    /// the same in each division; only name, icon and the two counts differ.
    /// </summary>
    public List<Division> Divisions { get; } = [.. data.Divisions.Select((division, id) => new Division
    {
        Id = id,
        DivisionName = division.Name,
        DivisionIcon = division.Icon,
        PromotionCount = division.Up,
        RelegationCount = division.Down,
        DefaultGroupSize = data.Round.Places,
        CardPackScalePercentage = 100,
        RewardLimits = [.. data.SeasonPacks.Select(pack => new GroupRewardLimit { MinPosition = pack.From, MaxPosition = pack.To, CardPackType = pack.Pack })],
    })];

    /// <summary>A stadium as records carry it.</summary>
    public static string StadiumText(string name, string kind)
    {
        var stadium = new Stadium(name);
        // The slot has to exist in a new stadium's customization, or this throws.
        stadium.Customization!.getSlotData("stadium-base-type", CustomizationGroup.StaticTag)!.ChosenNode =
            CustomizationManager.Instance!.getResourceNode("stadium-base-types", kind);
        return stadium.SerializeToBinary(new ByteBuffer()).GetCompressedBase64();
    }

    /// <summary>
    /// Select passes the index as the id. Only MinRating bounds an arena, so a high rating stays
    /// within the range of the lower ones too.
    /// </summary>
    private static Arena ShowArena(WorldData.ArenaData arena, int id) => new()
    {
        ArenaId = id,
        ArenaName = arena.Name,
        ArenaIcon = arena.Icon,
        MinRating = arena.Rating,
        MaxRating = int.MaxValue,
        Stadium = StadiumText(arena.Name, arena.Stadium),
        QueueId = "",
        HomeOriginId = "",
        AwayOriginId = "",
        MatchPrice = [VorizaMoneyValue.MakeCoins(arena.Fee)],
        MatchMoneyRewards = [VorizaMoneyValue.MakeCoins(arena.Prize)],
        MatchItemRewards = [],
        AllowStandardMatchRewards = true,
        MatchWinRating = arena.Win,
        MatchLoseRating = arena.Lose,
        BotType = (BotType)arena.Bot,
        BotActive = true,
        BotSide = FieldSide.Away,
    };
}
