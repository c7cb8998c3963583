namespace Zendria.Client.MatchScene.Control;

/// <summary>Is told how matches go.</summary>
public interface IMatchAnalytics
{
    void MatchStarted(DoZiriVadeded scene);

    void MatchEnded(DoZiriVadeded scene, bool aborted);

    void ShootoutAnswered(string? matchID, bool yes);
}
