/*
 * Gives named and keyed access to the requirements of a power-up. All of it works on the one
 * _requirements dictionary, which the readers fill and CanPlayerActivate walks, so a value set
 * here counts from the next check on.
 */
namespace Zendria.Core.Model;

public sealed partial class PowerupDefinition
{
    public RequirementValue MustBeMoving
    {
        get => GetRequirement(ActivationRequirement.Moving);
        set => _requirements[ActivationRequirement.Moving] = value;
    }

    public RequirementValue MustBeKicking
    {
        get => GetRequirement(ActivationRequirement.Kicking);
        set => _requirements[ActivationRequirement.Kicking] = value;
    }

    public RequirementValue MustBeIdle
    {
        get => GetRequirement(ActivationRequirement.Idle);
        set => _requirements[ActivationRequirement.Idle] = value;
    }

    public RequirementValue MustBeInOwnGoalArea
    {
        get => GetRequirement(ActivationRequirement.OwnGoalArea);
        set => _requirements[ActivationRequirement.OwnGoalArea] = value;
    }

    public RequirementValue MustBeInOwnPenaltyArea
    {
        get => GetRequirement(ActivationRequirement.OwnPenaltyArea);
        set => _requirements[ActivationRequirement.OwnPenaltyArea] = value;
    }

    /// <summary>
    /// The constructors make no entry for this one. It reads as Any until it is first set, and then
    /// stands behind the others and is tested last.
    /// </summary>
    public RequirementValue MustBeOpponentPenaltyArea
    {
        get => GetRequirement(ActivationRequirement.OpponentPenaltyArea);
        set => _requirements[ActivationRequirement.OpponentPenaltyArea] = value;
    }

    public RequirementValue MustHaveBall
    {
        get => GetRequirement(ActivationRequirement.HaveBall);
        set => _requirements[ActivationRequirement.HaveBall] = value;
    }

    public RequirementValue MustHaveTeamPossesion
    {
        get => GetRequirement(ActivationRequirement.TeamPossesion);
        set => _requirements[ActivationRequirement.TeamPossesion] = value;
    }

    /// <summary>
    /// Case does not matter: "MustNot" and "mustnot" both give MustNot. Any other text gives Any,
    /// so a misspelt value lifts the requirement instead of raising an error.
    /// </summary>
    public static RequirementValue RequirementFromString(string text) => text.ToLowerInvariant() switch
    {
        "must" => RequirementValue.Must,
        "mustnot" => RequirementValue.MustNot,
        _ => RequirementValue.Any,
    };

    /// <summary>
    /// A requirement without an entry gives the default of the enum, 0, which is Any.
    /// </summary>
    public RequirementValue GetRequirement(ActivationRequirement requirement) =>
        _requirements.GetValueOrDefault(requirement);

    /// <summary>
    /// Replaces the value of an existing entry in place; a new entry goes to the end of the test
    /// order.
    /// </summary>
    public void SetRequirement(ActivationRequirement requirement, RequirementValue value) => _requirements[requirement] = value;
}
