/*
 * Starts a practice match between the user's own team in its default formation and a randomly
 * drawn exhibition team, under the session's rules; without a session, nothing happens.
 */
using Zendria.Client.FrontEnd.Boot;

namespace Zendria.Client.FrontEnd.Home;

/// <summary>A match against the bot, for nothing but fun.</summary>
internal static class PracticeMatch
{
    public static void Start()
    {
        if (StaticData.masterClient is not { } session) return;
        var (team, formation) = ExhibitionTeams.Create(session.ServerRules, Random.Shared.Next(ExhibitionTeams.Count));
        UIManager.instance?.StartPracticeMatch(session.ServerRules, session.Team, session.TeamManager.DefaultFormation, team, formation);
    }
}
