namespace Zendria.Client.Services;

/// <summary>What the game reports. The numbers are known to those who read the reports.</summary>
public enum QAEv
{
    PlayerKitEdited = 9,
    GoalkeeperKitEdited = 10,
    LineupEdited = 13,
    CrestEdited = 14,
    PracticeMatchStart = 22,
    SpectateStart = 26,
    PracticeMatchEnd = 28,
    SpectateEnd = 29,
    PracticeMatchAbort = 30,
    SpectateAbort = 31,
    BotMatchEnd = 49,
    HumanMatchEnd = 50,
    BotMatchAbort = 51,
    HumanMatchAbort = 52,
    YesToPenaltyShootout = 53,
    NoToPenaltyShootout = 54,
    BotMatchStart = 55,
    HumanMatchStart = 56,
}
