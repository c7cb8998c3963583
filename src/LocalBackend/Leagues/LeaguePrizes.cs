using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.Leagues;

/// <summary>What a league pays when it is over. The best collect it themselves.</summary>
public sealed class LeaguePrizes(GameWorld world)
{
    private const int Places = 3;

    /// <summary>That are settled at once. Others wait meanwhile, and guests could let hundreds end in the same moment.</summary>
    private const int MostAtOnce = 20;

    /// <summary>Leagues that couldn't be settled, and when each is tried again: they shall not take the place of the others.</summary>
    private readonly Dictionary<string, long> _putOff = [];

    /// <summary>Finishes the leagues whose time is up and whose last match is counted, and those in which nobody has anybody to play.</summary>
    public void SettleAll()
    {
        var due = world.Store.List<string>(
            """
            SELECT id FROM leagues WHERE settled = 0 AND (ends_at <= @Now
                OR (registration_to <= @Now AND NOT EXISTS (SELECT 1 FROM league_members WHERE league = id LIMIT 1 OFFSET 1)))
                AND id NOT IN (SELECT origin_id FROM matches WHERE state = 'open')
                AND id NOT IN @putOff
            LIMIT @MostAtOnce
            """,
            new { world.Now, MostAtOnce, putOff = _putOff.Where(league => league.Value > world.Elapsed).Select(static league => league.Key) });
        due.ForEach(TrySettle);
    }

    /// <summary>In the leagues of users bots pay their fee like everybody, as long as they have the money.</summary>
    public int Pot(League league) =>
        league.Creator is null ? league.Pot : league.Pot + Math.Min(league.BotFees, league.Fee * world.LeagueRegister.CountBots(league));

    /// <summary>Nobody loses money by winning, however little there is in the pot.</summary>
    /// <param name="place">From 1.</param>
    private int Coins(League league, int place) => Math.Max(Share(league, new LeagueShares(league.Cut).Of(place)), place == 1 ? league.Fee : 0);

    private int Share(League league, int percent) => (int)((long)Pot(league) * percent / 100);

    /// <param name="place">From 1 to 3.</param>
    public VorizaItemCount Stickers(League league, int place)
    {
        var tags = world.Data.League.StickerTags;
        var tag = tags[(int)(tags.Count * world.Dice.Roll("league prize", league.Number))];
        return new() { Item = Goods.Sticker(tag, countable: true), Count = world.Data.League.Stickers[place - 1] };
    }

    public (VorizaUserItem Stickers, int Coins) Collect(string account, string id)
    {
        var league = world.LeagueRegister.Get(id);
        var member = world.LeagueRegister.Find(league, account);
        if (member is not { Place: >= 1 and <= Places, Collected: false }) throw new RefusedException("There is no prize for you here.");
        world.Store.Execute("UPDATE league_members SET collected = 1 WHERE league = @id AND account = @account", new { id, account });

        var (coins, stickers) = (Coins(league, member.Place), Stickers(league, member.Place));
        world.Accounts.Book(account, coins);
        return (world.Items.Give(account, stickers.Item, stickers.Count), coins);
    }

    /// <summary>Whatever is wrong with a league, everybody else goes on playing.</summary>
    private void TrySettle(string id)
    {
        _putOff.Remove(id);
        if (world.Store.Try(() => Settle(world.Store.One<League>("SELECT * FROM leagues WHERE id = @id", new { id }))) is not { } failure) return;
        Log.Error($"The league {id} can't be settled. It is tried again in an hour: {failure}");
        _putOff[id] = world.Elapsed + Hour;
    }

    private void Settle(League league)
    {
        var table = world.LeagueTables.Of(league);
        // Whoever was alone has won nothing but what he has paid.
        var isAlone = table.Count == 1;
        foreach (var score in table)
        {
            // Bots don't come for their prizes.
            world.Store.Execute(
                """
                UPDATE league_members SET place = @Ordinal, collected = @isAlone OR (SELECT person > 0 FROM accounts WHERE id = account)
                WHERE league = @Id AND account = @UserId
                """,
                new { score.Ordinal, isAlone, league.Id, score.UserId });
            if (!isAlone && score.Ordinal <= Places)
                world.Events.Tell(score.UserId, MessageTypes.GroupStatusUpdate, text: $"\"{league.Name}\" is over, and your prize is waiting in Leagues!");
        }
        world.Store.Execute("UPDATE leagues SET settled = 1, ends_at = min(ends_at, @Now) WHERE id = @Id", new { league.Id, world.Now });
        if (isAlone) PayBack(league, table[0].UserId);
        else if (league.Creator != null) world.Accounts.Book(league.Creator, Share(league, league.Cut));
    }

    private void PayBack(League league, string account)
    {
        world.Accounts.Book(account, account == league.Creator ? Math.Max(league.Price, league.Fee) : league.Fee);
        world.Events.Tell(account, MessageTypes.GroupStatusUpdate, text: $"Nobody else has joined \"{league.Name}\", so it is over. You have your coins back.");
    }
}
