/*
 * Makes a metagame for a session from the arenas in the world asset. Divisions and group stay
 * empty, and the user's score is made up. The data goes in as JSON, the form in which
 * MetagameManager takes it.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.Metagame;
using Zendria.Core.Foundation;
using Zendria.Core.Records;

namespace Zendria.Gallery.Screens;

/// <summary>The delivered arenas. The user has come as far as the third one, and is too poor for it.</summary>
internal static class SampleLadder
{
    public static MetagameManager Create(IMetagameSession session)
    {
        var world = JsonText.ParseObject(Util.loadDataAsset("DataFiles/backend/world"));
        return new MetagameManager(session, new JObject
        {
            ["divisions"] = new JArray(),
            ["arenas"] = RecordJson.ToToken(world.ArrayValue("arenas").Select(ReadArena)),
            ["group"] = new JObject(),
            ["user-score"] = RecordJson.ToToken(new VorizaUserScore { UserId = session.UserID, Rating = 412, MaxRating = 418, Wins = 31 }),
        });
    }

    /// <summary>
    /// The id is the arena's place in the asset, from 0, so a new order there changes the ids. A
    /// missing name or icon becomes an empty text, while a missing number makes the cast throw.
    /// </summary>
    private static Arena ReadArena(JToken arena, int id) => new()
    {
        ArenaId = id, ArenaName = $"{arena["name"]}", ArenaIcon = $"{arena["icon"]}", MinRating = (int)arena["rating"]!,
        Stadium = new Stadium($"{arena["name"]}").SerializeToBinary(new ByteBuffer()).GetCompressedBase64(),
        MatchPrice = [VorizaMoneyValue.MakeCoins((int)arena["fee"]!)], MatchMoneyRewards = [VorizaMoneyValue.MakeCoins((int)arena["prize"]!)],
        MatchWinRating = (int)arena["win"]!, MatchLoseRating = (int)arena["lose"]!,
    };
}
