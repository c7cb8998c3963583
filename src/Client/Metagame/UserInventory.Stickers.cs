using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Metagame;

public sealed partial class UserInventory
{
    private const string StickerEnding = "-sticker";

    private IEnumerable<VorizaUserItem> Stickers =>
        _items.Where(owned => owned.Item.CategoryId == "stickers" && owned.ItemId.EndsWith(StickerEnding, StringComparison.Ordinal));

    /// <summary>The stickers to take into a match; -1 is unlimited.</summary>
    public Dictionary<string, int> GetAvailableStickers() =>
        Stickers.ToDictionary(owned => owned.ItemId[..^StickerEnding.Length], owned => owned.Item.Countable ? owned.Count : -1);

    /// <summary>Takes the stickers that a match has left. It can't add any.</summary>
    public void UpdateAvailableStickers(IReadOnlyDictionary<string, int> counts)
    {
        foreach (var owned in Stickers.Where(owned => owned.Item.Countable))
        {
            if (counts.TryGetValue(owned.ItemId[..^StickerEnding.Length], out var left)) owned.Count = Math.Min(owned.Count, left);
        }
    }
}
