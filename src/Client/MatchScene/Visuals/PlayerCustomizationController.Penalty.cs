using System.Numerics;
using Zendria.Engine.Graphics3D;

namespace Zendria.Client.MatchScene.Visuals;

public sealed partial class PlayerCustomizationController
{
    /// <summary>Between the gloves, in the world.</summary>
    public Vector3? FindHands()
    {
        if (animator is not { } body) return null;
        return body.FindBone("handL") is { } left && body.FindBone("handR") is { } right ? (left + right) / 2 : null;
    }

    // The clip carries him to his corner: he neither runs nor steps.
    private void FacePenalty(Animator body, PenaltyKeeping keeping)
    {
        body.Speed = pod.AnimationSpeed;
        SetRunning(body, false);
        SetMovement(body, Vector2.Zero, 0, 0);
        body.SetBool(s_stepping, false);
        body.SetBool(s_defending, true);
        if (_anticipatedFrame || pod.TimelineTime < keeping.Start) return;
        _anticipatedFrame = true;
        body.Play(keeping.State, 0.08f);
    }
}
