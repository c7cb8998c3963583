/*
 * Converts the buffer's data to Base64 text or raw deflate bytes and back. The static factories
 * decode into a fresh array that the new buffer takes over, while the two replacing methods decode
 * first and then copy the result into this buffer through ReplaceWith. Missing input gives null,
 * and in the replacing methods it leaves the present data alone.
 */
using System.IO.Compression;

namespace Zendria.Core.Foundation.Bytes;

public sealed partial class ByteBuffer
{
    /// <summary>What inflated data may grow to unless a caller sets less: a small hostile text must not fill the memory.</summary>
    public const int MaxInflatedLength = 16 * 1024 * 1024;

    private const int ChunkLength = 4096;

    public static ByteBuffer? FromBase64(string? text) => string.IsNullOrEmpty(text) ? null : Owning(DecodeBase64(text));

    public static ByteBuffer? Decompress(byte[]? bytes, int maxLength = MaxInflatedLength) =>
        bytes == null ? null : Owning(Inflate(bytes, maxLength));

    public static ByteBuffer? DecompressBase64(string? text, int maxLength = MaxInflatedLength) =>
        string.IsNullOrEmpty(text) ? null : Owning(Inflate(DecodeBase64(text), maxLength));

    public ByteBuffer? ReplaceWithBase64(string? text) => string.IsNullOrEmpty(text) ? null : ReplaceWith(DecodeBase64(text));

    public ByteBuffer? ReplaceWithCompressedBase64(string? text, int maxLength = MaxInflatedLength) =>
        string.IsNullOrEmpty(text) ? null : ReplaceWith(Inflate(DecodeBase64(text), maxLength));

    public string GetBase64() => Convert.ToBase64String(Data);

    public ByteBuffer GetCompressed() => Owning(Deflate(Data));

    public string GetCompressedBase64() => Convert.ToBase64String(Deflate(Data));

    private static ByteBuffer Owning(byte[] bytes) => new(bytes, bytes.Length);

    private ByteBuffer ReplaceWith(byte[] bytes)
    {
        // This comes before Clear, so that an open read block causes an exception while the old
        // data is still there.
        GuardWrite("a byte array");
        Clear();
        PutBytes(bytes);
        // Hands back this same buffer with the cursor at 0, ready to be read.
        return Rewind();
    }

    // Senders may leave out the trailing '='.
    private static byte[] DecodeBase64(string text) => Convert.FromBase64String(text.PadRight((text.Length + 3) / 4 * 4, '='));

    private static byte[] Deflate(ReadOnlySpan<byte> bytes)
    {
        using var target = new MemoryStream();
        // The inner using ends before ToArray because the deflate stream writes its last bytes
        // only when it is disposed.
        using (var deflate = new DeflateStream(target, CompressionLevel.Optimal, leaveOpen: true))
            deflate.Write(bytes);
        return target.ToArray();
    }

    private static byte[] Inflate(byte[] bytes, int maxLength)
    {
        using var target = new MemoryStream();
        using var inflate = new DeflateStream(new MemoryStream(bytes), CompressionMode.Decompress);
        var chunk = new byte[ChunkLength];
        for (var read = inflate.Read(chunk); read > 0; read = inflate.Read(chunk))
        {
            // Checked before the chunk is stored, so the target never holds more than maxLength.
            // With a limit of 5000, chunks of 4096 and 904 bytes pass, while 4096 and 905 throw.
            if (target.Length + read > maxLength)
                throw new InvalidDataException($"Compressed data inflates to more than {maxLength} bytes.");
            target.Write(chunk, 0, read);
        }
        return target.ToArray();
    }
}
