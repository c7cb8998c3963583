namespace Zendria.Core.Model;

public sealed partial class UserTeam
{
    private const int FirstGoalkeeper = 1;

    private static readonly int[] s_goalkeepers = [FirstGoalkeeper, 12, 22];

    /// <summary>What somebody wears who plays there, by the symbols of the types.</summary>
    private static readonly Dictionary<string, int[]> s_usualNumbers = new()
    {
        ["DEF"] = [4, 5, 3, 2], ["MID"] = [8, 6, 10, 14], ["ATK"] = [9, 11, 7, 10],
    };

    /// <summary>Gives everybody a number that goes with his place. The first ones have the best choice.</summary>
    public void GiveUsualNumbers(GameRules rules)
    {
        var free = Enumerable.Range(rules.SquadNumberMin, rules.SquadNumberMax - rules.SquadNumberMin + 1).ToList();
        foreach (var player in _players)
        {
            var usual = player.Type.IsGoalkeeper ? s_goalkeepers : s_usualNumbers.GetValueOrDefault(player.Type.SymbolicName, []);
            // Nobody else takes the goalkeeper's while there are others.
            player.SquadNumber = usual.Concat(free.OrderBy(static number => number == FirstGoalkeeper)).First(free.Contains);
            free.Remove(player.SquadNumber);
        }
    }
}
