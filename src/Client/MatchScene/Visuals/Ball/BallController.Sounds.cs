/*
 * Sounds the ball's kicks and landings from the keyframe that is shown. Show hands over a frame at
 * a time, and PlaySounds compares it with the remembered key and flight phase, so a sound starts
 * on a change and not again in every frame. PlayTurn forgets both, so a repeated turn is heard
 * anew.
 */
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Engine.Audio;
using AnimType = Zendria.Client.MatchScene.Visuals.Playback.BallAnimationTimeline.AnimType;

namespace Zendria.Client.MatchScene.Visuals.Ball;

public sealed partial class BallController
{
    /// <summary>The share of a lob at which its landing is heard.</summary>
    private const float Landing = 0.7f;

    private readonly Random _random = new();
    private int _lastKey = -1;
    private float _lastFlyPhase = -1;

    public IReadOnlyList<AudioClip> kickSounds { get; set; } = [];

    /// <summary>How the ball lands on this stadium's ground.</summary>
    public IReadOnlyList<AudioClip> groundSounds { get; set; } = [];

    public AudioSource? myAudioSource { get; set; }

    public void PlayKickSound(float volume) => PlayOneOf(kickSounds, volume);

    private void ForgetSounds() => (_lastKey, _lastFlyPhase) = (-1, -1);

    private void PlaySounds(BallAnimationTimeline.Keyframe frame)
    {
        if (frame.id != _lastKey) ReachKey(frame);
        // Heard only in the frame that crosses the mark: from 0.66 to 0.71 it sounds, from 0.71 to
        // 0.75 it doesn't.
        if (frame.animType == AnimType.HighKick && frame.flyPhase >= Landing && _lastFlyPhase < Landing) PlayOneOf(groundSounds, 1);
        _lastFlyPhase = frame.flyPhase;
    }

    private void ReachKey(BallAnimationTimeline.Keyframe frame)
    {
        _lastKey = frame.id;
        switch (frame.animType)
        {
            case AnimType.MoveWithPlayer:
                PlayKickSound(0.05f + 0.05f * _random.NextSingle());
                break;
            // A key first shown at 0.1 or later stays silent for good, as its id is already
            // remembered.
            case AnimType.LowKick when frame.flyPhase < 0.1f:
                EngineLog.Info($"flyPhase = {frame.flyPhase}");
                PlayKickSound(0.6f);
                break;
            case AnimType.HighKick when frame.flyPhase < 0.1f:
                PlayKickSound(1);
                break;
        }
    }

    private void PlayOneOf(IReadOnlyList<AudioClip> clips, float volume)
    {
        if (clips.Count > 0) myAudioSource?.PlayOnce(clips[_random.Next(clips.Count)], volume);
    }
}
