using Zendria.Engine.Time;

namespace Zendria.Engine.Audio;

/// <summary>Named levels in decibels, from -80 (silent) to 0, that the sources follow while they play.</summary>
public sealed class AudioMixer : IDisposable
{
    private readonly Dictionary<string, float> _levels = [];
    private bool _paused;

    public float GetLevel(string name) => _levels.GetValueOrDefault(name);

    public void SetLevel(string name, float decibels) => _levels[name] = Math.Clamp(decibels, -80, 0);

    public void Dispose() => _levels.Clear();

    internal void SetPaused(bool paused) => _paused = paused;

    internal void Update(GameClock clock)
    {
        if (_paused) return;
    }
}
