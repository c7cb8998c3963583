using Zendria.Client.MatchScene.Control.Ending;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Boot;

/// <summary>A match that has ended without a result: nothing else would tell the user what became of it.</summary>
internal static class CutShort
{
    /// <returns>None when there is nothing to tell.</returns>
    public static string? Explain(MatchInfo match)
    {
        if (match.LastState != MatchState.MatchAborted || match.MySide == UserSide.Spectator) return null;
        // The backend has forgotten it, in the middle or after its end.
        if (match.AbortReason == AbortReason.Unknown)
            return $"{LocMan.Get("GAME_UNKNOWN_ERROR")}\n{(match.IsVoid ? TellVoid(match) : LocMan.Get("GAME_COUNTS"))}";
        // Who leaves himself has been told before.
        var leaving = match.MySide == UserSide.Home ? AbortReason.HomeDisconnected : AbortReason.AwayDisconnected;
        if (!match.IsCanceled() || match.AbortReason == leaving) return null;
        // That of both may also stand for a match that never began.
        return match.AbortReason == AbortReason.BothTimedOut ? TellVoid(match) : $"{AbortTexts.Explain(match.AbortReason, match.Snapshot)}\n{TellVoid(match)}";
    }

    private static string TellVoid(MatchInfo match)
    {
        var fee = match.Arena is { IsFree: false } arena ? (int)VorizaMoneyValue.GetCoinCount(arena.MatchPrice) : 0;
        return fee > 0 ? LocMan.Format("GAME_VOID_PAID", fee) : LocMan.Get("GAME_VOID");
    }
}
