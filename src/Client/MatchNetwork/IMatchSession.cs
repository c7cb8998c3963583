namespace Zendria.Client.MatchNetwork;

/// <summary>What the hub of the interface and a local match take from the backend session.</summary>
public interface IMatchSession
{
    GameRules ServerRules { get; }

    UserTeam Team { get; }

    TeamFormation DefaultFormation { get; }

    /// <summary>Emote stickers by tag.</summary>
    IReadOnlyDictionary<string, int> GetAvailableStickers();

    void ReloadScoreboard();

    /// <summary>Sends and receives; called once per frame.</summary>
    void Update();

    void Stop();
}
