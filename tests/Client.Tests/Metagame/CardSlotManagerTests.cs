using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;
using static Zendria.Client.Backend.MasterClient.ClientEventType;
using static Zendria.Client.Metagame.CardSlotManager.SlotState;

namespace Zendria.Client.Tests.Metagame;

public sealed class CardSlotManagerTests : IDisposable
{
    private readonly FakeSession _session = new();

    public void Dispose() => _session.Dispose();

    [Fact]
    public void A_pack_in_progress_is_always_in_a_visible_slot()
    {
        var packs = Enumerable.Range(0, 6).Select(i => Slot($"{i}", i)).ToList();
        packs[4].UnlockStartTime = _session.Now;
        var slots = Manager([.. packs.AsEnumerable().Reverse()]);
        Assert.Equal(["0", "1", "2", "4", "3", "5"], slots.SlotCardPacks.Select(pack => pack.Id));
        Assert.Equal((null, Closed), (slots.GetSlotPack(4), slots.GetSlotState(4)));

        slots.StartCardPackUnlocking(packs[0], null, null);
        Assert.Empty(_session.Requests);
        packs[4].UnlockStartTime = default;
        slots.StartCardPackUnlocking(packs[0], null, null);
        Assert.Equal(["unlock 0"], _session.Requests);
    }

    [Fact]
    public void A_pack_opens_after_its_time()
    {
        var pack = Slot("a", 0);
        pack.UnlockStartTime = new(2018, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        _session.Now = pack.UnlockStartTime.AddMinutes(1);
        Assert.Equal(Opening, CardSlotManager.GetPackState(pack));
        _session.Now = _session.Now.AddTicks(1);
        Assert.Equal(Open, CardSlotManager.GetPackState(pack));
        pack.UnlockStartTime = pack.UnlockStartTime.AddTicks(-1);
        Assert.Equal([Closed, Empty], [CardSlotManager.GetPackState(pack), CardSlotManager.GetPackState(null)]);
    }

    [Fact]
    public void Packs_are_filed_by_kind_and_a_slot_pack_is_never_the_free_one()
    {
        var none = Manager();
        Assert.Equal([DateTime.MaxValue, DateTime.MaxValue], [none.NextFreeCardPackTime, none.NextWinnersPackTime]);

        var free = new CardPack { Id = "free", UnlockStartTime = _session.Now };
        var slots = Manager(free, Slot("slot", 0), Special("young", 2), Special("old", 1), new CardPack { Id = "free", SlotPack = true });
        slots.UpdatePacks([free, Slot("slot", 0), Special("young", 2), Special("old", 1)]);
        Assert.Equal(_session.Now, slots.NextFreeCardPackTime);
        Assert.Equal(["old", "young"], slots.SpecialCardPacks.Select(pack => pack.Id));
        Assert.Equal(1, slots.ClaimFreeCardPack(null, null));
        Assert.Equal(["claim free"], _session.Requests);
    }

    [Fact]
    public void A_list_refreshes_held_packs_in_place_and_drops_the_missing()
    {
        var held = Slot("held", 0);
        var slots = Manager(held, Slot("gone", 1), Special("gone too", 1), new CardPack { Id = "free", UnlockStartTime = _session.Now });
        var news = Slot("held", 0);
        news.UnlockStartTime = _session.Now;
        _session.Events.Clear();
        slots.UpdatePacks([news]);
        Assert.Same(held, Assert.Single(slots.Packs));
        Assert.Equal((Opening, 0), (slots.GetSlotState(0), slots.SpecialCardPacks.Count));
        Assert.Empty(held.Cards);

        slots.UpdatePacks([]);
        Assert.Equal((0, 0), (slots.Packs.Count, slots.SlotCardPacks.Count));
        Assert.Equal(_session.Now, slots.NextFreeCardPackTime);
        Assert.Equal([CardSlotsRefresh, CardSlotsRefresh], _session.Events);
    }

    private CardSlotManager Manager(params CardPack[] packs) => new(_session, packs);

    private CardPack Slot(string id, int age) =>
        new() { Id = id, SlotPack = true, UnlockLengthMs = 60_000, CreatedAt = _session.Now.AddDays(age) };

    private CardPack Special(string id, int age) =>
        new() { Id = id, Origin = CardPackOriginEnum.Special, CreatedAt = _session.Now.AddDays(age) };
}
