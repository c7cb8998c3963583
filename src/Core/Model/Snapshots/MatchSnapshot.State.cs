/*
 * Holds the match's changing values in per-side arrays, index 0 for home and 1 for away, which
 * named properties expose one side at a time. Methods that take a side number do nothing for any
 * other number or answer 0 or false, so -1 may be passed. Power-up points are awarded, planned and
 * spent: a planned power-up only counts in the reckoning of what is left, and the stored balance
 * falls when a spend succeeds. The turn number also drives the shoot-out, which counts its kicks
 * from it.
 */
namespace Zendria.Core.Model;

public sealed partial class MatchSnapshot
{
    public int BallX { get => _ball.X; set => _ball = new FPoint(value, _ball.Y); }

    public int BallY { get => _ball.Y; set => _ball = new FPoint(_ball.X, value); }

    public int ballX { get => BallX; set => BallX = value; }

    public int ballY { get => BallY; set => BallY = value; }

    public FPoint BallPosition { get => _ball; set => _ball = value; }

    public int HomeScore { get => _score[0]; set => _score[0] = value; }

    public int AwayScore { get => _score[1]; set => _score[1] = value; }

    public int HomePts { get => _powerupPts[0]; set => _powerupPts[0] = value; }

    public int AwayPts { get => _powerupPts[1]; set => _powerupPts[1] = value; }

    public int HomeXP { get => _xpPts[0]; set => _xpPts[0] = value; }

    public int AwayXP { get => _xpPts[1]; set => _xpPts[1] = value; }

    public TeamStats HomeStats => _teamStats[0];

    public TeamStats AwayStats => _teamStats[1];

    /// <summary>Seconds left on the turn clock when the side last submitted.</summary>
    public int HomeTurnTime { get => _lastTurnTime[0]; set => _lastTurnTime[0] = value; }

    public int AwayTurnTime { get => _lastTurnTime[1]; set => _lastTurnTime[1] = value; }

    /// <summary>Who holds the ball, none while it is loose. Whoever gets it becomes the last possessor, too.</summary>
    public PlayerInstance? PlayerWithBall
    {
        get => _playerWithBall;
        set
        {
            _playerWithBall = value;
            _lastPossesion = value ?? _lastPossesion;
        }
    }

    public PlayerInstance? LastBallPossesion
    {
        get => _lastPossesion;
        set
        {
            // A null is logged but still stored, unlike in PlayerWithBall, where it leaves the
            // last possessor as he was.
            if (value is null)
                Log.Info("Last possesion set to null? Dafuq?");

            _lastPossesion = value;
        }
    }

    public int TurnID { get; set; }

    /// <summary>The side that scored last; -1 before the first goal.</summary>
    public int LastGoalScored { get; set; } = -1;

    /// <summary>
    /// During a shoot-out this also moves on to the next kick: started at turn 40, turn 43 means
    /// three kicks taken.
    /// </summary>
    public void nextTurn() => TurnID++;

    public void AwardXPPts(int team, int pts)
    {
        if (IsSide(team))
            _xpPts[team] += pts;
    }

    public void AwardPowerupPts(int team, int pts)
    {
        if (IsSide(team))
        {
            // Multiplying before the integer division loses less: 3 points at 3/2 give 9 / 2 = 4,
            // where dividing first would give 3. A divisor of 0 counts as 1.
            var awarded = pts * Rules.PowerupPtsMultiplier / Math.Max(Rules.PowerupPtsDivisor, 1);
            _powerupPts[team] = Math.Min(_powerupPts[team] + awarded, Rules.PowerupPtsMax);
        }
    }

    /// <returns>Whether the side could pay.</returns>
    public bool SpendPowerupPts(int team, int pts)
    {
        // Paying the exact balance is allowed and leaves 0; a refusal changes nothing.
        if (!IsSide(team) || _powerupPts[team] < pts)
            return false;

        _powerupPts[team] -= pts;
        return true;
    }

    public int GetPowerupPts(int team) => IsSide(team) ? _powerupPts[team] : 0;

    /// <summary>What the power-ups cost that a side has chosen for this turn.</summary>
    public int TotalPowerupCost(int team) =>
        _players is null || !IsSide(team) || !Rules.PowerupsEnabled
            ? 0
            : _players[team].Where(player => player.Action.PowerupID >= 0).Sum(player => player.Action.Powerup.Cost);

    /// <summary>What is planned counts as spent.</summary>
    public int PowerupPtsLeft(int team) => GetPowerupPts(team) - TotalPowerupCost(team);

    private static bool IsSide(int team) => team is 0 or 1;
}
