namespace Zendria.Client.FrontEnd.Accounts;

// For developers: taps that nobody makes by chance.
public sealed partial class LoginPanel
{
    private const int TapsForConsole = 5;
    private const float LongestPause = 0.5f;

    private float _lastTap = float.MinValue;
    private int _tapCount;
    private int _secretCount;

    /// <summary>Five quick taps switch the log viewer, and with it the choice of a server.</summary>
    public void OnLogoTap()
    {
        var now = App.Clock.RealTime;
        _tapCount = now - _lastTap <= LongestPause ? _tapCount + 1 : 1;
        _lastTap = now;
        if (_tapCount < TapsForConsole) return;
        (_tapCount, _lastTap) = (0, float.MinValue);
        var console = Settings["debug.log-viewer"];
        console.AsBool = !console.AsBool;
        Settings.Save();
        UIManager.Notifications.ShowNotification("DEBUGGING", $"Debug console is now {(console.AsBool ? "ON" : "OFF")}.");
        // Without the choice, it is the first server.
        if (!console.AsBool && _announcedServers.Count > 0) View.Servers.Value = 0;
        View.ShowServers(console.AsBool);
    }

    /// <summary>Pressed one after the other, the hidden buttons offer to forget everything.</summary>
    private void OnSecret(int number)
    {
        if (number == 4 && _secretCount == 3) UIManager.instance?.AskForFactoryReset();
        else _secretCount = number == _secretCount + 1 && number < 4 ? number : 0;
    }
}
