/*
 * Decides whether a player or a whole team fits the rules. ValidateTeam checks the name, the squad
 * size, the players, clashes between them and the goalkeepers, in that order, and the first
 * failure ends it with an exception. The name check also validates the rules when needed, so the
 * later checks work with limits that have passed.
 */
namespace Zendria.Core.Model;

public sealed partial class GameRules
{
    /// <exception cref="ValidationException">The player's name or number breaks the rules.</exception>
    public void ValidatePlayer(TeamPlayer? player)
    {
        // No player counts as nothing to check, not as an error.
        if (player is null)
            return;

        ValidatePlayerName(player.Name);
        if (player.SquadNumber < SquadNumberMin || player.SquadNumber > SquadNumberMax)
        {
            throw new PlayerValidationException(
                this,
                player,
                $"Player squad number is out of range, {SquadNumberMin}-{SquadNumberMax} is valid, got {player.SquadNumber}");
        }
    }

    /// <summary>Marks the team as valid when it passes.</summary>
    /// <exception cref="ValidationException">The team, or one of its players, breaks the rules.</exception>
    public void ValidateTeam(UserTeam? team)
    {
        if (team is null)
            return;

        ValidateTeamName(team.Name);
        CheckSquadSize(team);
        // Players already marked valid are skipped, so only the others have their name and number
        // checked here.
        foreach (var player in team.Players.Where(player => !player.Valid))
            ValidatePlayer(player);

        CheckForTwins(team);
        // Goalkeeper is a minimum: with 1, a second goalkeeper in the squad passes, and with 0 any
        // number does.
        var goalkeepers = team.Players.Count(player => player.Type.IsGoalkeeper);
        Require(
            team, goalkeepers >= Goalkeeper, $"Team needs to have {Goalkeeper} goalkeeper(s), got {goalkeepers}");
        team.Valid = true;
    }

    private void Require(UserTeam team, bool condition, string message)
    {
        if (!condition)
            throw new TeamValidationException(this, team, message);
    }

    private void CheckSquadSize(UserTeam team)
    {
        var size = team.PlayerCount;
        Require(team, size >= PlayerCount, $"Team needs to have at least {PlayerCount} players, got {size}");
        Require(team, size <= TeamMaxSize, $"Team has too many players, {TeamMaxSize} is allowed, got {size}");
    }

    private void CheckForTwins(UserTeam team)
    {
        // The pattern matches only when a pair was found. Positions start at 0 and the message at
        // 1, so the pair (0, 3) reads #1 and #4.
        if (FindPair(team.Players, (a, b) => a.Name == b.Name) is var (i, j))
            Require(team, false, $"Players #{i + 1} and #{j + 1} are both named '{team.Players[i].Name}'");

        if (FindPair(team.Players, (a, b) => a.SquadNumber == b.SquadNumber) is var (k, l))
        {
            var number = team.Players[k].SquadNumber;
            Require(team, false, $"Squad number {number} overlap between players #{k + 1} and #{l + 1}");
        }
    }

    private static (int First, int Second)? FindPair<T>(IReadOnlyList<T> items, Func<T, T, bool> clash)
    {
        for (var i = 0; i < items.Count; i++)
        {
            // Starting after i keeps an item from clashing with itself and compares each pair
            // once. For 7, 9, 9, 7 the result is (0, 3), because all partners of the first item
            // are tried before the second item's.
            for (var j = i + 1; j < items.Count; j++)
            {
                if (clash(items[i], items[j]))
                    return (i, j);
            }
        }

        return null;
    }
}
