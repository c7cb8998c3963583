/*
 * Receives the followed client's events, one per call, from GameBootstrapper's frame.
 */
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.MatchNetwork;

public sealed partial class GameBootstrapper
{
    public interface NetClientEventListener
    {
        void handleNetClientEvent(GenericNetworkClient.ClientEventArgs args);
    }
}
