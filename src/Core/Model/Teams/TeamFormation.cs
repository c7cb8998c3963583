/*
 * Holds a team's kick-off slots in an array, where a null entry or one without a player counts as
 * free. The reading constructors fill the array, let the rules validate it and only then set
 * Valid. PutPlayer instead fills one slot per call and works Valid out again each time. The
 * placement and swap checks change nothing; they add the goal area and penalty area rules that
 * PutPlayer leaves to validation.
 */
namespace Zendria.Core.Model;

/// <summary>
/// Where a team's players stand at kick-off, in coordinates of the team's own half:
/// rows count from the halfway line, so one formation serves both sides.
/// </summary>
public sealed partial class TeamFormation : GameEntity
{
    private Position?[] _positions;

    public TeamFormation(GameRules? rules, UserTeam? team)
    {
        Rules = rules;
        Team = team;
        _positions = new Position?[rules?.PlayerCount ?? 0];
    }

    public TeamFormation(GameRules? rules, UserTeam? team, JObject json)
        : this(rules, team)
    {
        DeserializeFromJSON(json);
        Rules?.ValidateFormation(this);
        Valid = true;
    }

    public TeamFormation(GameRules? rules, UserTeam? team, ByteBuffer bb)
        : this(rules, team)
    {
        DeserializeFromBinary(bb);
        Rules?.ValidateFormation(this);
        Valid = true;
    }

    public GameRules? Rules { get; }

    public UserTeam? Team { get; }

    public bool Valid { get; set; }

    public int ValidPlayerCount => _positions.Count(spot => spot?.Player is not null);

    /// <summary>Puts a player on a spot, or moves him there. He keeps his slot.</summary>
    public bool PutPlayer(TeamPlayer? player, int x, int y)
    {
        // A TeamID below 0 means that the player isn't in a team yet. A refused call changes
        // nothing.
        if (Rules is null || Team is null || player is null || player.TeamID < 0 || !IsInOwnHalf(Rules, x, y))
            return false;

        var slot = GetPlayerFormationID(player);
        if (IsTaken(x, y, player))
            return false;

        // A newcomer takes the first free slot; a player who already has one is only moved.
        if (slot < 0)
            slot = Array.FindIndex(_positions, spot => spot?.Player is null);

        if (slot < 0)
            return false;

        _positions[slot] = new Position(player, x, y);
        // A null slot fails the ID comparison, so a half-filled formation is invalid without
        // asking the rules. The player stays placed and the result is true even then.
        Valid = Array.TrueForAll(_positions, spot => spot?.ID >= 0) && PassesValidation(Rules);
        return true;
    }

    /// <returns>The slot that holds this very player, or -1.</returns>
    public int GetPlayerFormationID(TeamPlayer? player) =>
        player is null ? -1 : Array.FindIndex(_positions, spot => ReferenceEquals(spot?.Player, player));

    public bool IsPlayerInFormation(TeamPlayer? player) => GetPlayerPosition(player) is not null;

    /// <summary>
    /// Without rules the comparison with PlayerCount is false, so the array's length is the only
    /// upper limit.
    /// </summary>
    public Position? GetPlayerPosition(int formationID) =>
        formationID >= 0 && formationID < _positions.Length && !(formationID >= Rules?.PlayerCount)
            ? _positions[formationID]
            : null;

    /// <summary>
    /// Matches by TeamID, not by reference as GetPlayerFormationID does, so another object with the
    /// same number is found too.
    /// </summary>
    public Position? GetPlayerPosition(TeamPlayer? player) =>
        player is null ? null : Array.Find(_positions, spot => spot?.Player?.TeamID == player.TeamID);

    public bool IsPositionValidForPlayer(TeamPlayer player, FPoint pos, bool ignoreOverlap) =>
        IsPositionValidForPlayer(player, pos.X, pos.Y, ignoreOverlap);

    public bool IsPositionValidForPlayer(TeamPlayer player, int x, int y, bool ignoreOverlap)
    {
        if (Rules is null || !IsInOwnHalf(Rules, x, y) || (!ignoreOverlap && IsTaken(x, y, player)))
            return false;

        // The rules count rows over the whole pitch, and side 0 is asked about here. With a
        // HalfLength of 13, y = 0 becomes row 13 and y = 12 becomes row 25.
        var row = y + Rules.HalfLength;
        var bunkers = Rules.PreventBunkering && !player.Type.IsGoalkeeper
            && Rules.IsPositionInGoalArea(x, row, 0);
        var strays = Rules.OnlyDefendersInPenaltyArea && !player.Type.IsDefensive
            && Rules.IsPositionInPenaltyArea(x, row, 0);
        return !bunkers && !strays;
    }

    /// <summary>Whether the two may change places. One of them may be a substitute.</summary>
    public bool CanSwap(TeamPlayer a, TeamPlayer b)
    {
        // A substitute has no spot, so the check of the other player is skipped; two substitutes
        // can't swap. Overlap is ignored because the wanted tile is held by the swap partner.
        var spotA = GetPlayerPosition(a);
        var spotB = GetPlayerPosition(b);
        return a.Type.IsGoalkeeper == b.Type.IsGoalkeeper
            && (spotA is not null || spotB is not null)
            && (spotB is null || IsPositionValidForPlayer(a, spotB.Coordinate, true))
            && (spotA is null || IsPositionValidForPlayer(b, spotA.Coordinate, true));
    }

    private static bool IsInOwnHalf(GameRules rules, int x, int y) =>
        x >= 0 && x < rules.FieldWidth && y >= 0 && y < rules.HalfLength;

    private bool IsTaken(int x, int y, TeamPlayer except) => Array.Exists(
        _positions,
        spot => spot?.Player is not null && !ReferenceEquals(spot.Player, except) && spot.X == x && spot.Y == y);

    /// <summary>
    /// Turns the rules' exception into an answer. Other exception types still reach the caller.
    /// </summary>
    private bool PassesValidation(GameRules rules)
    {
        try
        {
            rules.ValidateFormation(this);
            return true;
        }
        catch (ValidationException)
        {
            return false;
        }
    }
}
