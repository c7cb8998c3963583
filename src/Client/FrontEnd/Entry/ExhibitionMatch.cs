using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork;
using Zendria.Core.Customization;

namespace Zendria.Client.FrontEnd.Entry;

/// <summary>The match for those who just want to play: two teams of the game's own that nobody can mix up.</summary>
public static class ExhibitionMatch
{
    public static void ChooseTeams()
    {
        CustomizationManager.EnsureRegistered();
        var rules = GameRules.LoadShipped();
        var teams = JsonText.ParseArray(Util.loadDataAsset("DataFiles/exhibition-teams"));
        (GameBootstrapper.homeTeam, GameBootstrapper.homeFormation) = Create(rules, teams[0]);
        (StaticData.launchTeamAway, StaticData.launchTeamAwayFormation) = Create(rules, teams[1]);
    }

    private static (UserTeam Team, TeamFormation Formation) Create(GameRules rules, JToken json)
    {
        var team = new UserTeam(rules, (JObject)json);
        // The players' faces are new in every match.
        UserTeam.checkTeamCustomization(team);
        var formation = new TeamFormation(rules, team);
        foreach (var (entry, player) in rules.FormationEntries.Zip(team.Players)) formation.PutPlayer(player, entry.PosX, entry.PosY);
        return (team, formation);
    }
}
