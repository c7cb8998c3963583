using System.Numerics;
using Zendria.Core.Simulation;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control;

// The end camera shows the user's side (or the winners, to those who only watch) from the front, with one player free to
// see below the panels.
public sealed partial class DoZiriVadeded
{
    // How far he stands away, and how many degrees below the view's middle: under the statistics, or the banner alone.
    private static readonly (float Distance, float Down) s_belowStats = (7, 12.5f), s_belowBanner = (5, 7);

    private void SwayEndCamera() => endCamera.Transform.LocalRotation = EndRotation(0);

    private void PlaceEndCamera()
    {
        var isHome = ActivePlayerMode ? MyTeamID == 0 : Client.EndState == EndStateType.HomeWon;
        var team = playerWrangler.teamMgrs[isHome ? 0 : 1];
        if (endCamera.Object.Parent is not { } pivot || team.Length == 0) return;
        // The home side plays, and looks, towards the far end.
        var turn = Angles.About(Vector3.UnitY, isHome ? 180 : 0);
        var (distance, down) = statsPanel.IsOpen ? s_belowStats : s_belowBanner;
        var fromStar = new Vector3(0, 0.6f, 0) - Vector3.Transform(Vector3.UnitZ, EndRotation(down)) * distance;
        var toCamera = Vector3.Transform(fromStar, turn);
        pivot.Transform.LocalPosition = team.MaxBy(view => RoomBefore(view.Transform.Position, toCamera))!.Transform.Position;
        pivot.Transform.LocalRotation = turn;
        endCamera.Transform.LocalPosition = fromStar;
        foreach (var view in team) view.LookTowards(endCamera.Transform.Position);
    }

    /// <summary>How far from the line between a player and the camera the next player stands.</summary>
    private float RoomBefore(Vector3 player, Vector3 toCamera) => Views
        .Select(other => other.Transform.Position - player)
        .Where(static away => away.LengthSquared() > 0.01f)
        .Select(away => Vector3.Distance(away, toCamera * Math.Clamp(Vector3.Dot(away, toCamera) / toCamera.LengthSquared(), 0, 1)))
        .DefaultIfEmpty()
        .Min();

    private Quaternion EndRotation(float down) =>
        Angles.ToRotation(new Vector3(12 + down, MathF.Sin(0.03f * App.Clock.RealTime) * 20 - 40, 0));
}
