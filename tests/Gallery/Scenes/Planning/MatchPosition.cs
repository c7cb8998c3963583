using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Model;

namespace Zendria.Gallery.Scenes.Planning;

public static class MatchPosition
{
    /// <summary>Changes the position of a running local match for both sides and for the server, and shows it.</summary>
    public static void Arrange(Action<MatchSnapshot> change)
    {
        MatchSnapshot?[] copies = [GameBootstrapper.netServer?.CurrentMatch, GameBootstrapper.otherClient?.CurrentMatch, DoZiriVadeded.match];
        foreach (var copy in copies.OfType<MatchSnapshot>()) change(copy);
        DoZiriVadeded.Current.UpdateViewFromMatch(false);
    }
}
