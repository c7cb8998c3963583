using Zendria.Client.MatchScene.Control.Ending;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Boot;

/// <summary>A match that has ended before its time: nothing else would tell the user what became of it.</summary>
internal static class CutShort
{
    /// <returns>None when there is nothing to tell.</returns>
    public static string? Explain(MatchInfo match)
    {
        if (match.LastState != MatchState.MatchAborted || match.MySide == UserSide.Spectator) return null;
        // The backend has forgotten it, in the middle or after its end.
        if (match.AbortReason == AbortReason.Unknown && match is not { Origin: MatchMakingOrigin.Arena, Rewards: not null })
            return $"{LocMan.Get("GAME_UNKNOWN_ERROR")}\n{(match.IsVoid ? TellVoid(match) : LocMan.Get("GAME_COUNTS"))}";
        // Who leaves himself has been told before, unless only the server could know whether the first turn was played.
        var leaving = match.MySide == UserSide.Home ? AbortReason.HomeDisconnected : AbortReason.AwayDisconnected;
        if (match.AbortReason == leaving) return match is { Origin: not MatchMakingOrigin.Arena, HomeOutcome: not null, Snapshot.TurnID: 0 } ? TellResult(match) : null;
        if (!match.IsCanceled()) return match.Origin == MatchMakingOrigin.Arena ? null : TellResult(match);
        // That of both may also stand for a match that never began.
        return match.AbortReason == AbortReason.BothTimedOut ? TellVoid(match) : $"{AbortTexts.Explain(match.AbortReason, match.Snapshot)}\n{TellVoid(match)}";
    }

    // After a match in an arena, its result has a screen of its own.
    private static string TellResult(MatchInfo match)
    {
        var reason = AbortTexts.Explain(match.AbortReason, match.Snapshot);
        var isOneTooMany = match.Rewards?[(int)match.MySide] is { IsOnlyFee: true };
        return match.IsWin(match.MySide) ? $"{reason}\n{LocMan.Get(isOneTooMany ? "GAME_END_YOU_WON_TOO_OFTEN" : "GAME_END_YOU_WON")}"
            : match.IsLoss(match.MySide) ? $"{reason}\n{LocMan.Get("GAME_END_YOU_LOST")}"
            : reason;
    }

    private static string TellVoid(MatchInfo match)
    {
        var fee = match.Arena is { IsFree: false } arena ? (int)VorizaMoneyValue.GetCoinCount(arena.MatchPrice) : 0;
        return fee > 0 ? LocMan.Format("GAME_VOID_PAID", fee) : LocMan.Get("GAME_VOID");
    }
}
