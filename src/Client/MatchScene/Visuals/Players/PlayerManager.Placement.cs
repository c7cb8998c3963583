/*
 * Places and turns a player's view: its own transform takes the position, and modelContainer alone
 * takes the facing. RecheckPosition reads the cell from the live player, so it can be called again
 * whenever that has changed, and EndTurn does so after a turn. During playback FollowTimeline sets
 * the position itself and uses Lean or Face for the body. Mark and Recall share one remembered
 * pose, so a second Mark replaces the first.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Playback;

namespace Zendria.Client.MatchScene.Visuals.Players;

public sealed partial class PlayerManager
{
    private Vector3 _rememberedPosition;
    private Quaternion _rememberedRotation = Quaternion.Identity;
    private float _rememberedAngle;

    /// <summary>The facing before the first turn, in degrees.</summary>
    public float rotation { get; set; }

    /// <summary>
    /// The angle to which EndTurn turns him back. Playback updates it with each frame, but
    /// LookTowards leaves it alone, so such a glance doesn't last.
    /// </summary>
    public float lastSetRotation { get; private set; }

    /// <summary>Players on one cell stand around its middle.</summary>
    internal static Vector3 SpreadOffset(int place, int count)
    {
        // Two players get 210 and 390 degrees, which is about (-0.26, -0.15) and (0.26, 0.15) in X
        // and Z: opposite each other, 0.6 apart. The count must not be zero.
        var (sin, cos) = MathF.SinCos(Util.DegToRad(360f / count * place + 210));
        return new Vector3(0.3f * cos, 0, 0.3f * sin);
    }

    /// <summary>From the middle of his cell to where he stands on it.</summary>
    internal Vector3 FindSpread()
    {
        var (place, count) = (0, 0);
        foreach (var other in wrangler?.allMgrs ?? [])
        {
            if (other?.PlayerInstance is not { } player || player.Position != PlayerInstance?.Position) continue;
            // His place is the number of views before him on this cell, so the order of allMgrs
            // keeps places distinct.
            if (other == this) place = count;
            count++;
        }
        return count > 1 ? SpreadOffset(place, count) : Vector3.Zero;
    }

    /// <summary>Puts the view on its player's cell, and the ball that he holds at his feet.</summary>
    public void RecheckPosition()
    {
        if (wrangler == null || PlayerInstance is not { } player) return;
        var grid = new PitchGrid(Rules);
        Transform.LocalPosition = grid.ToWorld(player.Position) + FindSpread();
        if (player.BallPossesion && MatchDirector.Instance is { } scene) CarryBall(scene, grid);
    }

    /// <summary>Before the first turn: towards the other side's goal.</summary>
    public void ResetToDefaultRotation()
    {
        custController?.RecenterModel();
        // Depends on the team, so MatchCode must be set before.
        rotation = MatchTeamID == 1 ? 180 : 0;
        lastSetRotation = rotation;
        Face(rotation);
    }

    public void LookTowards(Vector3 point) => modelContainer.Transform.Rotation =
        Angles.Facing((point - (Stage ?? Transform.Position)) with { Y = 0 }, Vector3.UnitY);

    /// <summary>Remembers the pose for <see cref="Recall"/>.</summary>
    public void Mark() => (_rememberedAngle, _rememberedRotation, _rememberedPosition) =
        (lastSetRotation, modelContainer.Transform.Rotation, Transform.LocalPosition);

    public void Recall()
    {
        lastSetRotation = _rememberedAngle;
        modelContainer.Transform.Rotation = _rememberedRotation;
        Transform.LocalPosition = _rememberedPosition;
        Land();
        custController?.ResetAnimations();
    }

    private void CarryBall(MatchDirector scene, PitchGrid grid)
    {
        scene.ball.TimelineAnimating = false;
        scene.ball.Transform.LocalPosition =
            grid.ToWorld(Need(Match).BallPosition) + BallController.FeetAhead * modelContainer.Transform.Forward;
        scene.RememberBallPosition();
    }

    private void Face(float angle) => modelContainer.Transform.Rotation = Angles.About(Vector3.UnitY, angle);

    /// <summary>
    /// The order of the factors matters: the tilts come inside the turn, so he leans relative to
    /// where he faces and not to the pitch.
    /// </summary>
    private void Lean(PlayerAnimationTimeline.Keyframe frame) => modelContainer.Transform.Rotation =
        Angles.About(Vector3.UnitY, frame.angle)
        * Angles.About(Vector3.UnitX, frame.forwardTilt)
        * Angles.About(Vector3.UnitZ, frame.sideTilt);
}
