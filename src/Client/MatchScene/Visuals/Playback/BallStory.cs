using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>Tells how somebody got the ball, and why nobody else did.</summary>
internal static class BallStory
{
    /// <summary>Steps after which nobody connects a player with the ball that went by.</summary>
    internal const int LateSteps = 2;

    /// <summary>Tiles from the ball's way within which somebody seems to stand on it.</summary>
    private const float NearMiss = 0.6f;

    /// <summary>Somebody had the ball at his feet when the step came.</summary>
    public static bool IsHeldBefore(this BallTimeline line, int step) => step > 0 && line[step - 1] is { Kicked: false, Owner: not null };

    /// <returns>In whose middle the ball is in; everybody may run on after it.</returns>
    public static int? FindGoalStep(this BallTimeline line)
    {
        for (var step = 0; step < line.Length; step++)
            if (line[step].HomeGoalReached || line[step].AwayGoalReached) return step;
        return null;
    }

    /// <summary>The kicker gets the ball back himself: he only plays it on before his feet.</summary>
    public static bool IsDribbled(this BallTimeline line, int kickStep)
    {
        for (var step = kickStep + 1; step < line.Length; step++)
            if (line[step] is { Owner: { } next }) return next == line[kickStep].Owner;
        return false;
    }

    /// <returns>The key of the word for what happened. Nothing is stolen from somebody who has nothing.</returns>
    public static string FindWord(TurnResult turn, int step, GameplayEventType happened)
    {
        happened = SeenAs(turn, step, happened);
        if (happened != GameplayEventType.Steal || turn.BallLine.IsHeldBefore(step)) return GameplayEvent.GetName(happened);
        return step > 0 && turn.BallLine[step - 1].Kicked ? GameplayEvent.GetName(GameplayEventType.Intercept) : "GEV_WON_BALL";
    }

    /// <returns>The key of half a line, none where there is nothing to explain, and the player whom it names.</returns>
    public static (string? Key, MatchCode? Other) FindReason(TurnResult turn, int step, GameplayEvent happened)
    {
        var player = happened.PlayerCode;
        if (player.IsNone || step == 0) return default;
        return SeenAs(turn, step, happened.EventType) switch
        {
            GameplayEventType.Save or GameplayEventType.Steal or GameplayEventType.Intercept => FindFight(turn, step, player, happened.EventType),
            GameplayEventType.Tackle => ("GEV_WHY_RAN_OVER", null),
            GameplayEventType.InterceptLob => ("GEV_WHY_TOO_CLOSE", null),
            GameplayEventType.PickUp => FindComing(turn, 1 - player.T, step, step, turn.Length) is { } late ? TellOfLate(turn, step, late) : ("GEV_WHY_FIRST", null),
            GameplayEventType.ShortPass or GameplayEventType.LongPass => FindPassed(turn, step, 1 - player.T),
            GameplayEventType.Goal when FindRobbery(turn, step, player) is { } won => FindHeld(turn, step) ?? FindReason(turn, step, won),
            GameplayEventType.Goal => FindPassed(turn, step, 1 - player.T) is { Key: not null } passed ? passed
                : MissedTackle.Find(turn, 1 - player.T) is { Reason: MissedTackle.Crossed } missed ? (missed.Reason, null) : FindNearest(turn, step, 1 - player.T),
            _ => default,
        };
    }

    // A ball that a mate left lying in an earlier turn counts as his pass, but nobody sees one.
    private static GameplayEventType SeenAs(TurnResult turn, int step, GameplayEventType happened) =>
        happened is GameplayEventType.ShortPass or GameplayEventType.LongPass && !Enumerable.Range(0, step).Any(earlier => turn.BallLine[earlier].Kicked)
            ? GameplayEventType.PickUp : happened;

    // The scorer took the ball from the other side in its own goal.
    private static GameplayEvent? FindRobbery(TurnResult turn, int step, MatchCode scorer) =>
        turn.Events[step].Find(happened => happened.PlayerCode == scorer && TurnDuels.IsDuel(happened.EventType));

    // In his goal a goalkeeper wins every ball, but nothing protects one that he has had since the turn before.
    private static (string? Key, MatchCode? Other)? FindHeld(TurnResult turn, int step) =>
        turn.BallLine.IsHeldBefore(step) && turn.BallLine[step - 1].Owner is { IsGoalkeeper: true } keeper && keeper == turn.BallLine.First.Owner
            ? ("GEV_WHY_HELD", keeper.MatchCode) : null;

    // Whoever meets the ball together with somebody of the side that had it last gets it: that is the rule behind every duel.
    private static (string? Key, MatchCode? Other) FindFight(TurnResult turn, int step, MatchCode winner, GameplayEventType kind)
    {
        var line = turn.BallLine;
        if (FindComing(turn, 1 - winner.T, step, step, step) != null) return (line.IsHeldBefore(step) ? "GEV_WHY_SAME_TILE" : "GEV_WHY_BOTH", null);
        var isEnd = line[step].Position == line[step - 1].KickDestination;
        if (isEnd && kind != GameplayEventType.Save && FindComing(turn, 1 - winner.T, step, step + 1, step + LateSteps) is { } late) return TellOfLate(turn, step, late);
        return (turn.LineOf(winner)[step].Movement ? "GEV_WHY_RAN_IN" : "GEV_WHY_IN_THE_WAY", null);
    }

    // Whoever runs after his own kick doesn't come late: he has lost the ball from his feet.
    private static (string? Key, MatchCode? Other) TellOfLate(TurnResult turn, int step, MatchCode late)
    {
        var kick = step - 1;
        while (kick > 0 && turn.BallLine[kick].Owner == null) kick--;
        return (turn.BallLine[kick].Owner?.MatchCode == late ? "GEV_WHY_OWN_KICK" : "GEV_WHY_EARLIER", late);
    }

    // Whom of the other side a kick went by. What is seen most clearly comes first, then what happened last.
    private static (string? Key, MatchCode? Other) FindPassed(TurnResult turn, int end, int side)
    {
        var line = turn.BallLine;
        (string, Func<int, MatchCode?>)[] reasons =
        [
            (line[end].Owner is { IsGoalkeeper: true } ? "GEV_WHY_KEEPER" : "GEV_WHY_IRON", step => FindComing(turn, side, step, step, step)),
            ("GEV_WHY_LATE", step => FindComing(turn, side, step, step + 1, step + LateSteps)),
            ("GEV_WHY_BESIDE", step => FindBeside(turn, side, step)),
        ];
        foreach (var (key, find) in reasons)
            for (var step = end; step > 0 && line[step - 1].Kicked; step--)
                if (find(step) is { } other) return (line[step].HighFly ? FindOver(line[step], key) : key, other);
        return default;
    }

    // Whoever already stands right in front of the kicker stops a high ball, whoever runs there doesn't.
    private static string FindOver(BallTimeSlice ball, string key) => ball.KickStep == 1 && key != "GEV_WHY_BESIDE" ? "GEV_WHY_OVER_RUNNER" : "GEV_WHY_OVER";

    // A goal that nobody could have stopped has a reason, too.
    private static (string Key, MatchCode? Other) FindNearest(TurnResult turn, int step, int side) =>
        Find(turn, side, player => player[step].Position.AdjacentTo(turn.BallLine[step].Position)) is { } beside ? ("GEV_WHY_BESIDE", beside) : ("GEV_WHY_FREE", null);

    /// <summary>Who is on the ball's tile of one step in some other steps.</summary>
    private static MatchCode? FindComing(TurnResult turn, int side, int ballStep, int from, int to)
    {
        var place = turn.BallLine[ballStep].Position;
        for (var step = from; step <= to; step++)
            if (Find(turn, side, player => player[step].Position == place) is { } found) return found;
        return null;
    }

    private static MatchCode? FindBeside(TurnResult turn, int side, int step)
    {
        var (from, to) = (turn.BallLine[step - 1].KickStart, turn.BallLine[step - 1].KickTarget);
        var way = Vector2.Normalize(new Vector2(to.X - from.X, to.Y - from.Y));
        return Find(turn, side, player =>
        {
            var (place, ball) = (player[step].Position, turn.BallLine[step].Position);
            var gap = new Vector2(place.X - from.X, place.Y - from.Y);
            return place.AdjacentTo(ball) && Vector2.Dot(gap, way) > 0 && MathF.Abs(gap.X * way.Y - gap.Y * way.X) < NearMiss;
        });
    }

    private static MatchCode? Find(TurnResult turn, int side, Predicate<PlayerTimeline> isWanted) =>
        Array.FindIndex(turn.PlayerLines[side], isWanted) is >= 0 and var found ? new MatchCode(side, found) : null;
}
