/*
 * Decides whether a player may use this power-up, from the match, the player and the stored
 * requirements. The price is tested first, then the requirements one by one until one fails. The
 * failing pair goes out to the caller and also forms the text of the result. A requirement of None
 * means that nothing is missing.
 */
namespace Zendria.Core.Model;

public sealed partial class PowerupDefinition
{
    /// <summary>Whether the player may use this power-up now.</summary>
    /// <param name="prepPhase">The user is still planning: what he has yet to order is not held against him.</param>
    /// <param name="unfulfilledRequirement">The first thing that is missing, points before all else.</param>
    public CheckResult CanPlayerActivate(
        bool prepPhase,
        MatchSnapshot match,
        PlayerInstance player,
        out (ActivationRequirement Requirement, RequirementValue Value) unfulfilledRequirement)
    {
        // When the price can't be paid, the requirements are not looked at and the pair is Cost
        // with Must.
        unfulfilledRequirement = CanPay(match, player)
            ? FindUnfulfilled(prepPhase, match, player)
            : (ActivationRequirement.Cost, RequirementValue.Must);
        var (requirement, value) = unfulfilledRequirement;
        return requirement == ActivationRequirement.None
            ? CheckResult.OK
            : new CheckResult($"{requirement} -> {value} isn't satisfied");
    }

    private bool CanPay(MatchSnapshot match, PlayerInstance player)
    {
        var available = match.PowerupPtsLeft(player.MatchTeamID);
        var alreadyChosen = player.Action.PowerupID == ID;
        // A power-up the player has already chosen gets its cost added back, so that checking it
        // again does not charge it twice. With cost 3 and 1 point left, a new choice fails (1 >=
        // 3), while the one already chosen passes (4 >= 3).
        return available + (alreadyChosen ? Cost : 0) >= Cost;
    }

    private (ActivationRequirement Requirement, RequirementValue Value) FindUnfulfilled(
        bool prepPhase, MatchSnapshot match, PlayerInstance player)
    {
        // Runs in the order in which the entries were first added; giving an entry a new value
        // does not move it. Any is skipped here because CheckRequirement would treat it like
        // MustNot.
        foreach (var (requirement, value) in _requirements)
        {
            if (value != RequirementValue.Any && !CheckRequirement(prepPhase, requirement, value, match, player))
                return (requirement, value);
        }

        return (ActivationRequirement.None, RequirementValue.Any);
    }

    private static bool CheckRequirement(
        bool prepPhase,
        ActivationRequirement requirement,
        RequirementValue value,
        MatchSnapshot match,
        PlayerInstance player)
    {
        // Used as 0 or 1: 1 - side below gives the other team.
        var side = player.MatchTeamID;
        // Null means that the condition can't be judged, as for moving and kicking while planning,
        // or for the areas when the match has no rules. A ball that nobody holds is not such a
        // case: team possession is then false, so Must fails and MustNot passes.
        bool? condition = requirement switch
        {
            ActivationRequirement.Moving => prepPhase ? null : player.IsMoving,
            ActivationRequirement.Kicking => prepPhase ? null : player.IsKicking,
            ActivationRequirement.Idle => player.IsIdle,
            ActivationRequirement.OwnGoalArea => match.Rules?.IsPositionInGoalArea(player.Position, side),
            ActivationRequirement.OwnPenaltyArea => match.Rules?.IsPositionInPenaltyArea(player.Position, side),
            ActivationRequirement.OpponentPenaltyArea => match.Rules?.IsPositionInPenaltyArea(player.Position, 1 - side),
            ActivationRequirement.HaveBall => player.BallPossesion,
            ActivationRequirement.TeamPossesion => match.PlayerWithBall?.MatchTeamID == side,
            _ => null,
        };
        // Null passes under Must and MustNot alike. Otherwise the condition has to equal "is
        // Must": an idle player passes Must (true == true) and fails MustNot (true == false).
        return condition is null || condition == (value == RequirementValue.Must);
    }
}
