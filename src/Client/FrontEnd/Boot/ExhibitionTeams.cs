using Newtonsoft.Json.Linq;
using Zendria.Core.Customization;

namespace Zendria.Client.FrontEnd.Boot;

/// <summary>Two teams of the game's own that nobody can mix up.</summary>
public static class ExhibitionTeams
{
    public const int Count = 2;

    /// <param name="rules">Of the match that it will play.</param>
    /// <param name="number">From 0.</param>
    public static (UserTeam Team, TeamFormation Formation) Create(GameRules rules, int number)
    {
        CustomizationManager.EnsureRegistered();
        var team = new UserTeam(rules, (JObject)JsonText.ParseArray(Util.loadDataAsset("DataFiles/exhibition-teams"))[number]);
        // The players' faces are new in every match.
        UserTeam.checkTeamCustomization(team);
        var formation = new TeamFormation(rules, team);
        foreach (var (entry, player) in rules.FormationEntries.Zip(team.Players)) formation.PutPlayer(player, entry.PosX, entry.PosY);
        return (team, formation);
    }
}
