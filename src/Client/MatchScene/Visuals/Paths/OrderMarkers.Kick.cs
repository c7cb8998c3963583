/*
 * Shows a player's kick: ShowKick clears the old one, then lays an arrow, a target ring, dots for
 * the steps and, for some high kicks, a warning on the first tile. The objects were made by the
 * constructor and are just moved and switched on here.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Effects;

namespace Zendria.Client.MatchScene.Visuals.Paths;

internal sealed partial class OrderMarkers
{
    private const float GroundHeight = 0.01f, AboveName = 2.8f;

    private static readonly Color s_blocked = new(1, 0.2f, 0.2f), s_free = new(1, 1, 1, 0.5f);

    public void ShowKick(PlayerInstance player)
    {
        // Comes before the checks, so a cancelled kick leaves nothing behind. An empty queue must
        // not get past them either, as PlaceDots reads step count - 1.
        HideKick();
        if (!player.IsKicking || player.KickQueueLength == 0) return;
        var from = ToWorld(player.Position);
        PlaceArrow(player.Action.IsHighKicking ? _highArrow : _lowArrow, from, ToWorld(player.KickTarget));
        _kickTarget.Transform.LocalPosition = ToWorld(player.KickTarget) with { Y = 0.02f };
        _kickTarget.Object.SetActive(true);
        PlaceDots(from, player);
        if (player.Action.IsHighKicking && !player.IsGoalkeeper && !MatchDirector.match.PenaltyMode) WarnOfLob(player);
    }

    private void HideKick()
    {
        _lowArrow.SetActive(false);
        _highArrow.SetActive(false);
        _lobWarning.SetActive(false);
        _kickTarget.Object.SetActive(false);
        foreach (var dot in _kickDots) dot.Object.SetActive(false);
    }

    private static void PlaceArrow(SceneObject arrow, Vector3 from, Vector3 to)
    {
        var (way, length) = (to - from, Vector3.Distance(from, to));
        arrow.Transform.LocalPosition = ((from + to) / 2) with { Y = GroundHeight };
        // The arrow meshes are one unit long and centred, hence the midpoint above. A kick of
        // length 4 gives a width factor of 2.5, and the arc's top of 0.25 rises to 0.25 * 6 = 1.5.
        arrow.Transform.LocalScale = new Vector3((length + 1) * 0.5f, length * 1.5f, length);
        arrow.Transform.Rotation = Angles.About(Vector3.UnitY, Util.RadToDeg(MathF.Atan2(way.X, way.Z)));
        arrow.SetActive(true);
    }

    private void PlaceDots(Vector3 from, PlayerInstance player)
    {
        var count = player.KickQueueLength;
        var end = ToWorld(player.GetKickQueueStep(count - 1));
        for (var i = 0; i < Math.Min(count, DotMax); i++)
        {
            // Divides by the whole count, not by the dots shown: of 12 steps, the tenth dot lies
            // at 10/12 of the way.
            _kickDots[i].Transform.LocalPosition = Vector3.Lerp(from, end, (i + 1f) / count) with { Y = GroundHeight };
            _kickDots[i].Object.SetActive(true);
        }
    }

    // Whoever stands there gets the ball before it is high enough, and would hide what lies on the ground.
    private void WarnOfLob(PlayerInstance kicker)
    {
        var cell = kicker.GetKickQueueStep(0);
        // 1 - team is the other team, so a team-mate on the tile doesn't count.
        var isBlocked = MatchDirector.match.getPlayerPosAt(1 - kicker.MatchTeamID, cell.X, cell.Y) != null;
        _lobWarning.Transform.LocalPosition = ToWorld(cell) with { Y = isBlocked ? AboveName : GroundHeight };
        _lobWarning.GetComponent<MeshRenderer>()?.Material.Color = isBlocked ? s_blocked : s_free;
        _lobWarning.GetComponent<CameraFacing>()?.IsFlat = !isBlocked;
        _lobWarning.SetActive(true);
    }
}
