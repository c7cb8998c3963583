namespace Zendria.Core.Simulation.Results;

/// <summary>Everything that happened in one turn. Every party of a match applies the same result to its own match.</summary>
public sealed partial class TurnResult : IJSONSerializable, IBinarySerializable
{
    /// <summary>What a step takes when the turn is watched.</summary>
    public const float SecondsPerStep = 0.5f;

    private readonly MatchSnapshot _match;

    /// <summary>Takes all lists over as its own. The match must still be in the state before the turn.</summary>
    public TurnResult(
        MatchSnapshot match,
        PlayerAction[][] actions,
        PlayerTimeline[][] playerLines,
        BallTimeline ballLine,
        MatchSnapshot.TeamStats[] deltaStats,
        List<List<GameplayEvent>> eventList,
        TurnResultType type,
        int[] powerupPtsSpent)
    {
        _match = match;
        Actions = actions;
        PlayerLines = playerLines;
        BallLine = ballLine;
        (DeltaStats, Events, Type) = (deltaStats, eventList, type);
        TurnID = match.TurnID;
        StartScore = [match.HomeScore, match.AwayScore];
        StartPowerupPts = [match.HomePts, match.AwayPts];
        SpentPowerupPts = [powerupPtsSpent[0], powerupPtsSpent[1]];
        Length = ballLine.Length;
        foreach (var side in playerLines)
        {
            foreach (var line in side)
                Length = Math.Max(Length, line.Length);
        }

        if (!match.Rules.XPEnabled)
            TakeAwardsBack();
        deltaStats[0].XPEarned = GetTotalXPForTeam(0);
        deltaStats[1].XPEarned = GetTotalXPForTeam(1);
    }

    public int TurnID { get; private set; } = 1;

    public TurnResultType Type { get; private set; }

    /// <summary>Number of steps.</summary>
    public int Length { get; private set; }

    /// <summary>By side and player, like <see cref="PlayerLines"/>.</summary>
    public PlayerAction[][] Actions { get; private set; } = [];

    public PlayerTimeline[][] PlayerLines { get; private set; } = [];

    public BallTimeline BallLine { get; private set; }

    /// <summary>The events of each step. The list ends with the last event, which may lie before or behind the last step.</summary>
    public List<List<GameplayEvent>> Events { get; } = [];

    /// <summary>What the turn adds to each side's statistics; empty when the form that was read has none.</summary>
    public MatchSnapshot.TeamStats[] DeltaStats { get; private set; } = [];

    public int[] StartScore { get; private set; } = [0, 0];

    public int[] StartPowerupPts { get; private set; } = [0, 0];

    public int[] SpentPowerupPts { get; private set; } = [0, 0];

    public PlayerTimeline LineOf(MatchCode player) => PlayerLines[player.T][player.P];

    public int GetTotalXPForTeam(int team)
    {
        var total = 0;
        foreach (var step in Events)
        {
            foreach (var gameplayEvent in step)
                total += gameplayEvent.TeamID == team ? gameplayEvent.XPAward * gameplayEvent.Multiplier : 0;
        }
        return total;
    }

    private void TakeAwardsBack()
    {
        foreach (var step in Events)
        {
            foreach (var gameplayEvent in step)
                gameplayEvent.XPAward = 0;
        }
    }
}
