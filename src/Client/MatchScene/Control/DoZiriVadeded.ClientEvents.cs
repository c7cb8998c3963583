using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded : GameBootstrapper.NetClientEventListener
{
    public void handleNetClientEvent(GenericNetworkClient.ClientEventArgs args) => Tell(gameClientEvent, args);

    /// <summary>Sends a sticker to the other side.</summary>
    public void SendEmote(string emoteTag) => netClient?.SendEmote(emoteTag);
}
