/*
 * Names the kinds of turn that have a page. Each class gives TurnPage a title, a seed and the
 * event types to look for, and some override IsWanted where the event type alone doesn't tell
 * enough. All use seed 3, so they search the same sequence of turns and differ only in where they
 * stop.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Gallery.Turns;

internal abstract class KickTurn(string name, KickMode mode) : TurnPage(name, 3, GameplayEventType.Kick)
{
    /// <summary>
    /// A kick event doesn't settle whether it was low or high; that is read from the first entry of
    /// the kicker's line in the same turn.
    /// </summary>
    protected override bool IsWanted(MatchSnapshot match, TurnResult turn, GameplayEvent happened) =>
        base.IsWanted(match, turn, happened) && turn.PlayerLines[happened.TeamID][happened.PlayerID].First.Kicking == mode;
}

internal sealed class LowKickTurn() : KickTurn("Low kick", KickMode.Low);

internal sealed class HighKickTurn() : KickTurn("High kick", KickMode.High);

internal sealed class PassTurn() : TurnPage("Pass", 3, GameplayEventType.ShortPass);

internal sealed class LobTurn() : TurnPage("Lob", 3, GameplayEventType.LongPass);

internal sealed class StealTurn() : TurnPage("Steal", 3, GameplayEventType.Steal);

/// <summary>
/// Interceptions by goalkeepers are left to the page for saves.
/// </summary>
internal sealed class InterceptTurn() : TurnPage("Intercept", 3, GameplayEventType.Intercept)
{
    protected override bool IsWanted(MatchSnapshot match, TurnResult turn, GameplayEvent happened) =>
        base.IsWanted(match, turn, happened) && match.GetPlayer(happened.TeamID, happened.PlayerID) is { IsGoalkeeper: false };
}

internal sealed class HeaderTurn() : TurnPage("Header", 3, GameplayEventType.InterceptLob);

internal sealed class GoalTurn() : TurnPage("Goal", 3, GameplayEventType.Goal);

/// <summary>
/// A goalkeeper can also stop the ball by an interception, so three event types count, but only if
/// the player is a goalkeeper.
/// </summary>
internal sealed class SaveTurn() : TurnPage("Save", 3, GameplayEventType.Save, GameplayEventType.Intercept, GameplayEventType.InterceptLob)
{
    protected override bool IsWanted(MatchSnapshot match, TurnResult turn, GameplayEvent happened) =>
        base.IsWanted(match, turn, happened) && match.GetPlayer(happened.TeamID, happened.PlayerID) is { IsGoalkeeper: true };
}
