namespace Zendria.Core.Model;

/// <summary>What a power-up can ask of the player who uses it.</summary>
public enum ActivationRequirement
{
    None = 0,
    Cost = 1,
    Moving = 2,
    Kicking = 3,
    Idle = 4,
    OwnGoalArea = 5,
    OwnPenaltyArea = 6,
    OpponentPenaltyArea = 7,
    HaveBall = 8,
    TeamPossesion = 9,
}
