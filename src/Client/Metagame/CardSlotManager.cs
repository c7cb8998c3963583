using Zendria.Client.Backend;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Metagame;

/// <summary>
/// The packs that the signed-in user holds: those in the card slots, which he unlocks one at a time, the next free
/// pack and winners pack, and all others, which wait in the inbox.
/// </summary>
public sealed partial class CardSlotManager : SessionComponent
{
    public const int SlotCount = CardPack.SlotCount;

    private static readonly DateTime s_neverStarted = new(2018, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly List<CardPack> _allPacks = [];
    private readonly List<CardPack> _slotPacks = [];
    private readonly List<CardPack> _specialPacks = [];
    private CardPack? _freeCardPack;
    private CardPack? _winnerCardPack;

    public CardSlotManager(IMetagameSession session, IEnumerable<CardPack> packs) : base(session)
    {
        foreach (var pack in packs)
            File(pack);
    }

    public IReadOnlyList<CardPack> Packs => _allPacks;

    /// <summary>The first four are in the visible slots.</summary>
    public IReadOnlyList<CardPack> SlotCardPacks => _slotPacks;

    public IReadOnlyList<CardPack> SpecialCardPacks => _specialPacks;

    public DateTime NextFreeCardPackTime => OpeningTime(_freeCardPack);
    public DateTime NextWinnersPackTime => OpeningTime(_winnerCardPack);

    /// <summary>Whether a visible slot holds a pack that is being unlocked or waits to be claimed.</summary>
    public bool OpeningInProgress => _slotPacks.Take(SlotCount).Any(InProgress);

    public static SlotState GetPackState(CardPack? pack) => pack switch
    {
        null => SlotState.Empty,
        _ when pack.UnlockStartTime < s_neverStarted => SlotState.Closed,
        _ when OpeningTime(pack) < CoreClock.UtcNow => SlotState.Open,
        _ => SlotState.Opening,
    };

    public CardPack? GetSlotPack(int id) => id < SlotCount && id < _slotPacks.Count ? _slotPacks[id] : null;

    public SlotState GetSlotState(int id) => id < _slotPacks.Count ? GetPackState(_slotPacks[id]) : SlotState.Empty;

    /// <summary>Does nothing, and calls nobody back, while another pack is in progress.</summary>
    public void StartCardPackUnlocking(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData)
    {
        if (!OpeningInProgress) Session.RequestPackUnlocking(pack, handler, fwData);
    }

    public void ClaimCardPack(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData) =>
        Session.RequestPackClaim(pack, handler, fwData);

    /// <returns>The request's id.</returns>
    public int ClaimFreeCardPack(VorizaRequest.ResponseHandler? handler, object? fwData) => ClaimHeld(_freeCardPack, handler, fwData);

    /// <returns>The request's id.</returns>
    public int ClaimWinnersCardPack(VorizaRequest.ResponseHandler? handler, object? fwData) => ClaimHeld(_winnerCardPack, handler, fwData);

    private int ClaimHeld(CardPack? pack, VorizaRequest.ResponseHandler? handler, object? fwData) =>
        Session.RequestPackClaim(pack ?? throw new InvalidOperationException("There is no such pack to claim."), handler, fwData);

    /// <summary>A pack that nobody holds never opens.</summary>
    private static DateTime OpeningTime(CardPack? pack) => pack?.UnlockStartTime.AddMilliseconds(pack.UnlockLengthMs) ?? DateTime.MaxValue;

    private static bool InProgress(CardPack pack) => GetPackState(pack) is SlotState.Opening or SlotState.Open;
}
