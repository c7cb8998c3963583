using NVorbis;

namespace Zendria.Engine.Audio;

/// <summary>A sound in memory, ready to be mixed: stereo at <see cref="Rate"/>.</summary>
public sealed class AudioClip
{
    public const int Rate = 44100;

    /// <summary>What a sample's largest number stands for is 1.</summary>
    internal const float Unit = 1f / short.MaxValue;

    private readonly Lazy<short[]> _samples;

    /// <param name="name">For people who look for a mistake.</param>
    /// <param name="samples">Left and right in turn.</param>
    public AudioClip(string name, short[] samples)
        : this(name, new Lazy<short[]>(samples)) { }

    private AudioClip(string name, Lazy<short[]> samples)
    {
        Name = name;
        _samples = samples;
    }

    public string Name { get; }

    public float Seconds => Samples.Length / 2f / Rate;

    internal short[] Samples => _samples.Value;

    /// <summary>
    /// An OGG file with one or two channels at <see cref="Rate"/>. It is read before it is first played, unless somebody does it earlier.
    /// One that can't be read is silent.
    /// </summary>
    public static AudioClip Load(string path) => new(Path.GetFileNameWithoutExtension(path), new Lazy<short[]>(() => Decode(path)));

    /// <summary>Reads the file now, on any thread.</summary>
    public void Read() => _ = Samples;

    private static short[] Decode(string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            return Decode(file);
        }
        // Whatever the decoder says to a damaged one.
        catch (Exception failure)
        {
            EngineLog.Error($"The sound {path} can't be read. {failure.Message}");
            return [];
        }
    }

    private static short[] Decode(Stream file)
    {
        using var sound = new VorbisReader(file, false);
        if (sound.SampleRate != Rate || sound.Channels > 2) throw new InvalidDataException($"It isn't one of {Rate} Hz in one or two channels.");
        var samples = new short[sound.TotalSamples * 2];
        var part = new float[Rate];
        for (var done = 0; sound.ReadSamples(part) is var count and > 0;)
        {
            foreach (var sample in part.AsSpan(0, count))
                for (var copy = 0; copy < 3 - sound.Channels && done < samples.Length; copy++) samples[done++] = (short)(sample * short.MaxValue);
        }
        return samples;
    }
}
