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
    private const int MostSilentLooks = 3;

    private static readonly TimeSpan s_betweenLooks = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan s_longestClosing = TimeSpan.FromSeconds(1.5);

    private readonly AudioMixer _mixer;
    private readonly Thread _thread;
    private readonly ManualResetEventSlim _end = new();
    private float[] _stereo = [];
    private SDL_AudioStream* _stream;
    private int _namesakes;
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
        AlsaSettings.Quieten();
        // Shorter ones leave breaks while a match is drawn.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048");
        var self = GCHandle.Alloc(this);
        Open((nint)self);
        if (_stream == null) EngineLog.Warning("There is no sound device: the game plays silently until there is one.");
        while (!_end.Wait(s_betweenLooks))
        {
            if (_stream != null && IsHeard()) continue;
            Close();
            Open((nint)self);
        }
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        self.Free();
    }

    private void Open(nint self)
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = AudioClip.Rate };
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0) BeginLibrary();
        AlsaSettings.Forget();
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, self);
        if (_stream == null) return;
        (_silentLooks, _namesakes) = (0, 1);
        _mixer.HasDevice = SDL_ResumeAudioStreamDevice(_stream);
        // While its server starts anew, another way to the device would take that for itself.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());
    }

    /// <summary>The library ends only after a device was lost, which it never finds again. Of new ones it hears by itself.</summary>
    private void Close()
    {
        if (_stream == null) return;
        _mixer.HasDevice = false;
        SDL_DestroyAudioStream(_stream);
        _stream = null;
        // The window's thread listens for new devices, too, and would crash if they were gone in the middle of that.
        SDL_RunOnMainThread(&EndLibrary, 0, true);
    }

    private static void BeginLibrary()
    {
        // Its thread that looks for new devices can keep the one that plays waiting. It would take the lowest priority, which leaves long breaks on a busy machine.
        SDL_SetHint(SDL_HINT_THREAD_PRIORITY_POLICY, "rr");
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        SDL_ResetHint(SDL_HINT_THREAD_PRIORITY_POLICY);
    }

    // Some servers just don't ask for sound any more. With others the library plays on into a device that has gone, and only its list tells.
    private bool IsHeard()
    {
        var (name, before) = (SDL_GetAudioDeviceName(SDL_GetAudioStreamDevice(_stream)), _namesakes);
        using var devices = SDL_GetAudioPlaybackDevices();
        _namesakes = 0;
        for (var i = 0; i < devices?.Count; i++)
            if (SDL_GetAudioDeviceName(devices[i]) == name) _namesakes++;
        return ++_silentLooks <= MostSilentLooks && _namesakes >= before;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void EndLibrary(nint nothing) => SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);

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
