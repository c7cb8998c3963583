using Zendria.Client.MatchScene.Visuals.Stadiums;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>Where a picture that looks across the pitch can end without cutting spectators to legs: above the boards, or above a row of heads.</summary>
internal static class StandEdge
{
    private const int MostRows = 7;

    /// <param name="camera">Looks at the stand.</param>
    /// <param name="pivot">What is in the middle of its picture.</param>
    /// <param name="shift">How far up the picture should move.</param>
    /// <returns>The nearest shift that cuts nobody.</returns>
    public static float Settle(Camera camera, Vector3 pivot, float shift)
    {
        var side = MathF.Sign(camera.Transform.Forward.X);
        var (best, wanted) = (FindEnd(0, 0), 1 - shift);
        if (wanted <= best) return shift;
        for (var row = 0; row < MostRows; row++)
            if (FindEnd(row, StadiumBuilder.SpectatorHeight) is var end && Math.Abs(end - wanted) < Math.Abs(best - wanted)) best = end;
        return 1 - best;

        float FindEnd(int row, float height)
        {
            var (away, up) = StadiumBuilder.FindRow(MatchDirector.rules.FieldWidth, row);
            return camera.WorldToViewport(new Vector3(away * side, up + height, pivot.Z)).Y - camera.LensShift.Y;
        }
    }
}
