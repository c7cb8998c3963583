namespace Zendria.LocalBackend.World;

/// <summary>Rewards that wait to be opened.</summary>
public sealed class Packs(GameWorld world)
{
    private const long Minute = 60_000;

    /// <summary>The free pack and the winners pack open by themselves; of each there is always one.</summary>
    /// <param name="ready">Whether its time is up already.</param>
    public void GiveTimed(string account, CardPackOriginEnum origin, bool ready = false)
    {
        var length = world.Data.Packs[origin == CardPackOriginEnum.FreePack ? "Free" : "Winners"].Minutes * Minute;
        Add(account, CardPackType.Unknown, origin, slot: false, ready ? world.Now - length : world.Now, length);
    }

    /// <summary>One that has to be unlocked in a slot.</summary>
    public CardPack GiveSlot(string account, CardPackType type) =>
        Add(account, type, CardPackOriginEnum.ArenaMatchReward, slot: true, null, world.Data.Packs[$"{type}"].Minutes * Minute);

    /// <summary>One for the inbox, which opens at once.</summary>
    public void GiveSpecial(string account, CardPackType type, CardPackOriginEnum origin) => Add(account, type, origin, slot: false, world.Now, 0);

    public Dictionary<string, ICardPack> Of(string account) => world.Store
        .List<Row>("SELECT * FROM packs WHERE account = @account ORDER BY created_at, id", new { account })
        .ToDictionary(row => row.Id, ICardPack (row) => Show(row));

    private CardPack Add(string account, CardPackType type, CardPackOriginEnum origin, bool slot, long? unlockStart, long unlockMs)
    {
        var pack = new Row { Id = Ids.NewPack(), Type = type, Origin = origin, Slot = slot, CreatedAt = world.Now, UnlockStart = unlockStart, UnlockMs = unlockMs };
        world.Store.Execute(
            "INSERT INTO packs VALUES (@Id, @account, @Type, @Origin, @Slot, @CreatedAt, @UnlockStart, @UnlockMs)",
            new { pack.Id, account, pack.Type, pack.Origin, pack.Slot, pack.CreatedAt, pack.UnlockStart, pack.UnlockMs });
        return Show(pack);
    }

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
