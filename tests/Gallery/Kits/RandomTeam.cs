using Zendria.Client.Foundation;
using Zendria.Core.Customization;
using Zendria.Core.Foundation;
using Zendria.Core.Model;

namespace Zendria.Gallery.Kits;

/// <summary>Teams in random colours, with one player for each body.</summary>
public static class RandomTeam
{
    private static readonly string[] s_names = ["Petrov", "O'Neil", "Ace", "Vandenberg", "Silva", "Kowalska"];
    private static readonly string[] s_types = ["atk0-0-0", "def0-0-0", "mid0-0-0", "glk0-0-0"];

    public static UserTeam Create()
    {
        if (CustomizationManager.Instance is null) _ = new CustomizationManager("DataFiles/master-server", true);
        var rules = new GameRules();
        rules.DeserializeFromJSON(JsonText.ParseObject(Util.loadDataAsset("DataFiles/default-rules")));
        var team = new UserTeam(rules, "Random");
        foreach (var (i, tag) in s_types.Index())
        {
            var type = rules.GetPlayerType(tag) ?? throw new InvalidOperationException($"No type {tag}.");
            team.AddPlayer(new TeamPlayer(rules, s_names[Random.Shared.Next(s_names.Length)], Random.Shared.Next(1, 99), type));
        }
        UserTeam.checkTeamCustomization(team);
        return team;
    }
}
