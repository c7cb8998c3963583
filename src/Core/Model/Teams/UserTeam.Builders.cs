/*
 * Builds ready-made teams from the rules' formation entries. The players for the first PlayerCount
 * entries are added before any spares, because CreateFormation pairs the team's first players with
 * those same entries by position. The default and constrained builders then see to the
 * customizations, which the minimal one leaves out. The constrained builder also counts down the
 * account's stock and has the rules validate the team.
 */
using Zendria.Core.Customization;

namespace Zendria.Core.Model;

public sealed partial class UserTeam
{
    /// <summary>A full team for local matches: the formation's players and one spare of every type.</summary>
    public static void CreateDefaultTeam(
        GameRules rules, string teamName, out UserTeam team, out TeamFormation formation)
    {
        team = CreateFirstTeam(rules, teamName);
        foreach (var type in rules.PlayerTypes)
            team.AddNewPlayer(rules, type.Tag);

        formation = team.CreateFormation(rules);
        checkTeamCustomization(team);
    }

    /// <summary>Only the players on the pitch, without any look.</summary>
    public static void CreateMinimalTeam(
        GameRules rules, string teamName, out UserTeam team, out TeamFormation formation)
    {
        team = CreateFirstTeam(rules, teamName);
        formation = team.CreateFormation(rules);
    }

    /// <summary>A team made of what an account owns.</summary>
    /// <param name="available">How many players of each type the account has, negative for any number. Is used up.</param>
    /// <param name="availableCustomizations">How many of each item of each type the account has. Is used up.</param>
    public static void CreateConstrainedTeam(
        GameRules rules,
        string teamName,
        OrderedDictionary<string, int> available,
        IDictionary<string, OrderedDictionary<string, int>> availableCustomizations,
        out UserTeam team,
        out TeamFormation formation)
    {
        team = new UserTeam(rules, teamName);
        foreach (var entry in rules.FormationEntries.Take(rules.PlayerCount))
        {
            // Taken from the stock before the player is added, which is why CreateFirstTeam isn't
            // used here.
            TakeFrom(available, entry.PlayerType);
            team.AddNewPlayer(rules, entry.PlayerType);
        }

        // Loops over a copy of the keys, since the body writes to the dictionary.
        foreach (var tag in available.Keys.ToArray())
        {
            // What the formation left over becomes spares: a stock of 3 with 1 in the formation
            // adds 2. The cap holds for each type, not for the team. A negative stock adds none,
            // as the loop doesn't start.
            for (var left = Math.Min(available[tag], rules.TeamMaxSize); left > 0; left--)
                team.AddNewPlayer(rules, tag);

            available[tag] = 0;
        }

        formation = team.CreateFormation(rules);
        checkConstrainedTeamCustomization(team, availableCustomizations);
        rules.ValidateTeam(team);
        // Reached only if the validation didn't throw.
        team.Valid = true;
    }

    /// <summary>Gives the team and its players a look where they have none, and repairs the one that they have.</summary>
    public static void checkTeamCustomization(UserTeam team)
    {
        // Only the team's own customization decides this; players without one are handled in
        // RepairCustomizations.
        if (team.Customization is null)
            team.CreateRandomCustomizations();

        team.RepairCustomizations();
    }

    public static void checkConstrainedTeamCustomization(
        UserTeam team, IDictionary<string, OrderedDictionary<string, int>> availableCustomizations)
    {
        if (team.Customization is null)
            team.CreateConstrainedRandomCustomizations(availableCustomizations);

        team.RepairCustomizations();
    }

    private static UserTeam CreateFirstTeam(GameRules rules, string teamName)
    {
        var team = new UserTeam(rules, teamName);
        foreach (var entry in rules.FormationEntries.Take(rules.PlayerCount))
            team.AddNewPlayer(rules, entry.PlayerType);

        return team;
    }

    /// <summary>
    /// A missing type and a count of 0 both throw. A count of 2 becomes 1, while a negative one
    /// stays as it is because it stands for any number.
    /// </summary>
    private static void TakeFrom(OrderedDictionary<string, int> available, string tag)
    {
        if (!available.TryGetValue(tag, out var count))
            throw new InvalidOperationException($"There are no players of type '{tag}' on this account.");

        if (count == 0)
        {
            throw new InvalidOperationException(
                $"There are no more players of type '{tag}' available, initial formation asks for too many.");
        }

        if (count > 0)
            available[tag] = count - 1;
    }

    private void AddNewPlayer(GameRules rules, string tag)
    {
        // Numbers run from 1 in the order of adding, so the first player is "Player 1" with shirt
        // 1.
        var number = PlayerCount + 1;
        var type = rules.GetPlayerType(tag) ?? throw new TeamValidationException(
            rules, this, $"Team player #{PlayerCount} ({number}:Player {number}) has no PlayerType");
        AddPlayer(new TeamPlayer(rules, $"Player {number}", number, type));
    }

    private TeamFormation CreateFormation(GameRules rules)
    {
        var formation = new TeamFormation(rules, this);
        // Zip stops at the shorter list, so entries beyond the first PlayerCount players are left
        // out. PutPlayer needs the players' team numbers, so they must have joined the team before
        // this.
        foreach (var (entry, player) in rules.FormationEntries.Zip(_players.Take(rules.PlayerCount)))
            formation.PutPlayer(player, entry.PosX, entry.PosY);

        return formation;
    }

    private void RepairCustomizations()
    {
        Customization?.validateAndFix();
        foreach (var player in _players)
        {
            if (player.Customization is null)
                player.CreateRandomCustomizations();

            // Comes after a missing customization is created and before validateAndFix, so that
            // the repair sees the mapped result.
            TypeMapping.Apply(player);
            player.Customization?.validateAndFix();
        }
    }
}
