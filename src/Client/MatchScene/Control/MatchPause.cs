using Zendria.Engine.Time;

namespace Zendria.Client.MatchScene.Control;

/// <summary>Tells those who play over the network that the app sleeps, and that it is back.</summary>
internal sealed class MatchPause(GameClock clock)
{
    private bool _isPaused;
    private float _start;

    public void Follow(bool paused)
    {
        if (paused == _isPaused) return;
        _isPaused = paused;
        EngineLog.Info("Game paused : " + paused);
        if (paused)
        {
            _start = clock.RealTime;
            MatchDirector.netClient?.OnGameSuspend();
        }
        else
        {
            EngineLog.Info($"We're resuming after {clock.RealTime - _start} seconds...");
            MatchDirector.netClient?.OnGameResume();
        }
    }
}
