using Zendria.Client.Backend;
using Zendria.Core.Records;

namespace Zendria.Client.Metagame;

/// <summary>What home takes from the backend session for the packs that are won, earned and waited for.</summary>
public interface IPackSession : IPlaySession
{
    /// <inheritdoc cref="ITeamSession.Current"/>
    static new IPackSession? Current => ITeamSession.Current as IPackSession;

    CardSlotManager CardSlots { get; }

    DateTime NextFreeCardPackTime { get; }

    DateTime NextWinnerCardPackTime { get; }

    bool FreeCardPackReady { get; }

    bool WinnerCardPackReady { get; }

    /// <summary>How often the user has to win for his next winners pack.</summary>
    int WinnerPackWinsRemaining { get; }

    int RequestFreeCardPack(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int RequestWinnerCardPack(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    /// <summary>After an ad that was watched to its end. The answer holds what it was worth.</summary>
    int RequestAdReward(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);
}
