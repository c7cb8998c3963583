using Zendria.Client.Backend;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Metagame;

public sealed partial class CardSlotManager
{
    /// <summary>Files a pack that isn't held yet.</summary>
    public void AddPack(CardPack pack)
    {
        if (File(pack) is { } change) Raise(change);
    }

    /// <summary>Refreshes the held pack in place, so that whoever shows it sees the new values; files it when none is held.</summary>
    public void UpdatePack(CardPack newPack)
    {
        if (Held(newPack) is not { } held)
        {
            AddPack(newPack);
            return;
        }
        RecordJson.Fill(RecordJson.ToToken(newPack), held);
        KeepNext(held);
    }

    /// <summary>Holds these packs and no others; only the next free pack and winners pack stay until others take their place.</summary>
    public void UpdatePacks(IEnumerable<CardPack> newPacks)
    {
        var ids = new HashSet<string>();
        foreach (var pack in newPacks)
        {
            ids.Add(pack.Id);
            UpdatePack(pack);
        }
        Drop(pack => !ids.Contains(pack.Id));
        SortPacks();
        Raise(MasterClient.ClientEventType.CardSlotsRefresh);
    }

    public void RemoveCardPack(CardPack pack)
    {
        if (!Drop(held => held.Id == pack.Id)) return;
        SortPacks();
        Raise(MasterClient.ClientEventType.CardSlotsRefresh);
    }

    /// <summary>Oldest first, but a pack in progress is always in a visible slot.</summary>
    public void SortPacks()
    {
        _slotPacks.Sort(static (one, other) => one.CreatedAt.CompareTo(other.CreatedAt));
        if (_slotPacks.FindIndex(InProgress) is not (var hidden and >= SlotCount)) return;
        var pack = _slotPacks[hidden];
        _slotPacks.RemoveAt(hidden);
        _slotPacks.Insert(SlotCount - 1, pack);
    }

    /// <returns>The event that says so; none when no list has changed.</returns>
    private MasterClient.ClientEventType? File(CardPack pack)
    {
        if (Held(pack) is not null) return null;
        _allPacks.Add(pack);
        if (pack.SlotPack)
        {
            _slotPacks.Add(pack);
            SortPacks();
            return MasterClient.ClientEventType.CardSlotsRefresh;
        }
        if (KeepNext(pack)) return null;
        _specialPacks.Add(pack);
        _specialPacks.Sort(static (one, other) => one.CreatedAt.CompareTo(other.CreatedAt));
        return MasterClient.ClientEventType.CardPacksInboxRefresh;
    }

    private CardPack? Held(CardPack pack) => _allPacks.Find(held => held.Id == pack.Id);

    private bool KeepNext(CardPack pack)
    {
        if (pack.SlotPack) return false;
        if (pack.Origin == CardPackOriginEnum.FreePack) _freeCardPack = pack;
        else if (pack.Origin == CardPackOriginEnum.WinnersPack) _winnerCardPack = pack;
        else return false;
        return true;
    }

    private bool Drop(Predicate<CardPack> unwanted)
    {
        _slotPacks.RemoveAll(unwanted);
        _specialPacks.RemoveAll(unwanted);
        return _allPacks.RemoveAll(unwanted) > 0;
    }
}
