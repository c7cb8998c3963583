namespace Zendria.Client.FrontEnd.Accounts;

// For developers: taps that nobody makes by chance.
public sealed partial class LoginPanel
{
    private const int TapsForConsole = 5;
    private const float LongestPause = 0.5f;

    private float lastTap = float.MinValue;
    private int tapCount;
    private int secretCount;

    /// <summary>Five quick taps switch the log viewer, and with it the choice of a server.</summary>
    public void OnLogoTap()
    {
        var now = App.Clock.RealTime;
        tapCount = now - lastTap <= LongestPause ? tapCount + 1 : 1;
        lastTap = now;
        if (tapCount < TapsForConsole) return;
        (tapCount, lastTap) = (0, float.MinValue);
        var console = Settings["debug.log-viewer"];
        console.AsBool = !console.AsBool;
        Settings.Save();
        UIManager.Notifications.ShowNotification("DEBUGGING", $"Debug console is now {(console.AsBool ? "ON" : "OFF")}.");
        // Without the choice, it is the first server.
        if (!console.AsBool && announcedServers.Count > 0) View.Servers.Value = 0;
        View.ShowServers(console.AsBool);
    }

    /// <summary>Pressed one after the other, the hidden buttons offer to forget everything.</summary>
    private void OnSecret(int number)
    {
        if (number == 4 && secretCount == 3) UIManager.instance?.AskForFactoryReset();
        else secretCount = number == secretCount + 1 && number < 4 ? number : 0;
    }
}
