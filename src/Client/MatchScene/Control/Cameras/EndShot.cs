using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>The end camera shows a team from the front, with one player free to see below the panels.</summary>
internal sealed class EndShot(Camera camera)
{
    // How far he stands away, and how many degrees below the view's middle: under the statistics, or the banner alone.
    private static readonly (float Distance, float Down) s_belowStats = (7, 12.5f), s_belowBanner = (5, 7);

    public void Sway() => camera.Transform.LocalRotation = RotationAt(0);

    /// <param name="teams">The views of all players.</param>
    /// <param name="shown">Whose players: 0 home, 1 away.</param>
    public void Place(PlayerManager[][] teams, int shown, bool hasStats)
    {
        var team = teams[shown];
        if (camera.Object.Parent is not { } pivot || team.Length == 0) return;
        // The home side plays, and looks, towards the far end.
        var turn = Angles.About(Vector3.UnitY, shown == 0 ? 180 : 0);
        var (distance, down) = hasStats ? s_belowStats : s_belowBanner;
        var fromStar = new Vector3(0, 0.6f, 0) - Vector3.Transform(Vector3.UnitZ, RotationAt(down)) * distance;
        var toCamera = Vector3.Transform(fromStar, turn);
        pivot.Transform.LocalPosition = team.MaxBy(view => RoomBefore(view.Transform.Position, toCamera, teams))!.Transform.Position;
        pivot.Transform.LocalRotation = turn;
        camera.Transform.LocalPosition = fromStar;
        foreach (var view in team) view.LookTowards(camera.Transform.Position);
    }

    /// <summary>How far from the line between a player and the camera the next player stands.</summary>
    private static float RoomBefore(Vector3 player, Vector3 toCamera, PlayerManager[][] teams) => teams
        .SelectMany(static team => team)
        .Select(other => other.Transform.Position - player)
        .Where(static away => away.LengthSquared() > 0.01f)
        .Select(away => Vector3.Distance(away, toCamera * Math.Clamp(Vector3.Dot(away, toCamera) / toCamera.LengthSquared(), 0, 1)))
        .DefaultIfEmpty()
        .Min();

    private Quaternion RotationAt(float down) =>
        Angles.ToRotation(new Vector3(12 + down, MathF.Sin(0.03f * camera.App.Clock.RealTime) * 20 - 40, 0));
}
