using Zendria.Client.Backend;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Metagame;

// The user's team, money and things, and where more of them come from.
public partial interface IUserSession
{
    /// <summary>The editors change the team and the formation in place.</summary>
    TeamManager TeamManager { get; }

    /// <summary>Sends the team with its customization, and the default formation.</summary>
    int PushTeamUpdates(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    /// <summary>The backend wasn't reached with the last change. It will be sent again.</summary>
    bool HasUnsavedTeam { get; }

    /// <summary>Nothing is on its way that the next change of the team would have to wait for, or could contradict.</summary>
    bool CanSaveTeam { get; }

    int UpgradePlayer(TeamPlayer player, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    UserInventory Inventory { get; }

    Wallet Wallet { get; }

    StoreInventory Store { get; }

    /// <summary>The store's catalogue is there.</summary>
    bool IsStoreReady { get; }

    /// <summary>While such a request runs, another one is dropped, and its handler with it.</summary>
    int GetAllMarketItems(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    /// <summary>The answer comes as an event with the id that this returns.</summary>
    int BuyItem(IMarketItem item, bool isSpecialOffer, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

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
