namespace Zendria.Core.Model;

public sealed partial class MatchSnapshot
{
    private int _penaltyTeam = -1;

    /// <summary>Whether this turn is a penalty kick. Setting true does nothing, <see cref="HomePenalty"/> and <see cref="AwayPenalty"/> begin one.</summary>
    public bool PenaltyMode
    {
        get => _penaltyTeam >= 0;
        set => _penaltyTeam = value ? _penaltyTeam : -1;
    }

    /// <summary>The side that takes the penalty, -1 for none.</summary>
    public int PenaltyTeam => _penaltyTeam;

    /// <summary>Whether the home side takes a penalty. Setting false does nothing.</summary>
    public bool HomePenalty
    {
        get => _penaltyTeam == 0;
        set => _penaltyTeam = value ? 0 : _penaltyTeam;
    }

    /// <summary>Whether the away side takes a penalty. Setting false does nothing.</summary>
    public bool AwayPenalty
    {
        get => _penaltyTeam == 1;
        set => _penaltyTeam = value ? 1 : _penaltyTeam;
    }

    /// <summary>
    /// Lines up a penalty: the keeper on his line, the taker with the ball before him, everybody else out of the way.
    /// </summary>
    public void PrepareForPenalty(int defendingTeam)
    {
        var goalRow = defendingTeam == 0 ? Rules.FieldLength - 1 : 0;
        var awayFromGoal = defendingTeam == 0 ? -1 : 1;
        var players = RequiredPlayers;
        var defenders = players[defendingTeam == 0 ? 0 : 1];
        var attackers = players[defendingTeam == 0 ? 1 : 0];
        foreach (var player in defenders.Concat(attackers))
        {
            if (player.IsGoalkeeper && defenders.Contains(player))
            {
                player.Position = new FPoint(Rules.FieldWidth / 2, goalRow);
            }
            else
            {
                PushBack(player, goalRow, awayFromGoal);
            }
        }

        var taker = attackers[0];
        taker.PosX = Rules.FieldWidth / 2;
        taker.PosY = goalRow + (awayFromGoal * Rules.PenaltyLength);
        _ball = taker.Position;

        // The taker's side must be the last possessor, or a goal after a foul by the defenders wouldn't count.
        PlayerWithBall = taker;
    }

    // At the end of the pitch a player stays where he is, even beside another one.
    private void PushBack(PlayerInstance player, int goalRow, int awayFromGoal)
    {
        var taken = false;
        while (taken || Math.Abs(player.PosY - goalRow) <= Rules.PenaltyLength)
        {
            var row = player.PosY + awayFromGoal;
            if (!IsOnPitch(player.PosX, row))
                return;

            taken = (getPlayerPosAt(0, player.PosX, row) ?? getPlayerPosAt(1, player.PosX, row)) is not null;
            player.PosY = row;
        }
    }
}
