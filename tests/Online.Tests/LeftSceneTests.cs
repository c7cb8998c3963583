using System.Runtime.CompilerServices;
using Zendria.Client.MatchScene.Control;

namespace Zendria.Online.Tests;

public sealed class LeftSceneTests : IDisposable
{
    private readonly OnlineGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>Whoever still listened to something that stays would keep the whole scene, with its pictures.</summary>
    [Fact]
    public void Nothing_holds_a_scene_that_was_left()
    {
        var left = VisitBoth();
        // Whatever remembers its last scene has another one now.
        VisitBoth();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.DoesNotContain(left, static scene => scene.IsAlive);
    }

    // Not inlined, or the scenes would still be among this test's own variables.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference[] VisitBoth()
    {
        _game.Until(static () => OnlineGame.Hub.CurrentPanel is { Tab: { tabName: "play", Animating: false } });
        foreach (var screen in (string[])["store", "edit-team", "edit-kit", "edit-crest", "friends"])
        {
            UIManager.PushPanel(screen);
            _game.Step(40);
            UIManager.PopPanel();
            _game.Step(40);
        }
        var frontEnd = new WeakReference(_game.Host.App.Scenes.Active);
        OnlineGame.Hub.StartMatchmaking(OnlineGame.Session.Metagame.Arenas[0]);
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        var match = new WeakReference(_game.Host.App.Scenes.Active);
        MatchDirector.Current.OnManualLeave();
        _game.Until(() => !_game.IsInMatch);
        return [frontEnd, match];
    }
}
