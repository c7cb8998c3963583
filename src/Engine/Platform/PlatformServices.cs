using System.ComponentModel;
using System.Diagnostics;

namespace Zendria.Engine.Platform;

/// <summary>What differs from machine to machine. The phone's services are a desktop's until something better is set.</summary>
public sealed class PlatformServices
{
    private static readonly NoPhone s_noPhone = new();

    public IClipboard Clipboard { get; init; } = new MemoryClipboard();

    /// <summary>False on a desktop. Developers may set it to try the phone's ways.</summary>
    public bool IsPhone { get; set; }

    public DeviceOrientation Orientation { get; set; }

    /// <summary>What the user's system speaks, as two letters.</summary>
    public string Language { get; init; } = "en";

    /// <summary>Where the user's files of this app stay.</summary>
    public string DataFolder { get; init; } = Path.Combine(Path.GetTempPath(), $"zendria-{Environment.ProcessId}");

    public IPushService Push { get; set; } = s_noPhone;

    public ILocalNotifications Notifications { get; set; } = new InnerReminders(TimeProvider.System);

    public IAdService Ads { get; set; } = s_noPhone;

    /// <summary>The device's own games account.</summary>
    public ISignInService GamesAccount { get; set; } = s_noPhone;

    public ISocialNetwork SocialNetwork { get; set; } = s_noPhone;

    public IShareSheet ShareSheet { get; set; } = s_noPhone;

    public ILinkShortener Links { get; set; } = s_noPhone;

    /// <summary>Shakes the device for a moment.</summary>
    public Action Vibrate { get; set; } = static () => { };

    /// <summary>Whether the screen stays lit however long nobody touches keys or mouse.</summary>
    public Action<bool> KeepScreenLit { get; set; } = static _ => { };

    /// <summary>Whether the device has another app, by its package name.</summary>
    public Func<string, bool> IsAppInstalled { get; set; } = static _ => false;

    /// <summary>Opens a web page in the user's browser. Anything but a web address is refused.</summary>
    public static bool OpenPage(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is ("https" or "http") && Open(page.AbsoluteUri);

    /// <summary>Shows a folder in the user's file manager.</summary>
    public static bool OpenFolder(string path) => Directory.Exists(path) && Open(path);

    private static bool Open(string target)
    {
        try
        {
            using var program = Process.Start(new ProcessStartInfo(target) { UseShellExecute = true });
            return true;
        }
        catch (Win32Exception failure)
        {
            EngineLog.Exception(failure);
            return false;
        }
    }
}
