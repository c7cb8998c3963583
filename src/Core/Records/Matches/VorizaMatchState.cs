using Zendria.Core.Simulation;

namespace Zendria.Core.Records.Matches;

/// <summary>Where a match stands, how both sides have answered, and what they get.</summary>
public sealed class VorizaMatchState
{
    public MState State { get; set; }
    public DateTime StartTime { get; set; }
    public long DurationMSec { get; set; }
    public long DeltaTimeMSec { get; set; }
    public DateTime HomeTeamRespondedTime { get; set; }
    public DateTime AwayTeamRespondedTime { get; set; }
    public MState NextState { get; set; }

    /// <summary>Milliseconds left in this state.</summary>
    public long RemainingTime { get; set; }

    public AbortReason AbortReason { get; set; }

    /// <summary>None before the end.</summary>
    public VorizaMatchRewards? HomeRewards { get; set; }
    public VorizaMatchRewards? AwayRewards { get; set; }

    /// <summary>The answers to the offer of a shoot-out.</summary>
    public Answer HomePenalty { get; set; }
    public Answer AwayPenalty { get; set; }

    public Answer HomeRematch { get; set; }
    public Answer AwayRematch { get; set; }

    /// <summary>The rematch; empty or "none" until there is one.</summary>
    public string NewMatchId { get; set; } = "";

    public int TurnId { get; set; }
}
