namespace Zendria.Client.MatchScene.Visuals;

/// <summary>How a goalkeeper is seen to save in open play: he gives way to one side, dives to the other one, and holds the ball.</summary>
/// <param name="Meets">Seconds into the turn at which his hands reach the ball.</param>
/// <param name="Way">Along the goal line: -1 or 1.</param>
/// <param name="IsLeft">For him.</param>
public sealed record KeeperSave(float Meets, int Way, bool IsLeft)
{
    /// <summary>From the beginning of the dive to the ball, and from there until he puts it down.</summary>
    public const float Lead = 0.25f, Holds = 1.05f;

    private const float SecondsPerStep = 0.5f;

    // How far he steps aside first, and how long that takes.
    private const float Room = 0.4f, Step = 0.4f;

    public string State => IsLeft ? "Steal Ball left" : "Steal Ball right";

    /// <returns>None for whoever saves nothing in this turn.</returns>
    public static KeeperSave? Find(PlayerManager view, TurnResult turn)
    {
        if (view.Match is not { PenaltyMode: false } || view.PlayerInstance is not { IsGoalkeeper: true }) return null;
        var step = turn.Events.FindIndex(step => step.Exists(happened => happened.EventType == GameplayEventType.Save && happened.PlayerCode == view.MatchCode));
        if (step < 0) return null;
        var way = ChooseWay(view, turn, step);
        // The home side looks up the pitch, where +x is to the right.
        return new KeeperSave((step + 0.5f) * SecondsPerStep, way, way < 0 == (view.MatchTeamID == 0));
    }

    /// <summary>From where he stands in the match to where he is seen.</summary>
    public Vector3 Shift(float time)
    {
        var gone = Theme.Motions.Smooth((time - Meets + Lead + Step) / Step) - Theme.Motions.Smooth((time - Meets - Holds + 0.2f) / Step);
        return new Vector3(-Way * Room * gone, 0, 0);
    }

    // Not into a post, nor into others; and then to where the ball comes from.
    private static int ChooseWay(PlayerManager view, TurnResult turn, int step)
    {
        var place = turn.PlayerLines[view.MatchTeamID][view.MatchPlayerID][step].Position;
        var middle = view.Rules.FieldWidth / 2;
        if (place.X != middle) return MathF.Sign(middle - place.X);
        var crowd = turn.PlayerLines.SelectMany(static side => side).Select(line => line[step].Position)
            .Where(other => Math.Abs(other.Y - place.Y) <= 1).Sum(other => Math.Sign(other.X - place.X));
        var from = turn.BallLine[Math.Max(step - 1, 0)].KickStart.X;
        return crowd != 0 ? -Math.Sign(crowd) : from < place.X ? -1 : 1;
    }
}
