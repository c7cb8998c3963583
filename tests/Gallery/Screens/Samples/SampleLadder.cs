/*
 * Makes a complete metagame for a session: divisions and arenas from the world asset, a group from
 * SampleGroup and a made-up score for the user. All of it is turned into JSON first, the form in
 * which MetagameManager takes it. The session must already have its user id and customizations,
 * because the group is made from them.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.Metagame;
using Zendria.Core.Foundation;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Foundation.Texts;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;

namespace Zendria.Gallery.Screens.Samples;

/// <summary>The delivered arenas. The user has come as far as the third one, and is too poor for it.</summary>
internal static class SampleLadder
{
    /// <summary>
    /// SampleGroup gives its group this id.
    /// </summary>
    public const string GroupID = "spring-7";

    public static MetagameManager Create(IMetagameSession session)
    {
        var world = JsonText.ParseObject(Util.loadDataAsset("DataFiles/backend/world"));
        // Divisions are numbered by their place in the asset, from 0. The sample group names
        // division 1, so the asset needs at least two.
        return new MetagameManager(session, new JObject
        {
            ["divisions"] = RecordJson.ToToken(world.ArrayValue("divisions").Select(static (division, id) => new Division
            {
                Id = id, DivisionName = $"{division["name"]}", DivisionIcon = $"{division["icon"]}", PromotionCount = (int)division["up"]!, RelegationCount = (int)division["down"]!, DefaultGroupSize = 30, RewardLimits = [],
            })),
            ["arenas"] = RecordJson.ToToken(world.ArrayValue("arenas").Select(ReadArena)),
            ["group"] = RecordJson.ToToken(SampleGroup.Create(session)),
            ["user-score"] = RecordJson.ToToken(new VorizaUserScore { UserId = session.UserID, Rating = 412, MaxRating = 418, Wins = 31 }),
        });
    }

    /// <summary>
    /// The id is again the place in the list. The stadium is made from the arena's name alone and
    /// packed as compressed Base64 text. A missing number makes the cast throw, a missing name only
    /// leaves the text empty.
    /// </summary>
    private static Arena ReadArena(JToken arena, int id) => new()
    {
        ArenaId = id, ArenaName = $"{arena["name"]}", ArenaIcon = $"{arena["icon"]}", MinRating = (int)arena["rating"]!,
        Stadium = new Stadium($"{arena["name"]}").SerializeToBinary(new ByteBuffer()).GetCompressedBase64(),
        MatchPrice = [VorizaMoneyValue.MakeCoins((int)arena["fee"]!)], MatchMoneyRewards = [VorizaMoneyValue.MakeCoins((int)arena["prize"]!)],
        MatchWinRating = (int)arena["win"]!, MatchLoseRating = (int)arena["lose"]!,
    };
}
