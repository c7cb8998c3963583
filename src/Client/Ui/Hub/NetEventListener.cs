using Zendria.Client.Backend;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.Ui;

/// <summary>Hears what happens to the session and the match while the front end is open.</summary>
public interface NetEventListener
{
    /// <summary>Whether it hears of the session before the shown screen does, even while it is hidden itself.</summary>
    bool IsBackgroundListener { get; }

    /// <summary>Returns true to keep the event from everybody who comes later.</summary>
    bool HandleMasterClientEvent(MasterClient.ClientEventArgs args);

    bool HandleNetClientEvent(GenericNetworkClient.ClientEventArgs args);
}
