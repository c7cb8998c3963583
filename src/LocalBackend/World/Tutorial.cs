using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

public sealed class Tutorial(GameWorld world)
{
    /// <summary>About what such a match brings. Nobody but the client has seen it.</summary>
    private const int Experience = 1000;

    /// <summary>Pays the first match, which was played against the game itself, like a win in the first arena.</summary>
    /// <returns>None when it was paid before.</returns>
    public VorizaMatchRewards? Finish(string account)
    {
        var arena = world.Data.Arenas[0];
        var first = world.Store.Execute(
            """
            UPDATE accounts SET tutorial_done = 1, coins = coins + @Prize, rating = rating + @Win, max_rating = max(max_rating, rating + @Win), wins = wins + 1, xp = xp + @Experience
            WHERE id = @account AND tutorial_done = 0
            """,
            new { account, arena.Prize, arena.Win, Experience });
        if (first == 0) return null;
        return new()
        {
            Outcome = 1,
            RewardItems = [],
            RewardMoney = [VorizaMoneyValue.MakeCoins(arena.Prize)],
            RewardExp = arena.Win,
            RewardXp = Experience,
            Level = 1,
            CardPack = world.Packs.GiveSlot(account, CardPackType.Regular),
        };
    }
}
