/*
 * Tells whether a cell lies in a team's goal or penalty area, by counting rows from that team's
 * goal line and columns around the middle of the field. Team 0 has its goal line at the last row,
 * team 1 at row 0.
 */
namespace Zendria.Core.Model;

public sealed partial class GameRules
{
    public bool IsPositionInGoalArea(FPoint pos, int team) => IsPositionInGoalArea(pos.X, pos.Y, team);

    public bool IsPositionInGoalArea(int x, int y, int team) => IsInArea(x, y, team, GoalWidth, 1);

    public bool IsPositionInPenaltyArea(FPoint pos, int team) => IsPositionInPenaltyArea(pos.X, pos.Y, team);

    public bool IsPositionInPenaltyArea(int x, int y, int team) => IsInArea(x, y, team, PenaltyWidth, PenaltyLength);

    private bool IsInArea(int x, int y, int team, int width, int length)
    {
        // Teams other than 0 and 1 get -1, which fails the range test, so no cell is in their
        // area.
        var rowsFromGoalLine = team switch
        {
            0 => FieldLength - 1 - y,
            1 => y,
            _ => -1,
        };
        return rowsFromGoalLine >= 0 && rowsFromGoalLine < length && IsInMiddle(x, width);
    }

    /// <summary>
    /// On a field 9 wide, a width of 3 covers columns 3 to 5: 4 - 1 to 4 + 1.
    /// </summary>
    private bool IsInMiddle(int x, int width) => x >= (FieldWidth / 2) - (width / 2) && x <= (FieldWidth / 2) + (width / 2);
}
