using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using Zendria.Engine.Audio;
using static SDL.SDL3;

namespace Zendria.Engine.Hosting;

/// <summary>
/// Hands the mixed sound to the machine's device, from a thread of its own: a sound server that hangs lets whoever asks it wait,
/// and one that was restarted has to be asked anew. The game goes on silently until there is a device.
/// </summary>
internal sealed unsafe class WindowSound : IDisposable
{
    /// <summary>Leaves room for the loudest moments, such as a goal, where many sounds meet.</summary>
    private const float Loudness = 0.69f;

    // A device that slept takes up to two seconds before it asks for more than its first sound.
    private const int MostSilentLooks = 6;

    private static readonly TimeSpan s_betweenLooks = TimeSpan.FromSeconds(0.5);

    // A machine that has never had a device is searched for all kinds of them.
    private static readonly TimeSpan s_betweenSearches = TimeSpan.FromSeconds(4);
    private static readonly TimeSpan s_longestClosing = TimeSpan.FromSeconds(1.5);

    private readonly AudioMixer _mixer;
    private readonly Thread _thread;
    private readonly ManualResetEventSlim _end = new();
    private float[] _stereo = [];
    private SDL_AudioStream* _stream;
    private bool _hasPlayed;
    private volatile int _silentLooks;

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
        Open((nint)self);
        if (!_hasPlayed) EngineLog.Warning("There is no sound device: the game plays silently until there is one.");
        Follow((nint)self);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        self.Free();
    }

    private void Follow(nint self)
    {
        while (!_end.Wait(_hasPlayed ? s_betweenLooks : s_betweenSearches))
        {
            // Some servers take their devices with them, others just don't ask for sound any more.
            if (++_silentLooks <= MostSilentLooks && IsDeviceThere()) continue;
            _mixer.HasDevice = false;
            if (_stream != null)
            {
                SDL_DestroyAudioStream(_stream);
                // What the library still has to do with a lost device waits for the window's thread, and would crash once that device is freed.
                SDL_RunOnMainThread(&DoNothing, 0, true);
            }
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            Open(self);
        }
        _mixer.HasDevice = false;
    }

    private void Open(nint self)
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = AudioClip.Rate };
        _silentLooks = 0;
        _stream = InitLibrary() ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, self) : null;
        _mixer.HasDevice = _stream != null && SDL_ResumeAudioStreamDevice(_stream);
        if (!_mixer.HasDevice) return;
        _hasPlayed = true;
        // While its server starts anew, another way to the device would take that for itself.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());
    }

    private static bool InitLibrary()
    {
        // Its thread that looks for new devices can keep the one that plays waiting. It would take the lowest priority, which leaves long breaks on a busy machine.
        SDL_SetHint(SDL_HINT_THREAD_PRIORITY_POLICY, "rr");
        var isReady = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        SDL_ResetHint(SDL_HINT_THREAD_PRIORITY_POLICY);
        return isReady;
    }

    // The library plays on into a device that has gone. Only its list tells.
    private bool IsDeviceThere()
    {
        var name = SDL_GetAudioDeviceName(SDL_GetAudioStreamDevice(_stream));
        using var devices = SDL_GetAudioPlaybackDevices();
        for (var i = 0; i < devices?.Count; i++)
            if (SDL_GetAudioDeviceName(devices[i]) == name) return true;
        return false;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void DoNothing(nint nothing) { }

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
        _silentLooks = 0;
        if (_stereo.Length < missing) _stereo = new float[missing];
        var stereo = _stereo.AsSpan(0, missing);
        _mixer.Mix(stereo);
        foreach (ref var sample in stereo) sample = Math.Clamp(sample * Loudness, -1, 1);
        fixed (float* first = stereo) SDL_PutAudioStreamData(stream, (nint)first, missing * sizeof(float));
    }
}
