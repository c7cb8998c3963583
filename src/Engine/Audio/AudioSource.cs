namespace Zendria.Engine.Audio;

/// <summary>Plays a clip of its own, and any number of others over it. Volume, pan and levels act while it plays.</summary>
public sealed class AudioSource : Component
{
    private readonly List<(Voice Voice, float Volume)> _shots = [];
    private Voice? _voice;
    private bool _restarts;
    private string _levelName = "SFXVolume";

    public AudioClip? Clip { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan { get; set; }

    public bool Loop { get; set; }

    /// <summary>Begins to play whenever the source is enabled.</summary>
    public bool AutoPlay { get; set; }

    /// <summary>The mixer's group: "SFX", "Music" and so on.</summary>
    public string Group
    {
        get => _levelName[..^"Volume".Length];
        set => _levelName = value + "Volume";
    }

    public bool IsPlaying => _voice is { IsOver: false };

    // Late, so that a volume that was changed in this frame is heard in it.
    public override int Order => int.MaxValue;

    /// <summary>Plays the source's clip from its start, after a delay in seconds.</summary>
    public void Play(float delay = 0)
    {
        _voice?.Stop();
        _voice = Clip == null ? null : Begin(Clip, Loop, 1, delay);
    }

    /// <summary>Plays a clip once, over whatever else the source plays.</summary>
    public void PlayOnce(AudioClip? clip, float volume = 1)
    {
        if (clip != null && Begin(clip, false, volume, 0) is { } voice) _shots.Add((voice, volume));
    }

    public void Stop()
    {
        _voice?.Stop();
        foreach (var (voice, _) in _shots) voice.Stop();
        _shots.Clear();
    }

    protected override void OnRunningChanged(bool running)
    {
        if (running)
        {
            if (AutoPlay || _restarts) Play();
            return;
        }
        _restarts = Loop && IsPlaying;
        Stop();
    }

    protected override void OnAfterFrame()
    {
        var gain = App.Audio.GainOf(_levelName) * Volume;
        _voice?.SetLoudness(gain, Pan);
        for (var i = _shots.Count - 1; i >= 0; i--)
        {
            var (voice, volume) = _shots[i];
            voice.SetLoudness(gain * volume, Pan);
            if (voice.IsOver) _shots.RemoveAt(i);
        }
    }

    private Voice? Begin(AudioClip clip, bool loops, float volume, float delay)
    {
        if (!IsRunning) return null;
        var voice = new Voice(clip, loops, delay);
        voice.SetLoudness(App.Audio.GainOf(_levelName) * Volume * volume, Pan);
        App.Audio.Add(voice);
        return voice;
    }
}
