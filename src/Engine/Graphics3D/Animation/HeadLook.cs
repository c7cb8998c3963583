/*
 * Works on matrices already in the model's space, after the pose has been mixed, and needs the
 * target in that same space. The angles are measured once from the head, then shared out between
 * neck and head. Without a head nothing turns.
 */
namespace Zendria.Engine.Graphics3D;

/// <summary>Turns neck and head towards a point, within what a neck allows.</summary>
internal sealed class HeadLook(Skeleton skeleton)
{
    private const float MaxYaw = 1.2f;
    private const float MaxPitch = 0.6f;
    private const float NeckShare = 0.35f;

    private readonly int _neck = skeleton.Find("neck");
    private readonly int _head = skeleton.Find("head");

    public void Turn(Span<Matrix4x4> posed, Vector3 target, float weight)
    {
        if (_head < 0) return;
        var way = target - posed[_head].Translation;
        // Zero is straight ahead along Z. A target square to the side is at 1.57, held to 1.2; at
        // weight 0.5 that leaves 0.6, of which the neck takes 0.21 and the head 0.39.
        var yaw = Math.Clamp(MathF.Atan2(way.X, way.Z), -MaxYaw, MaxYaw) * weight;
        // Negated because a positive pitch tips the face down.
        var pitch = Math.Clamp(-MathF.Atan2(way.Y, MathF.Sqrt(way.X * way.X + way.Z * way.Z)), -MaxPitch, MaxPitch) * weight;
        if (_neck >= 0) TurnAbout(posed, _neck, yaw * NeckShare, pitch * NeckShare);
        var rest = _neck >= 0 ? 1 - NeckShare : 1;
        TurnAbout(posed, _head, yaw * rest, pitch * rest);
    }

    /// <summary>Turns a bone and all below it about the bone's own place, in the model's axes.</summary>
    private void TurnAbout(Span<Matrix4x4> posed, int bone, float yaw, float pitch)
    {
        var centre = posed[bone].Translation;
        var turn = Matrix4x4.CreateTranslation(-centre)
            * Matrix4x4.CreateFromYawPitchRoll(yaw, pitch, 0)
            * Matrix4x4.CreateTranslation(centre);
        // Parents come first, so nothing before the bone can hang from it.
        for (var below = bone; below < posed.Length; below++)
        {
            if (IsBelow(below, bone)) posed[below] *= turn;
        }
    }

    private bool IsBelow(int bone, int ancestor)
    {
        while (bone > ancestor) bone = skeleton.ParentOf(bone);
        return bone == ancestor;
    }
}
