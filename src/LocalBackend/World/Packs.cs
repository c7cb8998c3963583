/*
 * Keeps each account's packs as rows in the store, from the gift through the unlocking to the
 * opening. A pack's state isn't stored: Show derives it from the start and the length of its
 * unlocking whenever a pack is shown. Slot packs come without a start and need StartUnlocking;
 * timed and special ones have theirs from the beginning. Open deletes the row, lets PackContents
 * draw, books the money and puts a new timed pack in the place of an opened one.
 */
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

/// <summary>Rewards that wait to be opened.</summary>
public sealed class Packs(GameWorld world)
{
    /// <summary>The free pack and the winners pack open by themselves; of each there is always one.</summary>
    /// <param name="ready">Whether its time is up already.</param>
    public void GiveTimed(string account, CardPackOriginEnum origin, bool ready = false)
    {
        var length = world.Data.Packs[origin == CardPackOriginEnum.FreePack ? "Free" : "Winners"].Minutes * Minute;
        // A start that lies a whole length back makes start plus length equal to now, which Show
        // already counts as unlocked.
        Add(account, CardPackType.Unknown, origin, slot: false, ready ? world.Now - length : world.Now, length);
    }

    /// <summary>One that has to be unlocked in a slot.</summary>
    public CardPack GiveSlot(string account, CardPackType type) =>
        Add(account, type, CardPackOriginEnum.ArenaMatchReward, slot: true, null, world.Data.Packs[$"{type}"].Minutes * Minute);

    /// <summary>One for the inbox, which opens at once.</summary>
    public void GiveSpecial(string account, CardPackType type, CardPackOriginEnum origin) => Add(account, type, origin, slot: false, world.Now, 0);

    public Dictionary<string, CardPack> Of(string account) => world.Store
        .List<Row>("SELECT * FROM packs WHERE account = @account ORDER BY created_at, id", new { account })
        .ToDictionary(row => row.Id, Show);

    /// <summary>The prize of a win in an arena; none while all slots are taken.</summary>
    public CardPack? GiveForWin(string account, WorldData.ArenaData arena)
    {
        // Only here are the slots counted; GiveSlot adds a pack without asking.
        if (world.Store.One<int>("SELECT count(*) FROM packs WHERE account = @account AND slot = 1", new { account }) >= CardPack.SlotCount) return null;
        // The three numbers are weights and needn't add up to 100. With 70, 25 and 5 the draw is 0
        // to 99: up to 69 is Regular, 70 to 94 Rare, 95 and above Legendary.
        var draw = Random.Shared.Next(arena.Packs.Sum());
        return GiveSlot(account, draw < arena.Packs[0] ? CardPackType.Regular : draw < arena.Packs[0] + arena.Packs[1] ? CardPackType.Rare : CardPackType.Legendary);
    }

    public CardPack StartUnlocking(string account, string id)
    {
        var pack = Get(account, id);
        if (!pack.Slot || pack.UnlockStart != null) throw new RefusedException("This pack doesn't need to be unlocked.");
        // A pack whose time is up still counts here until Open deletes it.
        if (world.Store.One<bool>("SELECT EXISTS (SELECT 1 FROM packs WHERE account = @account AND slot = 1 AND unlock_start IS NOT NULL)", new { account }))
            throw new RefusedException("Only one pack can be unlocked at a time.");
        world.Store.Execute("UPDATE packs SET unlock_start = @Now WHERE id = @id", new { world.Now, id });
        // Read again, because the row fetched above doesn't have the new start.
        return Show(Get(account, id));
    }

    /// <returns>The pack with all that was in it, which the account has now.</returns>
    public CardPack Open(string account, string id)
    {
        var row = Get(account, id);
        var pack = Show(row);
        if (!pack.Unlocked) throw new RefusedException("This pack isn't ready yet.");
        // This has to come before the deletion: when wins are missing it throws, and the pack
        // stays.
        if (row is { Slot: false, Origin: CardPackOriginEnum.WinnersPack }) StartNextWins(account);
        world.Store.Execute("DELETE FROM packs WHERE id = @id", new { id });

        var (items, coins, bonds) = world.PackContents.Draw(account, Kind(row));
        world.Accounts.Book(account, coins, bonds);
        pack.Cards = [.. items];
        if (coins > 0) pack.Money.Add(VorizaMoneyValue.Coin, VorizaMoneyValue.MakeCoins(coins));
        if (bonds > 0) pack.Money.Add(VorizaMoneyValue.Bond, VorizaMoneyValue.MakeBonds(bonds));
        // The successor's time starts at the opening, not when the old pack became ready.
        if (IsTimed(row)) GiveTimed(account, row.Origin);
        return pack;
    }

    /// <summary>
    /// Checks and takes the wins in one statement; no changed row means too few. If 5 were needed
    /// and the last pack was at 12, 17 wins would do. With 20 the mark moves to 20, so the surplus
    /// isn't carried over.
    /// </summary>
    private void StartNextWins(string account)
    {
        var enough = world.Store.Execute(
            "UPDATE accounts SET last_win_pack = wins WHERE id = @account AND wins >= last_win_pack + @WinsForWinnersPack",
            new { account, CardPack.WinsForWinnersPack });
        if (enough == 0) throw new RefusedException($"This pack needs {CardPack.WinsForWinnersPack} wins.");
    }

    /// <summary>
    /// The or belongs to the pattern after is, so the slot condition holds for both origins.
    /// </summary>
    private static bool IsTimed(Row row) => !row.Slot && row.Origin is CardPackOriginEnum.FreePack or CardPackOriginEnum.WinnersPack;

    /// <summary>
    /// Gives the key into the pack data. The origin is asked first, since timed packs are stored
    /// with the type Unknown and would otherwise end as Regular.
    /// </summary>
    private static string Kind(Row row) => row switch
    {
        { Slot: false, Origin: CardPackOriginEnum.FreePack } => "Free",
        { Slot: false, Origin: CardPackOriginEnum.WinnersPack } => "Winners",
        { Type: CardPackType.Legendary or CardPackType.Gold } => "Legendary",
        { Type: CardPackType.Rare or CardPackType.Silver } => "Rare",
        _ => "Regular",
    };

    /// <summary>
    /// A pack of another account is treated like one that doesn't exist.
    /// </summary>
    private Row Get(string account, string id) =>
        world.Store.Find<Row>("SELECT * FROM packs WHERE id = @id AND account = @account", new { id, account }) ?? throw new RefusedException("There is no such pack.");

    private CardPack Add(string account, CardPackType type, CardPackOriginEnum origin, bool slot, long? unlockStart, long unlockMs)
    {
        var pack = new Row { Id = Ids.NewPack(), Type = type, Origin = origin, Slot = slot, CreatedAt = world.Now, UnlockStart = unlockStart, UnlockMs = unlockMs };
        // The values go in by position, so their order must stay that of the table's columns.
        world.Store.Execute(
            "INSERT INTO packs VALUES (@Id, @account, @Type, @Origin, @Slot, @CreatedAt, @UnlockStart, @UnlockMs)",
            new { pack.Id, account, pack.Type, pack.Origin, pack.Slot, pack.CreatedAt, pack.UnlockStart, pack.UnlockMs });
        return Show(pack);
    }

    /// <summary>
    /// Without a start the comparison with now is false, so such a pack is locked. Cards and money
    /// are empty until Open fills them.
    /// </summary>
    private CardPack Show(Row row) => new()
    {
        Id = row.Id,
        Cards = [],
        Money = [],
        UnlockStartTime = row.UnlockStart?.ToUtc() ?? DateTime.MinValue,
        UnlockLengthMs = row.UnlockMs,
        Unlocked = row.UnlockStart + row.UnlockMs <= world.Now,
        CardPackType = row.Type,
        Origin = row.Origin,
        SlotPack = row.Slot,
        CreatedAt = row.CreatedAt.ToUtc(),
    };

    private sealed class Row
    {
        public string Id { get; init; } = "";
        public CardPackType Type { get; init; }
        public CardPackOriginEnum Origin { get; init; }
        public bool Slot { get; init; }
        public long CreatedAt { get; init; }
        public long? UnlockStart { get; init; }
        public long UnlockMs { get; init; }
    }
}
