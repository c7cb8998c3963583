namespace Zendria.Client.MatchScene.Control;

/// <summary>What the scene asks of the tutorial.</summary>
public interface IMatchTutorial
{
    /// <summary>It leads the player now: the scene takes no orders on its own.</summary>
    bool Running { get; }

    void StartMainTutorial(DoZiriVadeded scene);
}
