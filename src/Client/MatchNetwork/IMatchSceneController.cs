namespace Zendria.Client.MatchNetwork;

/// <summary>The component beside the launcher that shows the match.</summary>
public interface IMatchSceneController
{
    bool Enabled { get; set; }

    /// <summary>Begins with the scene. When the launch has failed, the game isn't ready.</summary>
    void StartBooting();
}
