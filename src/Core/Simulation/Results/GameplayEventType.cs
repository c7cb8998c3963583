/*
 * Stored events hold the number in binary and the name in JSON, so changing either affects reading
 * older data.
 */
namespace Zendria.Core.Simulation.Results;

public enum GameplayEventType
{
    None = 0,
    Kick = 1,
    Blitz = 2,
    Relay = 3,
    Tactics = 4,
    Steal = 5,
    PickUp = 6,
    Intercept = 7,
    InterceptLob = 8,
    ShortPass = 9,
    LongPass = 10,
    DoublePass = 11,
    Tackle = 12,
    Dribble = 13,
    LostBall = 14,
    Foul = 15,
    Goal = 16,
    Save = 17,
}
