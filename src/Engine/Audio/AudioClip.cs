using Raylib_cs;

namespace Zendria.Engine.Audio;

/// <summary>A sound in memory, ready to be mixed: stereo at <see cref="Rate"/>.</summary>
public sealed class AudioClip
{
    public const int Rate = 44100;

    /// <summary>What a sample's largest number stands for is 1.</summary>
    internal const float Unit = 1f / short.MaxValue;

    /// <param name="name">For people who look for a mistake.</param>
    /// <param name="samples">Left and right in turn.</param>
    public AudioClip(string name, short[] samples)
    {
        Name = name;
        Samples = samples;
    }

    public string Name { get; }

    public float Seconds => (float)FrameCount / Rate;

    internal int FrameCount => Samples.Length / 2;

    internal short[] Samples { get; }

    /// <summary>Reads a WAV, OGG, MP3 or FLAC file.</summary>
    public static AudioClip Load(string path) =>
        Decode(Path.GetFileNameWithoutExtension(path), Path.GetExtension(path).ToLowerInvariant(), File.ReadAllBytes(path));

    /// <summary>Reads a sound from memory; the kind is its file extension, such as ".ogg".</summary>
    /// <exception cref="InvalidDataException">The data isn't a sound of this kind.</exception>
    public static unsafe AudioClip Decode(string name, string kind, byte[] data)
    {
        var wave = Raylib.LoadWaveFromMemory(kind, data);
        if (!Raylib.IsWaveValid(wave)) throw new InvalidDataException($"\"{name}\" isn't a sound of the kind {kind}.");
        Raylib.WaveFormat(ref wave, Rate, 16, 2);
        var samples = new ReadOnlySpan<short>(wave.Data, (int)wave.SampleCount * 2).ToArray();
        Raylib.UnloadWave(wave);
        return new AudioClip(name, samples);
    }
}
