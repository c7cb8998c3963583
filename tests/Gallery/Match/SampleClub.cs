/*
 * Turns a short description of a club into a UserTeam and a TeamFormation. Create writes the
 * players and the kit parts as JSON, builds the team from it, checks its customization and then
 * places the players by the formation entries of the rules. Each call builds a new team and
 * formation.
 */
using Newtonsoft.Json.Linq;
using Zendria.Core.Customization;

namespace Zendria.Gallery.Match;

/// <summary>A made-up club with its players, kits and crest.</summary>
internal sealed record SampleClub(string Name, string[] Players, (string First, string Second) Colors, string Shirt, (string Field, string Sign) Crest)
{
    /// <summary>
    /// Paired by index with Players, so a club needs at least five names; the fifth gets number 1
    /// and type glk0-0-0. The index also becomes the player's teamID, from 0 to 4.
    /// </summary>
    private static readonly (string Type, int Number)[] s_squad = [("mid0-0-0", 8), ("atk0-0-0", 9), ("atk0-0-0", 11), ("def0-0-0", 4), ("glk0-0-0", 1)];

    public (UserTeam Team, TeamFormation Formation) Create(GameRules rules)
    {
        CustomizationManager.EnsureRegistered();
        // The pair is swapped for some parts. With lagoon and white, the primary shirt is lagoon
        // first and the shorts are white first. The alternative kit uses lime and black, apart
        // from its cleats.
        var (first, second) = Colors;
        var team = new UserTeam(rules, new JObject
        {
            ["name"] = Name,
            ["players"] = new JArray(s_squad.Select((place, i) => new JObject
            {
                ["squadNumber"] = place.Number, ["name"] = Players[i], ["playerType"] = place.Type, ["teamID"] = i,
            })),
            ["customizationData"] = new JArray(
                Part("jersey-shirt", "jersey-primary", Shirt, first, second), Part("jersey-shorts", "jersey-primary", "plain", second, first),
                Part("jersey-socks", "jersey-primary", "turnover", first, second), Part("jersey-cleats", "jersey-primary", "plain", "white", first),
                Part("jersey-shirt", "jersey-alternative", "plain", "lime", "black"), Part("jersey-shorts", "jersey-alternative", "plain", "black", "lime"),
                Part("jersey-socks", "jersey-alternative", "plain", "lime", "black"), Part("jersey-cleats", "jersey-alternative", "plain", "white", first),
                Part("team-crest-background", "static", Crest.Field, first, second), Part("team-crest-foreground", "static", Crest.Sign, second, "white")),
        });
        UserTeam.checkTeamCustomization(team);
        var formation = new TeamFormation(rules, team);
        // Zip pairs by position and stops at the shorter list, so the order of the squad decides
        // who stands on which entry.
        foreach (var (entry, player) in rules.FormationEntries.Zip(team.Players)) formation.PutPlayer(player, entry.PosX, entry.PosY);
        return (team, formation);
    }

    private static JObject Part(string slot, string set, string item, string first, string second) => new()
    {
        ["slot"] = slot, ["set"] = set, ["chosenSwitchable"] = item, ["chosenColors"] = new JObject { ["primary"] = first, ["secondary"] = second },
    };
}
