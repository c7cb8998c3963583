using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match;

/// <summary>Starts the match scene, lets a page do its part, and clears up behind it.</summary>
internal sealed class HudStage : Component
{
    private bool _shown;

    public Action<MatchDirector>? Show { get; set; }

    public GenericNetworkClient? Client { get; set; }

    protected override void OnFirstFrame()
    {
        // The hub has let go of the last match's client by now.
        GameBootstrapper.netClient = Client;
        MatchDirector.Current.StartBooting();
    }

    protected override void OnFrame()
    {
        if (_shown || MatchDirector.Current is not { Enabled: true } scene) return;
        _shown = true;
        Show?.Invoke(scene);
    }

    protected override void OnDestroyed() => GameBootstrapper.notifyQuit(true, null);
}
