/*
 * Turns the reason for an aborted match into a localized text, with the name of the side at fault
 * where the reason points to one.
 */
namespace Zendria.Client.MatchScene.Control.Ending;

/// <summary>Why a match ended before its time.</summary>
public static class AbortTexts
{
    /// <summary>
    /// The match is read only for a team's name, so reasons without one don't touch it. A reason
    /// that has no arm here ends in GAME_UNKNOWN_ERROR instead of an exception.
    /// </summary>
    public static string Explain(AbortReason reason, MatchSnapshot match) => reason switch
    {
        AbortReason.HomeTimedOut => LocMan.Format("GAME_USER_TIMED_OUT", match.HomeTeam.Name),
        AbortReason.AwayTimedOut => LocMan.Format("GAME_USER_TIMED_OUT", match.AwayTeam.Name),
        AbortReason.BothTimedOut => LocMan.Get("GAME_BOTH_PLAYERS_TIMED_OUT"),
        AbortReason.HomeDisconnected => LocMan.Format("GAME_USER_DISCONNECTED", match.HomeTeam.Name),
        AbortReason.AwayDisconnected => LocMan.Format("GAME_USER_DISCONNECTED", match.AwayTeam.Name),
        AbortReason.HomeInvalidTurn => LocMan.Format("GAME_USER_SENT_INVALID_TURN", match.HomeTeam.Name),
        AbortReason.AwayInvalidTurn => LocMan.Format("GAME_USER_SENT_INVALID_TURN", match.AwayTeam.Name),
        AbortReason.InternalError => LocMan.Get("GAME_INTERNAL_SERVER_ERROR"),
        _ => LocMan.Get("GAME_UNKNOWN_ERROR"),
    };
}
