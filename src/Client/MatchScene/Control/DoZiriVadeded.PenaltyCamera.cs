using System.Numerics;

namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    /// <summary>Behind the goal the camera stands among the spectators, and must look past them.</summary>
    private const float StandDepth = 2.65f;

    /// <summary>The kicker's side looks at the goal from low behind him; the keeper's side over its own goal at the kicker.</summary>
    public void SetupPenaltyCamera()
    {
        if (!match.PenaltyMode) return;
        var (middle, length, depth) = (rules.FieldWidth / 2, rules.FieldLength, rules.PenaltyLength);
        var side = ActivePlayerMode ? MyTeamID : match.PenaltyTeam;
        var (from, height, to) = (match.HomePenalty, side) switch
        {
            (true, 0) => (new Vector2(middle + 1, depth + 1.5f), 2.5f, new Vector2(middle, 0)),
            (true, _) => (new Vector2(middle, -3.5f), 4f, new Vector2(middle, depth + 1)),
            (false, 0) => (new Vector2(middle, length + 2.5f), 4f, new Vector2(middle, length - depth - 1)),
            (false, _) => (new Vector2(middle - 1, length - depth - 2.5f), 2.5f, new Vector2(middle, length - 1)),
        };
        var fromStand = height > 3;
        penaltyCamera.Near = fromStand ? StandDepth : 0.3f;
        penaltyCamera.LensShift = fromStand ? new Vector2(0, -0.14f) : Vector2.Zero;
        penaltyCamera.Transform.LocalPosition = FieldToWorldCoords(from) with { Y = height };
        penaltyCamera.Transform.LookAt(FieldToWorldCoords(to) with { Y = -0.5f });
    }
}
