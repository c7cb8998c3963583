using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>Some power-ups need others: an opponent to run into, or a pass.</summary>
internal static class WastedPowerup
{
    /// <param name="turn">That is seen.</param>
    /// <param name="side">Whose players are looked at: they have cost him points.</param>
    public static VainEffort? Find(TurnResult turn, GameRules rules, int side)
    {
        if (side < 0 || turn.Type != TurnResultType.OK) return null;
        for (var i = 0; i < turn.Actions[side].Length; i++)
        {
            var (player, powerup) = (new MatchCode(side, i), turn.Actions[side][i].Powerup);
            if (FindReason(turn, rules, player, powerup) is not { } reason) continue;
            return new VainEffort(player, Math.Min(FindEnd(turn.LineOf(player)), turn.Length - 1), powerup.FrontEndName, reason).AfterFights(turn);
        }
        return null;
    }

    private static string? FindReason(TurnResult turn, GameRules rules, MatchCode player, PowerupDefinition powerup)
    {
        if (powerup.ProvokePenalty)
        {
            var line = turn.LineOf(player);
            var isThere = Enumerable.Range(0, turn.BallLine.Length).Any(step => rules.IsPositionInPenaltyArea(line[step].Position, 1 - player.T));
            return isThere ? "GEV_WHY_NO_DEFENDER" : "GEV_WHY_OUTSIDE";
        }
        var needsPass = powerup.RelayBall && !Enumerable.Range(0, turn.BallLine.Length).Any(step => turn.BallLine[step].Owner?.MatchCode == player)
            || powerup.ActionDelay && !turn.Events.Exists(step => step.Exists(happened => happened.EventType == GameplayEventType.Tactics && happened.PlayerCode == player));
        return needsPass ? "GEV_WHY_NO_PASS" : null;
    }

    /// <summary>When he has arrived. Whoever stands is told of at once.</summary>
    private static int FindEnd(PlayerTimeline line)
    {
        for (var step = line.Length - 1; step > 0; step--)
            if (line[step].Movement) return step;
        return 1;
    }
}
