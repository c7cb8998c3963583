using Zendria.Client.Backend;
using Zendria.Core.Customization;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Metagame;

/// <summary>What the parts of a session's state need of the session that owns them.</summary>
public interface IMetagameSession
{
    /// <summary>The signed-in user's id.</summary>
    string UserID { get; }

    /// <summary>The newest that the session has heard; what comes later has a later moment.</summary>
    DateTime Moment { get; }

    UserProfiles Users { get; }
    GameRules ServerRules { get; }
    CustomizationManager CustomizationMgr { get; }

    /// <summary>The signed-in user's squad.</summary>
    UserTeam Team { get; }

    Wallet Wallet { get; }

    void InvokeEvent(object sender, MasterClient.ClientEventArgs args);

    void Log(string text);

    void LogWarning(string text);

    void LogError(string text);

    /// <summary>Asks the backend for everything that the user owns.</summary>
    void RequestItems();

    /// <returns>The request's id.</returns>
    int RequestPackClaim(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData);

    void RequestPackUnlocking(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData);
}
