/*
 * Plays the sounds of a transfer: BeginSounds starts them, MoveSound pans the running one each
 * frame, and PlayEndSound swaps them for the finish. The last is reached from MoveSound or Finish,
 * whichever comes first, and a flag keeps it to once per transfer.
 */
using Zendria.Engine.Audio;

namespace Zendria.Client.Ui.Effects;

public sealed partial class DezozTransfer
{
    private const float EndSoundOffset = 0.35f;

    private bool _playSounds;
    private bool _playedEndSound;
    private float _initialPanning;
    private float _targetPanning;

    /// <summary>False keeps every transfer silent.</summary>
    public bool playAudio { get; set; } = true;

    public AudioSource? sndStart { get; set; }

    /// <summary>Wanders from the side of the source to that of the destination.</summary>
    public AudioSource? sndRun { get; set; }

    public AudioSource? sndFinish { get; set; }

    private void BeginSounds(bool playSounds, float targetPanning)
    {
        (_playSounds, _targetPanning, _playedEndSound) = (playSounds, targetPanning, false);
        sndRun?.Pan = _initialPanning;
        if (!playSounds || !playAudio) return;
        sndStart?.Play();
        sndRun?.Play();
    }

    private void MoveSound()
    {
        // Arrives at the target side at half time: of 4 seconds, 1 gives the middle and 2 the end.
        sndRun?.Pan = float.Lerp(_initialPanning, _targetPanning, Math.Clamp(2 * (1 - _remainingTime / _totalTime), 0, 1));
        if (_remainingTime < EndSoundOffset && !_playedEndSound) PlayEndSound();
    }

    private void PlayEndSound()
    {
        // Set even when silent, so that later frames don't come back here.
        _playedEndSound = true;
        if (!_playSounds || !playAudio) return;
        sndStart?.Stop();
        sndRun?.Stop();
        if (sndFinish is not { } finish) return;
        finish.Pan = _targetPanning;
        finish.Play();
    }
}
