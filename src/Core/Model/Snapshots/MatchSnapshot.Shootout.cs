namespace Zendria.Core.Model;

// Every turn of a shoot-out is one kick, and the sides take turns: all else follows from the turn number.
public sealed partial class MatchSnapshot
{
    private const int MaxShootoutKicks = 15;

    private readonly bool[][] _shootoutHits = [new bool[MaxShootoutKicks], new bool[MaxShootoutKicks]];
    private int _penaltyShootoutStart = -1;
    private bool _penaltyShootoutAwayFirst;

    public enum ShootoutState
    {
        /// <summary>Not taken yet.</summary>
        Unknown = 0,
        Hit = 1,
        Miss = 2,
    }

    public bool PenaltyShootoutMode => _penaltyShootoutStart >= 0 && TurnID >= _penaltyShootoutStart;

    /// <summary>The side that kicks now, -1 for none.</summary>
    public int PenaltyShootoutSide
    {
        get
        {
            if (!PenaltyShootoutMode || KicksTaken >= LastKick)
                return -1;

            var first = _penaltyShootoutAwayFirst ? 1 : 0;
            return KicksTaken % 2 == 0 ? first : 1 - first;
        }
    }

    /// <summary>The regular round, -1 for none.</summary>
    public int PenaltyShootoutWave => IsRegularKick ? KicksTaken / KicksInRound : -1;

    /// <summary>The kick within the round, both sides counted together; -1 in sudden death.</summary>
    public int PenaltyShootoutKick => IsRegularKick ? KicksTaken % KicksInRound : -1;

    public bool PenaltyShootoutSuddenDeathPhase =>
        PenaltyShootoutMode && KicksTaken >= RegularKicks && KicksTaken < LastKick;

    /// <summary>Whether a winner is certain.</summary>
    public bool PenaltyShootoutDone
    {
        get
        {
            if (!PenaltyShootoutMode || KicksTaken >= LastKick || HomeScore == AwayScore)
                return false;

            var lead = Math.Abs(HomeScore - AwayScore);
            return PenaltyShootoutSuddenDeathPhase
                || (PenaltyShootoutWave >= 1 && PenaltyShootoutKick == 0)
                || lead > Rules.PenaltyShootoutRoundLength - (PenaltyShootoutKick / 2);
        }
    }

    private int KicksTaken => TurnID - _penaltyShootoutStart;

    private int KicksInRound => 2 * Rules.PenaltyShootoutRoundLength;

    private int RegularKicks => KicksInRound * Rules.PenaltyShootoutRoundCount;

    private int LastKick => RegularKicks + (2 * Rules.PenaltySuddenDeathMax);

    private bool IsRegularKick => PenaltyShootoutMode && KicksTaken < RegularKicks;

    public void StartPenaltyShootout(bool awayShootsFirst)
    {
        _penaltyShootoutStart = TurnID;
        _penaltyShootoutAwayFirst = awayShootsFirst;
        PrepareForPenalty(awayShootsFirst ? 0 : 1);
        _penaltyTeam = awayShootsFirst ? 1 : 0;
    }

    /// <summary>What is known about one regular kick of a side.</summary>
    public ShootoutState GetShootoutState(int team, int kick)
    {
        if (!PenaltyShootoutMode || !IsShootoutKick(team, kick))
            return ShootoutState.Unknown;

        // In sudden death every regular kick has been taken.
        var taken = IsRegularKick ? PenaltyShootoutKick : KicksInRound;
        var firstSide = _penaltyShootoutAwayFirst ? 1 : 0;
        var isTaken = kick < taken / 2 || (kick == taken / 2 && taken % 2 == 1 && team == firstSide);
        if (!isTaken)
            return ShootoutState.Unknown;

        return _shootoutHits[team][kick] ? ShootoutState.Hit : ShootoutState.Miss;
    }

    public void SetShootoutState(int team, int kick, bool hit)
    {
        if (PenaltyShootoutMode && IsShootoutKick(team, kick))
            _shootoutHits[team][kick] = hit;
    }

    public void ZeroOutShootouts()
    {
        Array.Clear(_shootoutHits[0]);
        Array.Clear(_shootoutHits[1]);
    }

    private bool IsShootoutKick(int team, int kick) =>
        IsSide(team) && kick >= 0 && kick < Rules.PenaltyShootoutRoundLength;
}
