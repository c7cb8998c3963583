using Zendria.Client.MatchNetwork;

namespace Zendria.Client.MatchScene.Control.Ending;

/// <summary>Every way out of a match ends behind the closed curtain.</summary>
public sealed class MatchExit(GameApp app)
{
    private bool _isStopped;

    /// <summary>A match that nobody else started leads back to the front end, too, instead of ending the game.</summary>
    public static bool HasFrontEnd { get; set; }

    public void StopClient()
    {
        // Stopping reports a lost connection, which leads here again.
        if (_isStopped) return;
        _isStopped = true;
        MatchDirector.netClient?.Stop();
    }

    public void FadeOut()
    {
        var isAtHome = HasFrontEnd || StaticData.masterClient != null
            || GameBootstrapper.launchMode is GameBootstrapper.LaunchMode.InfrastructureNetwork or GameBootstrapper.LaunchMode.LocalPractice;
        if (isAtHome)
        {
            FadeToFrontEnd();
            return;
        }
        UIManager.Fader.SetColor(Color.Black);
        UIManager.Fader.SetCloseCallback(_ => Quit(), null);
        UIManager.Fader.Close();
    }

    public void FadeToFrontEnd()
    {
        UIManager.Fader.SetColor(Color.White);
        UIManager.Fader.SetCloseCallback(_ => ShowFrontEnd(), null);
        UIManager.Fader.Close(true);
    }

    public void ShowFrontEnd()
    {
        GameBootstrapper.notifyQuit(false, MatchDirector.netClient?.MatchID);
        if (MatchDirector.HasMatch) (GameBootstrapper.lastHomeScore, GameBootstrapper.lastAwayScore) = (MatchDirector.match.HomeScore, MatchDirector.match.AwayScore);
        app.Scenes.Load(StaticData.CLIENT_SCENE_ID);
    }

    public void Quit()
    {
        GameBootstrapper.notifyQuit(false, "");
        app.Quit();
    }
}
