using Zendria.Core.Model;

namespace Zendria.Client.MatchNetwork;

/// <summary>What a local match takes from the backend session.</summary>
public interface IMatchSession
{
    GameRules ServerRules { get; }

    UserTeam Team { get; }

    TeamFormation DefaultFormation { get; }

    /// <summary>Emote stickers by tag.</summary>
    IReadOnlyDictionary<string, int> GetAvailableStickers();

    void ReloadScoreboard();
}
