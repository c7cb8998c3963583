namespace Zendria.Client.MatchScene.Visuals.Players;

public sealed partial class PlayerCustomizationController
{
    private const float PalmHeight = 0.25f;

    /// <summary>Between the gloves, in the world.</summary>
    /// <param name="lifted">From there, 0, to the top of the higher one, 1.</param>
    public Vector3? FindHands(float lifted = 0)
    {
        if (animator?.FindBone("handL") is not { } left || animator.FindBone("handR") is not { } right) return null;
        return Vector3.Lerp((left + right) / 2, (left.Y > right.Y ? left : right) + PalmHeight * Vector3.UnitY, lifted);
    }

    // The clip carries him to his corner: he neither runs nor steps.
    private void FacePenalty(Animator body, PenaltyKeeping keeping)
    {
        body.Speed = pod.AnimationSpeed;
        StandStill(body);
        body.SetBool(s_defending, true);
        if (_anticipatedFrame || pod.TimelineTime < keeping.Start) return;
        _anticipatedFrame = true;
        body.Play(keeping.State, 0.08f);
    }
}
