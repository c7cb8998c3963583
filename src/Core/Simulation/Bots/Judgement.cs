using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation.Bots;

/// <summary>What somebody makes of how a turn ended.</summary>
internal sealed class Judgement(Pitch pitch, Temper temper)
{
    /// <summary>What a goal is worth.</summary>
    public const double Goal = 400;

    private const double Penalty = 250;

    /// <summary>What a point for power-ups is worth to somebody who has none to spare.</summary>
    private const double PowerupPoint = 0.3;

    /// <summary>What the ordered plan is worth on average.</summary>
    /// <param name="guesses">What the opponents may do.</param>
    public double Rate(PlayerAction[][] guesses) => guesses.Average(guess => Rate(pitch.Try(guess)));

    public double Rate(TurnResult result) => RateOutcome(result) - PriceOf(result);

    /// <summary>Whoever has nearly all points he can have would lose the next ones: for him it is good to spend some.</summary>
    private double PriceOf(TurnResult result)
    {
        var (had, spent) = (result.StartPowerupPts[pitch.MyTeamID], result.SpentPowerupPts[pitch.MyTeamID]);
        return spent == 0 ? 0 : spent * PowerupPoint * (1 - (2.0 * (had - spent) / pitch.Match.Rules.PowerupPtsMax));
    }

    private double RateOutcome(TurnResult result)
    {
        var goal = result.Type switch
        {
            TurnResultType.HomeGoal => Goal,
            TurnResultType.AwayGoal => -Goal,
            TurnResultType.HomePenalty => Penalty,
            TurnResultType.AwayPenalty => -Penalty,
            _ => 0,
        };
        if (goal != 0)
            return pitch.MyTeamID == 0 ? goal : -goal;

        var ball = result.BallLine.Last;
        var shape = RateShape(result, ball.Position);
        if (ball.Owner is not { } owner)
            return shape + (temper.Drive * Advance(ball.Position)) + (RaceTo(ball.Position, result) * temper.Care);
        return pitch.IsMine(owner)
            ? shape + temper.Care + (temper.Drive * Advance(ball.Position)) + Chance(owner, ball.Position, result) + WingBonus(ball.Position) - Pressure(owner, ball.Position, result)
            : shape - temper.Care + (temper.Drive * Advance(ball.Position)) - Chance(owner, ball.Position, result);
    }

    /// <summary>In rows from the middle, ahead is more.</summary>
    private double Advance(FPoint tile) => Math.Abs(tile.Y - pitch.MyGoalY) - (pitch.Length / 2.0);

    private double WingBonus(FPoint tile) => Math.Sign(tile.X - pitch.GoalCenter) * (pitch.MyTeamID == 0 ? 1 : -1) == temper.Wing ? 3 : 0;

    /// <summary>What the holder could do next: each tile of the goal in his reach, less where somebody waits for him.</summary>
    private double Chance(PlayerInstance holder, FPoint from, TurnResult result)
    {
        var goalY = pitch.IsMine(holder) ? pitch.EnemyGoalY : pitch.MyGoalY;
        var ways = pitch.GoalTiles(goalY).Count(tile => Pitch.CouldKick(holder, from, tile) || Pitch.CouldRun(holder, from, tile));
        var chance = ways == 0 ? 0 : 30 + (15 * ways);
        foreach (var line in result.PlayerLines[1 - holder.MatchTeamID])
        {
            var tile = line.Last.Position;
            if (Pitch.StepDistance(tile, from) <= 1 && (tile.Y - from.Y) * (goalY - from.Y) >= 0)
                chance = chance * 3 / 4;
        }
        return chance;
    }

    /// <summary>Whoever is near can take the ball next; a keeper had better get rid of it.</summary>
    private double Pressure(PlayerInstance holder, FPoint ball, TurnResult result) =>
        result.PlayerLines[1 - pitch.MyTeamID].Count(line => Pitch.StepDistance(line.Last.Position, ball) <= 2) * (holder.IsGoalkeeper ? 15 : 4)
        + (holder.IsGoalkeeper ? 15 : 0);

    /// <summary>1 when my side is sooner at a loose ball, -1 when the other one is.</summary>
    private int RaceTo(FPoint ball, TurnResult result) =>
        Math.Sign(pitch.StepsTo(ball, result, 1 - pitch.MyTeamID) - pitch.StepsTo(ball, result, pitch.MyTeamID));

    /// <summary>A keeper on his line, team-mates ahead of the ball who can be played to, others behind it.</summary>
    private double RateShape(TurnResult result, FPoint ball)
    {
        var lines = result.PlayerLines[pitch.MyTeamID];
        var holder = result.BallLine.Last.Owner;
        var attacks = holder is not null && pitch.IsMine(holder);
        var shape = 0.0;
        for (var i = 0; i < lines.Length; i++)
        {
            var tile = lines[i].Last.Position;
            var player = pitch.MyPlayers[i];
            if (player.IsGoalkeeper)
            {
                shape -= 4 * Pitch.StepDistance(tile, pitch.MyGoal);
                continue;
            }
            if (player == holder)
                continue;
            if (attacks)
            {
                shape += player.BasePlayer.Type.IsDefensive ? -0.5 * Math.Abs(Advance(tile) + 3) : Math.Min(Advance(tile) - Advance(ball), 4);
                if (Pitch.CouldKick(holder!, ball, tile))
                    shape += 3;
            }
            else
            {
                shape -= Math.Min(Pitch.StepDistance(tile, ball), 6);
                shape -= 3 * Math.Clamp(Advance(tile) - Advance(ball), 0, 4);
            }
        }
        return shape;
    }
}
