using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.Metagame;

/// <summary>A match that the user has played in this session, for the screens after it. Pairs hold home and away.</summary>
public sealed class MatchInfo : Keyable
{
    public MatchMakingOrigin Origin { get; set; }

    /// <summary>None when it is unknown.</summary>
    public Arena? Arena { get; set; }

    public Stadium? Stadium { get; set; }
    public UserSide MySide { get; set; }

    /// <summary>The last one once the match is over.</summary>
    public MatchSnapshot Snapshot { get; set; } = null!;

    public string ID { get; set; } = null!;

    /// <summary>None for a made-up match.</summary>
    public VorizaMatch? VorizaMatch { get; set; }

    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }
    public MatchState LastState { get; set; }
    public AbortReason AbortReason { get; set; }
    public List<IMoneyValue>? PreMatchWallet { get; set; }
    public VorizaUserScore?[]? PreMatchScores { get; set; }

    /// <summary>-1 where the rating isn't known.</summary>
    public int[]? PreMatchRating { get; set; }

    public EndStateType EndState { get; set; }

    /// <summary>The introduction's practice match.</summary>
    public bool FakeMatch { get; set; }

    public VorizaMatchRewards?[]? Rewards { get; set; }

    /// <summary>As the backend has booked it for the home side: 1 for a win, 0 for a draw, -1 for a loss. None while it hasn't told, or if nothing counts.</summary>
    public int? HomeOutcome { get; set; }

    /// <summary>The backend says that it doesn't count, whatever was played.</summary>
    public bool IsVoid { get; set; }

    /// <summary>The match's client has ended.</summary>
    public bool Terminated { get; set; }

    /// <summary>The rewards are booked.</summary>
    public bool Processed { get; set; }

    public DateTime RematchDeadline { get; set; }

    /// <summary>The arena's prize when the match was found.</summary>
    public int StartingPrizePool { get; set; }

    public string DictionaryKey => ID;

    /// <summary>None for a draw, as is a match that was aborted before its first turn.</summary>
    private UserSide? Winner => AbortReason switch
    {
        // Whoever leaves may miss the turn that decides.
        _ when HomeOutcome is { } outcome => outcome switch { > 0 => UserSide.Home, < 0 => UserSide.Away, _ => null },
        AbortReason.Unknown when Snapshot.HomeScore != Snapshot.AwayScore =>
            Snapshot.HomeScore > Snapshot.AwayScore ? UserSide.Home : UserSide.Away,
        _ when Snapshot.TurnID == 0 => null,
        AbortReason.AwayTimedOut or AbortReason.AwayDisconnected or AbortReason.AwayInvalidTurn => UserSide.Home,
        AbortReason.HomeTimedOut or AbortReason.HomeDisconnected or AbortReason.HomeInvalidTurn => UserSide.Away,
        _ => null,
    };

    public bool IsWin(UserSide mySide) => Plays(mySide) && Winner == mySide;

    public bool IsLoss(UserSide mySide) => Plays(mySide) && Winner is { } winner && winner != mySide;

    public bool IsDraw(UserSide mySide) => Plays(mySide) && Winner is null;

    /// <summary>Aborted before the first turn was played.</summary>
    public bool IsCanceled() => EndState == EndStateType.Aborted && Snapshot.TurnID == 0 && HomeOutcome is null;

    /// <summary>Aborted later.</summary>
    public bool IsForfeit() => AbortReason != AbortReason.Unknown && !IsCanceled();

    private static bool Plays(UserSide side) => side is UserSide.Home or UserSide.Away;
}
