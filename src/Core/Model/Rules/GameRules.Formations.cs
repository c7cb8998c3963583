/*
 * Checks a team's formation against these rules and throws at the first breach. ReadSlots comes
 * first: it proves that each position has a player of the team and lies within bounds, and the
 * later checks for overlaps, the center, the goalkeeper and bunkering rely on its list. Positions
 * are counted in the team's own half: row 0 is where the center player stands, and row HalfLength
 * - 1 holds the goal.
 */
namespace Zendria.Core.Model;

public sealed partial class GameRules
{
    /// <summary>Marks the formation as valid when it passes.</summary>
    /// <exception cref="ValidationException">The formation breaks the rules.</exception>
    public void ValidateFormation(TeamFormation? formation)
    {
        if (formation is null)
            return;

        // The checks below depend on the field size and player counts, so the rules themselves
        // have to be valid first.
        EnsureValid();
        var team = formation.Team
            ?? throw new FormationValidationException(this, formation, "Formation doesn't have a team.");
        var slots = ReadSlots(formation, team);
        // The pattern matches only when FindPair returns a pair; null means that no two players
        // share a spot.
        if (FindPair(slots, (a, b) => a.Spot == b.Spot) is var (i, j))
            Require(formation, false, $"Player positions {i} and {j} overlap in formation.");

        Require(
            formation,
            slots.Exists(slot => slot.Spot == new FPoint(FieldWidth / 2, 0)),
            $"Formation needs to have a player at the center ({FieldWidth / 2}, 0)");
        CheckGoalkeeper(formation, slots);
        Require(
            formation,
            !PreventBunkering || !slots.Exists(slot => !slot.Player.Type.IsGoalkeeper && IsOwnGoalArea(slot.Spot)),
            "Only goalkeeper may be in his goal area.");
        // Reached only when nothing threw; a failed check leaves the flag as it was.
        formation.Valid = true;
    }

    private void Require(TeamFormation formation, bool condition, string message)
    {
        if (!condition)
            throw new FormationValidationException(this, formation, message);
    }

    private List<(TeamPlayer Player, FPoint Spot)> ReadSlots(TeamFormation formation, UserTeam team)
    {
        var slots = new List<(TeamPlayer Player, FPoint Spot)>();
        for (var i = 0; i < PlayerCount; i++)
        {
            var position = formation.GetPlayerPosition(i)
                ?? throw new FormationValidationException(this, formation, $"Position is not set for player ID {i}");
            var player = position.Player
                ?? throw new FormationValidationException(this, formation, $"Position {i} doesn't have a player.");
            // Compares by reference: another object with the same TeamID is not accepted as the
            // team's player.
            Require(
                formation,
                ReferenceEquals(team.GetPlayer(player.TeamID), player),
                $"Player at position {i} doesn't belong to the team.");
            Require(
                formation,
                position.X >= 0 && position.Y >= 0 && position.X < FieldWidth && position.Y < HalfLength,
                $"Player position {i} is out of bounds [0-{FieldWidth - 1}, 0-{HalfLength - 1}], " +
                $"got [{position.X}, {position.Y}]");
            slots.Add((player, position.Coordinate));
        }

        return slots;
    }

    /// <summary>Goalkeepers who come after the one in the goal are not counted.</summary>
    private void CheckGoalkeeper(TeamFormation formation, List<(TeamPlayer Player, FPoint Spot)> slots)
    {
        // Rules that ask for no goalkeeper skip both the place and the count.
        if (Goalkeeper < 1)
            return;

        var goalCenter = new FPoint(FieldWidth / 2, HalfLength - 1);
        var inGoal = slots.FindIndex(slot => slot.Player.Type.IsGoalkeeper && slot.Spot == goalCenter);
        Require(formation, inGoal >= 0, "Goalkeeper is required to stand at the center of the goal.");
        // With Goalkeeper = 1, a goalkeeper in the goal at slot 2 fails if slot 0 holds another
        // one elsewhere, because the count up to slot 2 is then 2.
        var count = slots.Take(inGoal + 1).Count(slot => slot.Player.Type.IsGoalkeeper);
        Require(formation, count == Goalkeeper, $"Team needs to have {Goalkeeper} goalkeeper(s), got {count}");
    }

    private bool IsOwnGoalArea(FPoint spot) => spot.Y == HalfLength - 1 && IsInMiddle(spot.X, GoalWidth);
}
