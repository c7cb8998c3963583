using Zendria.Client.MatchScene.Visuals.Playback;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>The kicker's side looks at the goal from low behind him; the keeper's side steeply over its own goal, so that the keeper hides nobody.</summary>
internal static class PenaltyShot
{
    /// <summary>Behind the goal the camera stands among the spectators, and must look past them.</summary>
    private const float StandDepth = 4;

    /// <param name="side">Who looks: 0 home, 1 away.</param>
    public static void Place(Camera camera, MatchSnapshot match, int side, PitchGrid grid)
    {
        var (middle, length, depth) = (grid.Width / 2, grid.Length, match.Rules.PenaltyLength);
        var (from, height, to) = (match.HomePenalty, side) switch
        {
            (true, 0) => (new Vector2(middle + 1, depth + 1.5f), 3.2f, new Vector2(middle, 0)),
            (true, _) => (new Vector2(middle, -4), 5.7f, new Vector2(middle, depth + 0.6f)),
            (false, 0) => (new Vector2(middle, length + 3), 5.7f, new Vector2(middle, length - depth - 1.6f)),
            (false, _) => (new Vector2(middle - 1, length - depth - 2.5f), 3.2f, new Vector2(middle, length - 1)),
        };
        var fromStand = match.HomePenalty != (side == 0);
        camera.Near = fromStand ? StandDepth : 0.3f;
        // Nearer, the taker's side needs a wide lens for the whole goal. In a wide window the scoreboard would lie over the far players.
        camera.FieldOfView = !fromStand ? 76 : camera.App.Graphics.IsWide ? 58.5f : 56;
        camera.Transform.LocalPosition = grid.ToWorld(from.X, from.Y) with { Y = height };
        camera.Transform.LookAt(grid.ToWorld(to.X, to.Y) with { Y = fromStand ? 0 : -0.5f });
    }
}
