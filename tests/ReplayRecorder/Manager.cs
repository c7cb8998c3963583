/*
 * Joins a name to a team and its formation; WithNewTeam takes both from the default team that the
 * rules give.
 */
using Zendria.Core.Model;

namespace Zendria.ReplayRecorder;

/// <summary>One of the two who play.</summary>
public sealed record Manager(string Username, UserTeam Team, TeamFormation Formation)
{
    public static Manager WithNewTeam(GameRules rules, string username, string teamName)
    {
        UserTeam.CreateDefaultTeam(rules, teamName, out var team, out var formation);
        return new(username, team, formation);
    }
}
