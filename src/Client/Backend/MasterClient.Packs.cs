/*
 * Tells when the free pack and the winners pack can be had and passes claims on to CardSlots,
 * which also holds both times. The winners pack needs wins besides the time: they are counted from
 * the number stored in the account up to the one in the global score. Nothing is cached, so each
 * read reflects the present clock and score.
 */
using Zendria.Client.Backend.Requests.Possessions;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend;

public sealed partial class MasterClient
{
    public DateTime NextFreeCardPackTime => CardSlots.NextFreeCardPackTime;

    public DateTime NextWinnerCardPackTime => CardSlots.NextWinnersPackTime;

    public bool FreeCardPackReady => CoreClock.UtcNow >= NextFreeCardPackTime;

    public bool WinnerCardPackReady => CoreClock.UtcNow >= NextWinnerCardPackTime && WinnerPackWinsRemaining == 0;

    /// <summary>
    /// With 40 wins at the last pack and 43 now, three fewer than WinsForWinnersPack remain. Extra
    /// wins stop at 0 instead of going negative, and without a score the full number remains.
    /// </summary>
    public int WinnerPackWinsRemaining =>
        MyGlobalScore is { } score ? Math.Max(0, LastWinPackWinsCount + CardPack.WinsForWinnersPack - score.Wins) : CardPack.WinsForWinnersPack;

    /// <summary>The user's wins when he got his last winners pack.</summary>
    public int LastWinPackWinsCount
    {
        get => MyAccount?.LastWinCount ?? 0;
        set
        {
            // Without an account the value is dropped, and reading gives 0.
            if (MyAccount is { } account) account.LastWinCount = value;
        }
    }

    public int RequestFreeCardPack(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => CardSlots.ClaimFreeCardPack(handler, fwData);

    public int RequestWinnerCardPack(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => CardSlots.ClaimWinnersCardPack(handler, fwData);

    public int RequestPacks(VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        // Noted before the request goes out, since EndDoubt accepts only an answer to a question
        // that isn't older than the doubt. Until then ClearDoubts asks again.
        Doubt(RequestTypes.GetCardPacks);
        return Submit(new GetCardPacksRequest(handler, fwData));
    }

    public int RequestPackClaim(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData) =>
        Submit(new ClaimCardPackRequest(pack, handler, fwData));

    public void RequestPackUnlocking(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData) =>
        Submit(new StartCardPackUnlocking(pack, handler, fwData));
}
