using Zendria.Client.Backend;
using Zendria.Core.Records;

namespace Zendria.Client.Metagame;

/// <summary>What the screens of the own team take from the backend session.</summary>
public interface ITeamSession
{
    /// <summary>The session of the signed-in user, if there is one, unless another was set.</summary>
    static ITeamSession? Current
    {
        get => field ?? (StaticData.masterClient is { IsConnected: true } session ? session : null);
        set;
    }

    string UserID { get; }

    VorizaUser? MyAccount { get; }

    /// <summary>None without a group.</summary>
    Division? MyDivision { get; }

    GameRules ServerRules { get; }

    /// <summary>The editors change the team and the formation in place.</summary>
    TeamManager TeamManager { get; }

    UserInventory Inventory { get; }

    StoreInventory Store { get; }

    /// <summary>The store's catalogue is there.</summary>
    bool IsStoreReady { get; }

    /// <summary>While such a request runs, another one is dropped, and its handler with it.</summary>
    int GetAllMarketItems(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    /// <summary>Sends the team with its customization, and the default formation.</summary>
    int PushTeamUpdates(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int UpgradePlayer(TeamPlayer player, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);
}
