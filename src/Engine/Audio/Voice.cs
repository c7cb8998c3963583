namespace Zendria.Engine.Audio;

/// <summary>One clip being played. The game's thread sets its loudness, the sound's thread reads on.</summary>
internal sealed class Voice(AudioClip clip, bool loops, float delay)
{
    // Whatever has to be read first is read here, or the sound's thread would wait for it.
    private readonly short[] _samples = clip.Samples;
    private int _frame = -(int)(delay * AudioClip.Rate);
    private float _left;
    private float _right;
    private float _targetLeft;
    private float _targetRight;
    private bool _begun;
    private volatile bool _isOver = clip.Samples.Length == 0;

    public bool IsOver => _isOver;

    public void Stop() => _isOver = true;

    /// <summary>Pan runs from -1, left only, to 1, right only.</summary>
    public void SetLoudness(float gain, float pan)
    {
        gain *= AudioClip.Unit;
        _targetLeft = gain * Math.Clamp(1 - pan, 0, 1);
        _targetRight = gain * Math.Clamp(1 + pan, 0, 1);
    }

    public void AddTo(Span<float> stereo)
    {
        var frames = stereo.Length / 2;
        if (!_begun) (_left, _right, _begun) = (_targetLeft, _targetRight, true);
        // The loudness glides over the buffer: a jump would click.
        var (stepLeft, stepRight) = ((_targetLeft - _left) / frames, (_targetRight - _right) / frames);
        for (var i = 0; i < frames && !_isOver; i++)
        {
            _left += stepLeft;
            _right += stepRight;
            if (_frame >= 0)
            {
                stereo[i * 2] += _samples[_frame * 2] * _left;
                stereo[i * 2 + 1] += _samples[_frame * 2 + 1] * _right;
            }
            if (++_frame * 2 < _samples.Length) continue;
            _frame = 0;
            if (!loops) _isOver = true;
        }
    }
}
