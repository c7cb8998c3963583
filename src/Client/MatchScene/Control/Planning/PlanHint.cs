namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>What somebody should know who hasn't begun to plan.</summary>
internal static class PlanHint
{
    // Matches after which nobody needs to be told how to begin.
    private const int FirstMatches = 3;

    private static bool IsBeginner => StaticData.masterClient is not { MyGlobalScore.MatchesPlayed: >= FirstMatches };

    private static PlayerInstance? OwnHolder =>
        MatchDirector.match.PlayerWithBall is { } holder && holder.MatchTeamID == MatchDirector.MyTeamID ? holder : null;

    // Whoever runs onto his tile scores, and as long as he keeps it, nothing comes of the match.
    private static bool KeeperHasToKick => OwnHolder is { IsGoalkeeper: true, IsInOwnGoalArea: true, IsIdle: true };

    // Whoever plays away and wants to see the pitch as the home side does.
    private static bool AttacksBack => MatchDirector.IsAway && !MatchDirector.Current.flippedSides;

    /// <param name="planned">How many players have their orders.</param>
    public static bool IsNeeded(int planned) => planned == 0 && IsBeginner || KeeperHasToKick;

    public static string Choose(bool isWide)
    {
        var match = MatchDirector.match;
        if (KeeperHasToKick) return LocMan.Get("GAME_PLAN_HINT_KEEPER");
        // Past an opponent every other ball is lost there, and it looks like a trap.
        if (match.IsKickOff && OwnHolder != null) return LocMan.Get("GAME_PLAN_HINT_KICKOFF");
        // The training leaves more time.
        if (match.TurnID == 0) return LocMan.Format("GAME_PLAN_HINT_FIRST", match.Rules.TurnTime);
        // Nobody scores without the ball.
        if (match.PlayerWithBall == null) return LocMan.Get("GAME_PLAN_HINT_LOOSE");
        if (OwnHolder == null) return LocMan.Get("GAME_PLAN_HINT_DEFEND");
        return LocMan.Get((isWide, AttacksBack) switch
        {
            (false, false) => "GAME_PLAN_HINT",
            (false, true) => "GAME_PLAN_HINT_BACK",
            (true, false) => "GAME_PLAN_HINT_WIDE",
            (true, true) => "GAME_PLAN_HINT_WIDE_BACK",
        });
    }
}
