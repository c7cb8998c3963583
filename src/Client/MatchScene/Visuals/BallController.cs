/*
 * Holds the view state of the ball; BallLayout puts it on the root and hands it the model from
 * BallBuilder, so that the place on the ground and the height and spin belong to separate objects.
 */
using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Engine.Audio;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>The view of the ball.</summary>
public sealed partial class BallController : Component
{
    /// <summary>
    /// Starts empty, not null, so it can be walked through before sounds are set.
    /// </summary>
    public IReadOnlyList<AudioClip> groundSounds { get; set; } = [];

    /// <summary>Carries height and spin. Its first child is the marker.</summary>
    public SceneObject? ballObject { get; set; }

    public BallAnimationTimeline? AnimationTimeline { get; set; }

    public bool TimelineAnimating { get; set; }

    public void PlayTurn(float startTime, float speedFactor) { }

    public void OnGamestateChanged(MatchState oldState, MatchState newState) { }

    public void RecheckPosition() { }

    public void Ground() { }

    public void CancelSmoothMove() { }

    public void Mark() { }

    public void Recall() { }
}
