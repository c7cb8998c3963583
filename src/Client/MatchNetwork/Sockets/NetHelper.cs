/*
 * Carries texts as frames over a blocking socket. SendPrefixed encodes the text, lets BuildFrame
 * add the prefix and sends until the frame is out; ReceivePrefixed reads the prefix, checks the
 * length, then reads and decodes the body. Socket errors are printed and come back as false or
 * null. A failed read doesn't put back the bytes it took, so the stream may then stand in the
 * middle of a frame.
 */
using System.Buffers.Binary;
using System.Net.Sockets;
using System.Text;
using Zendria.Core.Foundation.Bytes;

namespace Zendria.Client.MatchNetwork.Sockets;

/// <summary>
/// Texts over a stream socket. A frame is a flag (255 for a deflated body), the length of the body in four bytes,
/// lowest first, and the body.
/// </summary>
public static partial class NetHelper
{
    /// <summary>
    /// Bounds both the length a peer announces, before memory is taken for it, and the size a
    /// deflated body may grow to.
    /// </summary>
    public const int MaxBodyLength = 10 * 1024 * 1024;

    private const int PrefixLength = 5;
    /// <summary>
    /// A body of exactly 512 bytes still goes plain; from 513 on it is deflated if the caller
    /// allows it.
    /// </summary>
    private const int LongestPlainBody = 512;
    private const byte PlainFlag = 0;
    private const byte DeflatedFlag = 255;
    private const int ReceiveTimeoutMs = 5000;

    public static bool SendPrefixed(Socket socket, string text) => SendPrefixed(socket, text, false);

    public static bool SendPrefixed(Socket socket, string text, bool allowCompression)
    {
        if (text == "{}") Console.WriteLine("Empty send?");
        try
        {
            var frame = BuildFrame(Encoding.UTF8.GetBytes(text), allowCompression);
            // Small frames go out at once instead of waiting to be merged with later ones.
            socket.NoDelay = true;
            // Send may take fewer bytes than offered, so the loop advances by what it reports.
            // With a buffer of 8192, a frame of 20005 bytes goes as 8192, 8192 and 3621 if each
            // piece is taken whole.
            for (var sent = 0; sent < frame.Length;)
                sent += socket.Send(frame.AsSpan(sent, Math.Min(frame.Length - sent, socket.SendBufferSize)));
            return true;
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            Console.WriteLine("Failed to SendPrefixed: " + e.Message);
            return false;
        }
    }

    /// <returns>The text of one frame, or none when it can't be had.</returns>
    public static string? ReceivePrefixed(Socket socket)
    {
        if (!socket.Connected) return null;
        var prefix = new byte[PrefixLength];
        if (!TryReceive(socket, prefix, "Failed to receive buffer prefix : ")) return null;
        // Skips the flag byte. The bytes 1, 2, 0, 0 read as 513; a set top bit makes the number
        // negative, which the next check refuses.
        var length = BinaryPrimitives.ReadInt32LittleEndian(prefix.AsSpan(1));
        if (length is < 0 or > MaxBodyLength)
        {
            Console.WriteLine($"Receive message too large : {length} bytes");
            return null;
        }

        var failure = $"Failed to receive buffer of size {length} : ";
        var body = new byte[length];
        // A length of 0 reads nothing and decodes an empty body. Any flag other than 255 counts as
        // plain.
        return TryReceive(socket, body, failure) ? Decode(body, prefix[0] == DeflatedFlag, failure) : null;
    }

    /// <summary>A closed connection reads as ready, but has nothing to read.</summary>
    public static bool IsConnected(Socket socket)
    {
        try
        {
            return !socket.Poll(TimeSpan.FromMicroseconds(1), SelectMode.SelectRead) || socket.Available > 0;
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            return false;
        }
    }

    private static byte[] BuildFrame(byte[] body, bool allowCompression)
    {
        var deflated = allowCompression && body.Length > LongestPlainBody;
        // Must happen before the frame is sized, because the prefix counts the bytes that follow
        // it, not those of the original text.
        if (deflated) body = new ByteBuffer(body).GetCompressed().GetShrunken();
        var frame = new byte[PrefixLength + body.Length];
        frame[0] = deflated ? DeflatedFlag : PlainFlag;
        BinaryPrimitives.WriteInt32LittleEndian(frame.AsSpan(1), body.Length);
        body.CopyTo(frame, PrefixLength);
        return frame;
    }

    /// <summary>Fills the whole target. A peer that closes, or is silent for too long, ends it.</summary>
    private static bool TryReceive(Socket socket, Span<byte> target, string failure)
    {
        try
        {
            // The limit holds for each Receive call, not for the whole target, so a body that
            // arrives in pieces may take longer in total.
            socket.ReceiveTimeout = ReceiveTimeoutMs;
            while (target.Length > 0)
            {
                var read = socket.Receive(target);
                if (read == 0)
                {
                    Console.WriteLine(failure + "the connection was closed");
                    return false;
                }

                // Receive may deliver only a part. The span shrinks to what is still missing, and
                // the loop ends when it is empty.
                target = target[read..];
            }

            return true;
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            Console.WriteLine(failure + e.Message);
            return false;
        }
    }

    /// <summary>
    /// Gives null for a body that can't be inflated, and passes on a null from Decompress.
    /// </summary>
    private static string? Decode(byte[] body, bool deflated, string failure)
    {
        try
        {
            var plain = deflated ? ByteBuffer.Decompress(body, MaxBodyLength) : new ByteBuffer(body);
            return plain?.DecodeAsString(Encoding.UTF8);
        }
        catch (InvalidDataException e)
        {
            Console.WriteLine(failure + e.Message);
            return null;
        }
    }
}
