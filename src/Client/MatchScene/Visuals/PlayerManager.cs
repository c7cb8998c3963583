/*
 * Carries, as a scene component, the match code of one player together with the body controller
 * and the turn timeline used to show him; both references may be null, so callers have to check
 * them before use.
 */
using Zendria.Core.Model;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>The view of one player.</summary>
public sealed partial class PlayerManager : Component
{
    public MatchCode MatchCode { get; set; }

    public PlayerInstance? PlayerInstance => null;

    public PlayerCustomizationController? custController { get; set; }

    public PlayerAnimationTimeline.Keyframe? CurrentKeyframe => null;

    public PlayerAnimationTimeline? AnimationTimeline { get; set; }

    public bool TimelineAnimating { get; set; }

    public void PlayTurn(float startTime, float animSpeed) { }

    public void RecheckPosition() { }

    public void ResetToDefaultRotation() { }

    public void UpdateFromPrefs() { }

    public void Mark() { }

    public void Recall() { }

    public void PlayGag(int r) { }
}
