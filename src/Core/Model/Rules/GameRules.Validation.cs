/*
 * Checks that the rules agree with each other and works out the values that follow from them. The
 * public entry runs the checks in turn, and each reports through Require, which throws. Valid
 * becomes true only at the very end. The name checks read that flag and run the validation again
 * while it is false.
 */
namespace Zendria.Core.Model;

// The first thing that is wrong ends the validation; the order decides which message the user sees.
public sealed partial class GameRules
{
    /// <summary>The last validation passed.</summary>
    public bool Valid { get; private set; }

    /// <summary>Side length of every movement mask.</summary>
    public int MovementSize { get; private set; }

    public int MovementCenter { get; private set; }

    /// <summary>Side length of every kick mask.</summary>
    public int KickSize { get; private set; }

    public int KickCenter { get; private set; }

    /// <summary>Rows of one half.</summary>
    public int HalfLength { get; private set; }

    public int FieldArea { get; private set; }

    /// <summary>Checks the rules and works out what follows from them.</summary>
    /// <exception cref="RulesValidationException"/>
    public void validate()
    {
        // Cleared first, so that an exception halfway leaves the rules marked as not valid.
        Valid = false;
        CheckTimes();
        CheckField();
        CheckTeamSizes();
        MeasureMasks();
        foreach (var type in _playerTypes)
        {
            ResizeMasks(type);
            CheckPowerupMasks(type);
        }

        CheckInitialFormation();
        // CheckField has made sure that the length is even, so nothing is lost: 16 rows give 8.
        HalfLength = FieldLength / 2;
        FieldArea = FieldLength * FieldWidth;
        // The separate ranges don't guarantee this: the smallest field, 3 x 6, has 18 tiles, but
        // two sides of 11 need 22.
        Require(
            FieldArea >= 2 * PlayerCount,
            $"Field is too small to contain all the players ({2 * PlayerCount} players, {FieldArea} tiles)");
        CheckMaskPaths();
        Valid = true;
    }

    /// <summary>
    /// The message is built before the call even when the condition holds, so its expressions must
    /// work for good values too.
    /// </summary>
    private void Require(bool condition, string message)
    {
        if (!condition)
            throw new RulesValidationException(this, message);
    }

    private void CheckTimes()
    {
        Require(TurnTime >= 5, $"Turn time must be at least 5 seconds, got {TurnTime}");
        Require(TurnTime <= 300, $"Turn time must not be over 5 minutes (300 seconds), got {TurnTime}");
        Require(GameTime >= 5, $"Game time must be at least 5 seconds, got {GameTime}");
        Require(GameTime <= 3600, $"Game time must not be over 1 hour (3600 seconds), got {GameTime}");
    }

    private void CheckField()
    {
        Require(FieldWidth >= 3, $"Field width too small (needs to be >= 3), got {FieldWidth}");
        Require(FieldLength >= 6, $"Field length too small (needs to be >= 6), got {FieldLength}");
        Require(FieldWidth <= 50, $"Field width too large (needs to be <= 50), got {FieldWidth}");
        Require(FieldLength <= 50, $"Field length too large (needs to be <= 50), got {FieldLength}");
        // Odd widths leave the same number of columns on both sides of a centred goal: 9 - 3 = 6,
        // three on each side.
        Require(FieldWidth % 2 != 0, $"Field width needs to be an odd number, got {FieldWidth}");
        Require(GoalWidth % 2 != 0, $"Goal width needs to be an odd number, got {GoalWidth}");
        Require(
            GoalWidth <= FieldWidth,
            $"Goal needs to fit into field width, got {GoalWidth} but the field width is {FieldWidth}");
        Require(FieldLength % 2 == 0, $"Field length needs to be an even number, got {FieldLength}");
    }

    private void CheckTeamSizes()
    {
        Require(PlayerCount >= 1, $"Teams need to have at least 1 player, got {PlayerCount}");
        Require(PlayerCount <= 11, $"Teams cannot be larger than 11 players, got {PlayerCount}");
        Require(
            TeamMaxSize >= PlayerCount,
            $"Maximum team size must be at least equal to game player count ({PlayerCount}), got {TeamMaxSize}");
        Require(TeamMaxSize <= 100, $"Maximum team size can't be over 100, got {TeamMaxSize}");
        Require(Goalkeeper is 0 or 1, $"Goalkeeper can be 1 or 0, got {Goalkeeper}");
        // Given the checks above, the two can be equal only when both are 1.
        Require(PlayerCount != Goalkeeper, "Team cannot consist only of one goalkeeper.");
    }

    private void CheckInitialFormation()
    {
        // A sufficient count is not enough by itself, as the loop below also wants each ID from 0
        // to PlayerCount - 1.
        Require(
            FormationEntries.Count >= PlayerCount,
            "Initial formation has fewer entries than there are players on the team " +
            $"({FormationEntries.Count} vs {PlayerCount})");
        // Entries may stand in any order. The first with a matching ID is used, and those with IDs
        // outside the range are not looked at.
        for (var id = 0; id < PlayerCount; id++)
        {
            var entry = FormationEntries.Find(candidate => candidate.PlayerID == id)
                ?? throw new RulesValidationException(this, $"Player ID {id} doesn't have a formation entry.");
            // Rows are limited to one half: on a field of 9 x 16, X runs from 0 to 8 and Y from 0
            // to 7, so the default goalkeeper in row 7 stands in the last row allowed.
            Require(
                entry.PosX >= 0 && entry.PosY >= 0 && entry.PosX < FieldWidth && entry.PosY < FieldLength / 2,
                $"Initial formation position for player ID {id} is out of bounds.");
            // Looks in the tag map, so the types have to be registered before the rules are
            // validated.
            Require(
                GetPlayerType(entry.PlayerType) is not null,
                $"Formation requests player type '{entry.PlayerType}' that doesn't exist in these rules.");
        }
    }
}
