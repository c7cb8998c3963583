/*
 * Sums up what the backend holds of a user as text or as a Standing, to be compared with what the
 * user's screens show. Lists are put into ordinal order, so equal contents give equal text
 * whatever order the backend returns them in.
 */
using Newtonsoft.Json;

namespace Zendria.Support.Lines;

/// <summary>What the backend has of a user, as <see cref="EveningUser"/> reads it from the screens.</summary>
public static class Books
{
    private const string Sticker = "-sticker";

    /// <summary>
    /// The second rating is the one in the user's group; First throws if the group has no entry for
    /// him.
    /// </summary>
    public static Standing StandingOf(GameWorld world, string id)
    {
        var account = world.Accounts.Get(id);
        return new(
            account.Coins, account.Rating, account.Wins, account.Draws, account.Losses, world.Groups.Of(account).UserScores!.First(score => score.UserId == id).Rating, world.Packs.Of(id).Count);
    }

    internal static string Of(GameWorld world, string id, string friend)
    {
        // Leaves out items with a count of 0. The ending is cut off later, so two of
        // "lion-sticker" become "lion:2".
        var stickers = world.Items.Of(id).Where(static item => item.Count > 0 && item.Item.Countable && item.ItemId.EndsWith(Sticker, StringComparison.Ordinal))
            .OrderBy(static item => item.ItemId, StringComparer.Ordinal);
        return new JObject
        {
            ["standing"] = $"{StandingOf(world, id)}",
            ["friends"] = string.Join(' ', world.Friends.Of(id).Keys.Order(StringComparer.Ordinal)),
            ["stickers"] = string.Join(' ', stickers.Select(static item => $"{item.ItemId[..^Sticker.Length]}:{item.Count}")),
            ["talk"] = string.Join('\n', world.Conversations.Between(id, friend).Select(static message => message.Message).Order(StringComparer.Ordinal)),
        }.ToString(Formatting.None);
    }
}
