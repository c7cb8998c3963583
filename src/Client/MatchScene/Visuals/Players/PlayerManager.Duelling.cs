/*
 * Moves and tilts the model container while a duel runs. Fight looks up the duel at the present
 * timeline time and the other player in it, then takes an offset from Lunge for the winner or from
 * Fall for the loser. Both also turn the container themselves.
 */
using Zendria.Client.MatchScene.Visuals.Playback;

namespace Zendria.Client.MatchScene.Visuals.Players;

// From above a foot at the ball is easily missed: whoever attacks lunges, and whoever loses the ball goes down.
public sealed partial class PlayerManager
{
    private const float FallAngle = 76, StumbleAngle = 32, BodyDepth = 0.22f, RiseTime = 0.2f;

    private const float LungeReach = 0.36f, LungeTime = TurnDuels.AttackTime;

    private bool _isOffBalance;

    private void Fight()
    {
        var offset = Vector3.Zero;
        if (TurnDuels?.FindFight(MatchCode, TimelineTime) is { } duel && wrangler is { } players && players.Get(MatchCode == duel.Winner ? duel.Loser : duel.Winner) is { } other)
        {
            var (since, way) = (TimelineTime - duel.Contact, (other.Feet - Feet) with { Y = 0 });
            // Players who stand almost on one spot give no usable direction, and normalizing a
            // zero vector gives NaN, so the X axis stands in.
            way = way.Length() < 0.05f ? Vector3.UnitX : Vector3.Normalize(way);
            offset = MatchCode == duel.Winner ? Lunge(since, way) : Fall(since, -way, duel);
        }
        // Zero is written once when a duel ends. After that the position is left alone, since Jump
        // moves the same container.
        if (!_isOffBalance && offset == Vector3.Zero) return;
        _isOffBalance = offset != Vector3.Zero;
        modelContainer.Transform.LocalPosition = offset;
    }

    private Vector3 Lunge(float since, Vector3 way)
    {
        // Greatest at the moment of contact, and falling off equally before and after it.
        var share = Theme.Motions.Smooth(1 - MathF.Abs(since) / LungeTime);
        var body = modelContainer.Transform;
        // Before contact the share is doubled, so he has turned to his opponent before he is fully
        // stretched towards him.
        body.Rotation = Quaternion.Slerp(body.Rotation, Angles.Facing(way, Vector3.UnitY), Theme.Motions.Smooth(since < 0 ? share * 2 : share));
        return way * (LungeReach * share * share);
    }

    private Vector3 Fall(float since, Vector3 way, Duel duel)
    {
        // Whoever runs on only stumbles.
        var runs = AnimationTimeline?.LogicTimeline[duel.Step + 1].Movement == true;
        // Goes down within 0.12 seconds of contact and gets up during the last 0.2 seconds before
        // FallTime.
        var share = Theme.Motions.Smooth(since / 0.12f) * (1 - Theme.Motions.Smooth((since - TurnDuels.FallTime + RiseTime) / RiseTime));
        var angle = (runs ? StumbleAngle : FallAngle) * share;
        var body = modelContainer.Transform;
        body.Rotation = Angles.About(Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way)), angle) * body.Rotation;
        // Raises the tilted body so that it doesn't sink into the ground: at 76 degrees by 0.22 *
        // 0.97, about 0.21.
        return new Vector3(0, BodyDepth * MathF.Sin(Util.DegToRad(angle)), 0);
    }
}
