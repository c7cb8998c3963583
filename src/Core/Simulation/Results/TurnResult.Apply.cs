/*
 * Carries the outcome of a turn over to a match. ApplyTo checks that the result fits before it
 * changes anything. For a whole turn it then books experience, statistics, points and the next
 * turn number, and places the players and the ball or lines them up after a goal. Penalties come
 * last, on a match that Book has already updated. Scores and power-up points are worked out from
 * the values at the turn's start, whereas statistics are added to the match.
 */
namespace Zendria.Core.Simulation.Results;

public sealed partial class TurnResult
{
    public void ApplyTo(MatchSnapshot match) => ApplyTo(match, Length);

    /// <summary>Moves a match on by this turn. Before the last step only players and ball are placed.</summary>
    public void ApplyTo(MatchSnapshot match, int s)
    {
        CheckFits(match);
        var complete = s >= Length;
        if (complete)
            Book(match);
        // At the end only an OK turn leaves everybody on his last tile; after a goal the line-up
        // sets the places instead.
        if (!complete || Type == TurnResultType.OK)
            PlacePlayersAndBall(match);
        if (!complete)
            return;

        if (Type is TurnResultType.HomeGoal or TurnResultType.AwayGoal)
            ScoreGoal(match);
        // In a shootout the next kick is prepared whatever the result was, so SetPenaltyMode is
        // left out.
        if (match.PenaltyShootoutMode)
            PrepareNextShootoutKick(match);
        else
            SetPenaltyMode(match);
    }

    // A result from outside may be one of another match. Nothing has changed yet when that shows.
    private void CheckFits(MatchSnapshot match)
    {
        // Last fails on an empty line and Book needs two sets of statistics, so both are checked
        // here.
        if (DeltaStats.Length != 2 || !Array.TrueForAll(PlayerLines, side => side.Length == match.Rules.PlayerCount
                && Array.TrueForAll(side, line => line.Length > 0)) || BallLine.Length == 0)
            throw new InvalidOperationException($"The result of turn {TurnID} doesn't fit the match.");
    }

    private void Book(MatchSnapshot match)
    {
        match.AwardXPPts(0, GetTotalXPForTeam(0));
        match.AwardXPPts(1, GetTotalXPForTeam(1));
        match.HomeStats.Add(DeltaStats[0]);
        match.AwayStats.Add(DeltaStats[1]);
        // With 300 at the start and 120 spent, the match gets 180, whatever it held before.
        match.HomePts = StartPowerupPts[0] - SpentPowerupPts[0];
        match.AwayPts = StartPowerupPts[1] - SpentPowerupPts[1];

        // Sudden death has no kick number and no dots to fill.
        if (match is { PenaltyShootoutMode: true, PenaltyShootoutKick: >= 0 and var kick })
        {
            // Only a goal is recorded. Two kicks share a number, one for each side: kicks 4 and 5
            // both give 2.
            if (Type == TurnResultType.HomeGoal)
                match.SetShootoutState(0, kick / 2, true);
            else if (Type == TurnResultType.AwayGoal)
                match.SetShootoutState(1, kick / 2, true);
        }
        match.TurnID = TurnID + 1;
    }

    private void PlacePlayersAndBall(MatchSnapshot match)
    {
        for (var side = 0; side < PlayerLines.Length; side++)
        {
            for (var i = 0; i < PlayerLines[side].Length; i++)
            {
                if (match.GetPlayer(side, i) is not { } player)
                    continue;
                var tile = PlayerLines[side][i].Last.Position;
                player.VisX = player.PosX = tile.X;
                player.VisY = player.PosY = tile.Y;
            }
        }
        match.ResetQueues();
        match.BallPosition = BallLine.Last.Position;
        match.PlayerWithBall = BallLine.Last.Owner;
        // Looks back through the turn, and then to before it, when nobody holds the ball at the
        // end.
        match.LastBallPossesion = BallLine.LastOwner;
    }

    private void ScoreGoal(MatchSnapshot match)
    {
        if (Type == TurnResultType.HomeGoal)
            (match.HomeScore, match.LastGoalScored) = (StartScore[0] + 1, 0);
        else
            (match.AwayScore, match.LastGoalScored) = (StartScore[1] + 1, 1);
        LineUp(match);
    }

    private static void LineUp(MatchSnapshot match)
    {
        match.ResetQueues();
        match.ResetToFormations();
        match.ResetBall(0);
    }

    // Any other result ends a penalty: a saved one must not leave everybody in the penalty's masks.
    private void SetPenaltyMode(MatchSnapshot match)
    {
        switch (Type)
        {
            case TurnResultType.HomePenalty:
                match.ResetQueues();
                PreparePenalty(match, 0);
                break;
            case TurnResultType.AwayPenalty:
                match.ResetQueues();
                PreparePenalty(match, 1);
                break;
            default:
                match.PenaltyMode = false;
                break;
        }
    }

    private static void PrepareNextShootoutKick(MatchSnapshot match)
    {
        if (match.PenaltyShootoutDone)
        {
            match.PenaltyMode = false;
            return;
        }

        LineUp(match);
        var side = match.PenaltyShootoutSide;
        // Without a side to kick next, the teams stay lined up and the penalty mode goes off.
        if (side is not (0 or 1))
        {
            match.PenaltyMode = false;
            return;
        }
        PreparePenalty(match, side);
        Log.Warning($"PREPARE FOR PENALTY (Side = {side}) {1 - side}, ball is at {match.BallX}, {match.BallY}");
    }

    private static void PreparePenalty(MatchSnapshot match, int takingSide)
    {
        // Both flags are set, so that one from an earlier penalty doesn't stay. For a home kick
        // (0) PrepareForPenalty gets 1, the other side.
        match.HomePenalty = takingSide == 0;
        match.AwayPenalty = takingSide == 1;
        match.PrepareForPenalty(1 - takingSide);
    }
}
