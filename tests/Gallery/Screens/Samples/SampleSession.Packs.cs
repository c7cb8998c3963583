using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Foundation.Machine;
using Zendria.Core.Records.Possessions;

namespace Zendria.Gallery.Screens.Samples;

// Packs in every state. A claim is answered at once with what the test has put into the pack.
public sealed partial class SampleSession
{
    public CardSlotManager CardSlots => field ??= new(this, SamplePacks.All);

    public DateTime NextFreeCardPackTime { get; set; } = CoreClock.UtcNow.AddMinutes(201);

    public DateTime NextWinnerCardPackTime { get; set; } = CoreClock.UtcNow.AddHours(-1);

    public bool FreeCardPackReady => CoreClock.UtcNow >= NextFreeCardPackTime;

    public bool WinnerCardPackReady => WinnerPackWinsRemaining == 0 && CoreClock.UtcNow >= NextWinnerCardPackTime;

    public int WinnerPackWinsRemaining { get; set; } = 3;

    /// <summary>What the next claim or ad answers; none for a refusal.</summary>
    public object? Reward { get; set; }

    /// <summary>The packs that were claimed or whose unlocking was started.</summary>
    public List<string> PackRequests { get; } = [];

    public int RequestFreeCardPack(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => AnswerPack("free", handler, fwData);

    public int RequestWinnerCardPack(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => AnswerPack("winners", handler, fwData);

    public int RequestAdReward(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => AnswerPack("ad", handler, fwData);

    public int RequestPackClaim(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData) => AnswerPack(pack.Id, handler, fwData);

    public void RequestPackUnlocking(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData)
    {
        PackRequests.Add(pack.Id);
        pack.UnlockStartTime = CoreClock.UtcNow;
    }

    private int AnswerPack(string id, VorizaRequest.ResponseHandler? handler, object? fwData)
    {
        PackRequests.Add(id);
        handler?.Invoke(new(PackRequests.Count, Reward is not null, "", Reward, fwData));
        return PackRequests.Count;
    }
}
