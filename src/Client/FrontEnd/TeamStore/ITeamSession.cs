using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Records;

namespace Zendria.Client.FrontEnd.TeamStore;

/// <summary>What the team's screens need of the signed-in user's session.</summary>
public interface ITeamSession
{
    /// <summary>None while nobody is signed in: then no button leads to these screens.</summary>
    static ITeamSession? Current => (object?)StaticData.masterClient as ITeamSession;

    string UserID { get; }

    VorizaUser MyAccount { get; }

    /// <summary>None without a group.</summary>
    Division? MyDivision { get; }

    GameRules ServerRules { get; }

    /// <summary>The editors change the team and the formation in place.</summary>
    TeamManager TeamManager { get; }

    UserInventory Inventory { get; }

    StoreInventory Store { get; }

    /// <summary>The catalogue is there.</summary>
    bool IsStoreReady { get; }

    /// <summary>Asks for the store's catalogue. While such a request runs, another one is dropped, and its handler with it.</summary>
    int GetAllMarketItems(VorizaRequest.ResponseHandler? handler = null, object? forwardedData = null);

    /// <summary>Sends the team and its formation as they are now.</summary>
    int PushTeamUpdates(VorizaRequest.ResponseHandler? handler = null, object? forwardedData = null);

    int UpgradePlayer(TeamPlayer player, VorizaRequest.ResponseHandler? handler = null, object? forwardedData = null);
}
