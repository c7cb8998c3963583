using System.Net.Sockets;
using System.Text;
using System.Text.RegularExpressions;

namespace Zendria.Engine.Platform;

/// <summary>The D-Bus of the user's session, on which a Linux desktop offers its services.</summary>
internal static partial class DesktopBus
{
    // The kind of a message and of its header's fields, as the bus numbers them.
    private const byte MethodCall = 1, NeedsNoReply = 1, Version = 1, Path = 1, Interface = 2, Member = 3, Destination = 6, Signature = 8;

    /// <summary>Calls a method that takes texts, and doesn't wait for what it says.</summary>
    /// <returns>The service takes its end for the end of what was asked for.</returns>
    public static Socket? Call(string service, string method, params string[] texts)
    {
        if (FindSocket() is not { } path) return null;
        var bus = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        try
        {
            bus.Connect(new UnixDomainSocketEndPoint(path));
            // The system tells the bus who calls.
            bus.Send([0, .. "AUTH EXTERNAL\r\nDATA\r\nBEGIN\r\n"u8, .. Write(1, "org.freedesktop.DBus", "Hello", []), .. Write(2, service, method, texts)]);
            return bus;
        }
        catch (SocketException)
        {
            bus.Dispose();
            throw;
        }
    }

    private static string? FindSocket()
    {
        if (Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS") is { Length: > 0 } address)
            return SocketAddress().Match(address) is { Success: true } found ? (found.Groups[1].Value == "abstract" ? "\0" : "") + Uri.UnescapeDataString(found.Groups[2].Value) : null;
        return Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { Length: > 0 } folder ? $"{folder}/bus" : null;
    }

    private static byte[] Write(int serial, string service, string method, string[] texts)
    {
        using var message = new MemoryStream();
        using var writer = new BinaryWriter(message);
        writer.Write([(byte)'l', MethodCall, NeedsNoReply, Version]);
        writer.Write(0);
        writer.Write(serial);
        writer.Write(0);
        AddField(Path, 'o', "/" + service.Replace('.', '/'));
        AddField(Interface, 's', service);
        AddField(Member, 's', method);
        AddField(Destination, 's', service);
        if (texts.Length > 0) AddField(Signature, 'g', new string('s', texts.Length));
        var headerEnd = (int)message.Length;
        Align(8);
        var bodyStart = (int)message.Length;
        foreach (var text in texts) AddText(text);
        // What had to be known first: the lengths of the body and of the fields, which begin at 16.
        message.Position = 4;
        writer.Write((int)message.Length - bodyStart);
        message.Position = 12;
        writer.Write(headerEnd - 16);
        return message.ToArray();

        void AddField(byte field, char type, string value)
        {
            Align(8);
            writer.Write([field, 1, (byte)type, 0]);
            if (type == 'g') writer.Write([(byte)value.Length, .. Encoding.ASCII.GetBytes(value), 0]);
            else AddText(value);
        }

        void AddText(string text)
        {
            Align(4);
            writer.Write(text.Length);
            writer.Write([.. Encoding.ASCII.GetBytes(text), 0]);
        }

        void Align(int bytes)
        {
            while (message.Length % bytes != 0) writer.Write((byte)0);
        }
    }

    [GeneratedRegex("unix:(path|abstract)=([^,;]+)")]
    private static partial Regex SocketAddress();
}
