/*
 * Writes a WAV file in memory, a 44-byte header and then the samples, so tests can have sound data
 * of a known value.
 */
namespace Zendria.Engine.Tests.Audio;

internal static class WaveFile
{
    /// <summary>A mono file of 16 bits that holds one value throughout.</summary>
    public static byte[] Make(int rate, short sample, int frames)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        // This size leaves out the first eight bytes: ten frames give 36 + 20 = 56.
        writer.Write(36 + frames * 2);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(rate);
        writer.Write(rate * 2);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(frames * 2);
        for (var i = 0; i < frames; i++) writer.Write(sample);
        return file.ToArray();
    }
}
