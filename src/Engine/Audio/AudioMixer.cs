using Zendria.Engine.Time;

namespace Zendria.Engine.Audio;

/// <summary>
/// Mixes all sources. Each belongs to a group, whose level in decibels is named after it: the group "Music" follows
/// "MusicVolume", and all follow "MasterVolume".
/// </summary>
public sealed class AudioMixer : IDisposable
{
    public const float Silence = -80;

    private readonly Lock _lock = new();
    private readonly Dictionary<string, float> _levels = [];
    private readonly List<Voice> _voices = [];
    private readonly float[] _unheard = new float[AudioClip.Rate / 60 * 2];
    private volatile bool _paused;

    /// <summary>True while a device takes the sound. Without one, the steps take it, so that sounds end in time.</summary>
    internal bool HasDevice { get; set; }

    /// <summary>In decibels, from -80 (silent) to 0, which is also where a level starts.</summary>
    public float GetLevel(string name) => _levels.GetValueOrDefault(name);

    /// <inheritdoc cref="GetLevel"/>
    public void SetLevel(string name, float decibels) => _levels[name] = Math.Clamp(decibels, Silence, 0);

    public void Dispose()
    {
        lock (_lock) _voices.Clear();
    }

    internal float GainOf(string levelName) => GainOf(GetLevel("MasterVolume")) * GainOf(GetLevel(levelName));

    internal void Add(Voice voice)
    {
        lock (_lock) _voices.Add(voice);
    }

    internal void SetPaused(bool paused) => _paused = paused;

    internal void Update(GameClock clock)
    {
        if (!HasDevice && clock.Delta > 0) Mix(_unheard);
    }

    /// <summary>Called by the sound's thread, if there is a device. Where loud sounds meet, it goes beyond 1.</summary>
    internal void Mix(Span<float> stereo)
    {
        stereo.Clear();
        if (_paused) return;
        lock (_lock)
        {
            foreach (var voice in _voices) voice.AddTo(stereo);
            _voices.RemoveAll(static voice => voice.IsOver);
        }
    }

    private static float GainOf(float decibels) => decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);
}
