using Zendria.Client.MatchNetwork;

namespace Zendria.Client.DevTools;

/// <summary>Begins and ends the editing of a running match.</summary>
internal sealed class EditSwitch(InGameEditor editor)
{
    public bool IsOn { get; private set; }

    public void Toggle()
    {
        if (GameBootstrapper.otherClient == null || GameBootstrapper.netServer == null || !Set(!IsOn)) return;
        UIManager.Notifications.ShowNotification($"Editing is {(IsOn ? "ENABLED" : "DISABLED")}");
    }

    /// <returns>False when the editor refuses.</returns>
    public bool Set(bool enabled)
    {
        editor.Active = enabled;
        if (editor.Active != enabled) return false;
        GameBootstrapper.netServer?.debugMode = IsOn = enabled;
        return true;
    }
}
