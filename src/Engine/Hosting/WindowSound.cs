using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Zendria.Engine.Audio;

namespace Zendria.Engine.Hosting;

/// <summary>Hands the mixed sound to the machine's device. Without a device the game goes on silently.</summary>
internal sealed unsafe class WindowSound : IDisposable
{
    // The device's callback carries no reference, so there is one for the process.
    private static volatile AudioMixer? s_mixer;

    private static readonly TimeSpan s_longestClosing = TimeSpan.FromSeconds(1.5);

    private readonly AudioMixer _source;
    private AudioStream _stream;

    public WindowSound(AudioMixer source)
    {
        _source = source;
        AlsaSilencer.Quieten();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            EngineLog.Warning("There is no sound device: the game plays silently.");
            return;
        }
        s_mixer = source;
        source.HasDevice = true;
        _stream = Raylib.LoadAudioStream(AudioClip.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
    }

    public void Dispose()
    {
        if (!_source.HasDevice) return;
        _source.HasDevice = false;
        // The library waits for the sound server for ever, also if that has ended meanwhile. The program ends without it.
        var closing = new Thread(Close) { IsBackground = true };
        closing.Start();
        closing.Join(s_longestClosing);
        s_mixer = null;
    }

    private void Close()
    {
        Raylib.StopAudioStream(_stream);
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames)
    {
        var stereo = new Span<float>(buffer, (int)frames * 2);
        try
        {
            if (s_mixer is { } mixer) mixer.Mix(stereo);
            else stereo.Clear();
        }
        catch (Exception failure)
        {
            // Nothing may be thrown into native code.
            stereo.Clear();
            Console.Error.WriteLine(failure);
        }
    }
}
