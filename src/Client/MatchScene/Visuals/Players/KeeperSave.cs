using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>
/// How a goalkeeper is seen to dive in open play. If he saves, he first gives way to the other side, and then holds the ball.
/// </summary>
/// <param name="Meets">Seconds into the turn at which his hands reach the ball.</param>
/// <param name="Way">Along the goal line: -1 or 1.</param>
/// <param name="IsLeft">For him.</param>
/// <param name="Holds">He gets the ball.</param>
public sealed record KeeperSave(float Meets, int Way, bool IsLeft, bool Holds)
{
    /// <summary>From the beginning of the dive to the ball, and from there until he puts it down.</summary>
    public const float Lead = 0.42f, HoldTime = 1.05f;

    /// <summary>From his feet to the middle of his body, once he lies there.</summary>
    public const float BodyReach = 0.6f;

    /// <summary>The ball crosses the line before it hangs in the net: whoever is beaten is stretched out by then.</summary>
    private const float Early = 0.32f;

    /// <summary>Whoever dives after the ball begins when it is past him: one that flies through his hands would look saved.</summary>
    private const float Late = 0.12f, LateAlongLine = 0.3f;

    /// <summary>In his hands before it would have come to his body.</summary>
    private const float Caught = 0.03f;

    /// <summary>From the beginning of the dive until he lies there.</summary>
    public const float Fall = 0.55f;

    // How far he steps aside first, and how long that takes.
    private const float Room = 0.4f, Step = 0.4f;

    /// <summary>In tiles: a ball that comes in further away is none of his.</summary>
    private const int Reach = 2;

    public string State => IsLeft ? "Steal Ball left" : "Steal Ball right";

    /// <returns>None for whoever has nothing to dive for in this turn.</returns>
    public static KeeperSave? Find(PlayerManager view, TurnResult turn)
    {
        if (view.Match is not { PenaltyMode: false } || view.PlayerInstance is not { IsGoalkeeper: true }) return null;
        var step = turn.Events.FindIndex(step => step.Exists(happened => happened.EventType == GameplayEventType.Save && happened.PlayerCode == view.MatchCode));
        return step < 0 ? FindMiss(view, turn) : Create(view, step, ChooseWay(view, turn, step), Caught) with { Holds = true };
    }

    // Whoever is beaten dives after the ball, too late, unless his run takes him to the other side.
    private static KeeperSave? FindMiss(PlayerManager view, TurnResult turn)
    {
        for (var step = 1; step < turn.BallLine.Length; step++)
        {
            var ball = turn.BallLine[step];
            if (!(view.MatchTeamID == 0 ? ball.HomeGoalReached : ball.AwayGoalReached)) continue;
            // Robbed of it, he has nothing to dive for.
            if (turn.BallLine[step - 1] is { Kicked: false, Owner: { } owner } && owner.MatchCode == view.MatchCode) return null;
            var line = turn.LineOf(view.MatchCode);
            var place = line[step].Position;
            if (Math.Abs(ball.Position.X - place.X) > Reach || Math.Abs(ball.Position.Y - place.Y) >= Reach) return null;
            var (way, run) = (FindPassing(view, turn.BallLine, step, place) > place.X ? 1 : -1, Math.Sign(place.X - line[step - 1].Position.X));
            if (run == -way) return Create(view, step, run, Early);
            // Somebody stands where he would land: the scorer, if he ran in with the ball.
            if (turn.PlayerLines.Any(side => side.Any(other => other[step].Position == new FPoint(place.X + way, place.Y)))) return null;
            return Create(view, step, way, FindStart(turn.BallLine[step - 1]).Y == place.Y ? -LateAlongLine : -Late);
        }
        return null;
    }

    /// <summary>The column in which the ball comes past him.</summary>
    private static float FindPassing(PlayerManager view, BallTimeline line, int step, FPoint keeper)
    {
        var (ball, before, middle) = (line[step].Position, line[step - 1], view.Rules.FieldWidth / 2);
        var from = FindStart(before);
        var net = ball.Y + (ball.Y < view.Rules.FieldLength / 2 ? -1 : 1);
        var share = from.Y == net ? 1 : Math.Clamp((keeper.Y - from.Y) / (float)(net - from.Y), 0, 1);
        return float.Lerp(from.X, ball.X + BallAnimationTimeline.FindCorner(ball.X - middle, before.Position.X - middle), share);
    }

    private static FPoint FindStart(BallTimeSlice ball) => ball.Kicked ? ball.KickStart : ball.Position;

    // The home side looks up the pitch, where +x is to the right.
    private static KeeperSave Create(PlayerManager view, int step, int way, float early) =>
        new(Duel.ContactOf(step) - early, way, way < 0 == (view.MatchTeamID == 0), Holds: false);

    /// <summary>From where he stands in the match to where he is seen.</summary>
    public Vector3 Shift(float time) => !Holds ? Vector3.Zero
        : new Vector3(-Way * Room * (Theme.Motions.Smooth((time - Meets + Lead + Step) / Step) - Theme.Motions.Smooth((time - Meets - HoldTime + 0.2f) / Step)), 0, 0);

    // To where the ball comes from: it must not fly through him. Straight from ahead, not into a post, nor into others.
    private static int ChooseWay(PlayerManager view, TurnResult turn, int step)
    {
        var place = turn.LineOf(view.MatchCode)[step].Position;
        var from = FindStart(turn.BallLine[Math.Max(step - 1, 0)]);
        if (from.X != place.X) return Math.Sign(from.X - place.X);
        var middle = view.Rules.FieldWidth / 2;
        if (place.X != middle) return Math.Sign(middle - place.X);
        var crowd = turn.PlayerLines.SelectMany(static side => side).Select(line => line[step].Position)
            .Where(other => Math.Abs(other.Y - place.Y) <= 1).Sum(other => Math.Sign(other.X - place.X));
        return crowd > 0 ? -1 : 1;
    }
}
