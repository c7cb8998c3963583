/*
 * Plays the desktop's message bus on a Unix socket and checks that LitScreen.Keep reaches it, even
 * after a first call that found nobody there.
 */
using System.Net.Sockets;
using System.Text;
using Zendria.Engine.Platform;

namespace Zendria.Engine.Tests.Platform;

public sealed class LitScreenTests
{
    [Fact]
    public void A_linux_desktop_is_asked_until_the_screen_may_dim()
    {
        if (!OperatingSystem.IsLinux()) return;
        var path = Path.Combine(Directory.CreateTempSubdirectory().FullName, "bus");
        var address = Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS");
        Environment.SetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS", $"unix:path={path},guid=1");
        try
        {
            // Nobody listens yet.
            LitScreen.Keep(true);

            using var listener = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
            listener.Bind(new UnixDomainSocketEndPoint(path));
            listener.Listen();
            // The failed call before must not count as done, or nothing would connect here and
            // Accept would wait for ever.
            LitScreen.Keep(true);
            using var desktop = new NetworkStream(listener.Accept(), ownsSocket: true);
            // This has to close the connection, because CopyTo returns only at the end of the
            // stream.
            LitScreen.Keep(false);
            using var said = new MemoryStream();
            desktop.CopyTo(said);
            Assert.Contains("Inhibit", Encoding.ASCII.GetString(said.ToArray()));
        }
        finally
        {
            // The variable belongs to the whole process, so later tests would otherwise look for
            // this bus.
            Environment.SetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS", address);
        }
    }
}
