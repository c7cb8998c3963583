using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using Zendria.Engine.Audio;
using static SDL.SDL3;

namespace Zendria.Engine.Hosting;

/// <summary>
/// Hands the mixed sound to the machine's device, from a thread of its own: a sound server that hangs lets whoever asks it wait,
/// and one that was restarted has to be asked anew. Without a device the game goes on silently.
/// </summary>
internal sealed unsafe class WindowSound : IDisposable
{
    /// <summary>Leaves room for the loudest moments, such as a goal, where many sounds meet.</summary>
    private const float Loudness = 0.69f;

    private static readonly TimeSpan s_betweenLooks = TimeSpan.FromSeconds(0.5);
    private static readonly TimeSpan s_longestClosing = TimeSpan.FromSeconds(1.5);

    private readonly AudioMixer _mixer;
    private readonly Thread _thread;
    private readonly ManualResetEventSlim _end = new();
    private float[] _stereo = [];
    private volatile int _calls;

    public WindowSound(AudioMixer mixer)
    {
        _mixer = mixer;
        _thread = new Thread(Play) { IsBackground = true, Name = "Sound" };
        _thread.Start();
    }

    public void Dispose()
    {
        _end.Set();
        // The program ends without it if the sound server doesn't answer.
        if (_thread.Join(s_longestClosing)) _end.Dispose();
    }

    private void Play()
    {
        AlsaSilencer.Quieten();
        // Shorter ones leave breaks while a match is drawn.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048");
        var self = GCHandle.Alloc(this);
        if (TryOpen((nint)self))
        {
            // While its server starts anew, another way to the device would take that for itself.
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());
            Follow((nint)self);
        }
        else EngineLog.Warning("There is no sound device: the game plays silently.");
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        self.Free();
    }

    private void Follow(nint self)
    {
        var calls = _calls;
        while (!_end.Wait(s_betweenLooks))
        {
            // Some servers go and take their devices with them, others just don't ask for sound any more.
            var isLost = _calls == calls || !HasDevices();
            calls = _calls;
            if (!isLost) continue;
            _mixer.HasDevice = false;
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            TryOpen(self);
        }
        _mixer.HasDevice = false;
    }

    private bool TryOpen(nint self)
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = AudioClip.Rate };
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return false;
        var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, self);
        return _mixer.HasDevice = stream != null && SDL_ResumeAudioStreamDevice(stream);
    }

    private static bool HasDevices()
    {
        using var devices = SDL_GetAudioPlaybackDevices();
        return devices is { Count: > 0 };
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint self, SDL_AudioStream* stream, int missing, int total)
    {
        try
        {
            ((WindowSound)GCHandle.FromIntPtr(self).Target!).Fill(stream, missing / sizeof(float));
        }
        catch (Exception failure)
        {
            // Nothing may be thrown into native code.
            Console.Error.WriteLine(failure);
        }
    }

    private void Fill(SDL_AudioStream* stream, int missing)
    {
        _calls++;
        if (_stereo.Length < missing) _stereo = new float[missing];
        var stereo = _stereo.AsSpan(0, missing);
        _mixer.Mix(stereo);
        foreach (ref var sample in stereo) sample = Math.Clamp(sample * Loudness, -1, 1);
        fixed (float* first = stereo) SDL_PutAudioStreamData(stream, (nint)first, missing * sizeof(float));
    }
}
