using Zendria.Client.MatchNetwork;

namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    public void StartBooting() => s_match = GameBootstrapper.netClient?.CurrentMatch;
}
