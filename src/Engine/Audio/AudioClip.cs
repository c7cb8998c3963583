using NVorbis;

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

    public static AudioClip Load(string path)
    {
        using var file = File.OpenRead(path);
        return Read(Path.GetFileNameWithoutExtension(path), file);
    }

    /// <summary>Reads an OGG file with one or two channels at <see cref="Rate"/>.</summary>
    /// <exception cref="InvalidDataException">It is something else.</exception>
    public static AudioClip Read(string name, Stream file)
    {
        using var sound = Open(name, file);
        if (sound.SampleRate != Rate || sound.Channels > 2) throw new InvalidDataException($"\"{name}\" isn't a sound of {Rate} Hz in one or two channels.");
        var samples = new short[sound.TotalSamples * 2];
        var part = new float[Rate];
        for (var done = 0; sound.ReadSamples(part) is var count and > 0;)
        {
            foreach (var sample in part.AsSpan(0, count))
                for (var copy = 0; copy < 3 - sound.Channels && done < samples.Length; copy++) samples[done++] = (short)(sample * short.MaxValue);
        }
        return new AudioClip(name, samples);
    }

    private static VorbisReader Open(string name, Stream file)
    {
        try
        {
            return new VorbisReader(file, false);
        }
        catch (ArgumentException failure)
        {
            throw new InvalidDataException($"\"{name}\" isn't an OGG file.", failure);
        }
    }
}
