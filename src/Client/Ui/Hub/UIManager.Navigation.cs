namespace Zendria.Client.Ui;

// A plain switch takes the place of the stack's top frame; a push and a pop change its depth.
public sealed partial class UIManager
{
    private const string HomePanel = "play";

    /// <summary>The screen that a pop would lead to, or an empty text.</summary>
    public static string StackPreviousPanelName =>
        instance is { _panelStack: [.., var below, _] } ? below.Panel.Tab.tabName : "";

    /// <summary>Whether the front end has a screen of this name. A button that leads nowhere should stay hidden.</summary>
    public static bool HasPanel(string panelName) => instance?._panels.ContainsKey(panelName) == true;

    public static T? FindPanel<T>(string panelName) where T : ManagedPanel => instance?._panels.GetValueOrDefault(panelName) as T;

    public static bool SwitchToPanel(
        string panelName, IReadOnlyDictionary<string, object?>? data = null, bool force = false, bool simultaneous = false) =>
        instance?.SwitchTo(panelName, data, force, simultaneous) ?? false;

    public static bool SwitchToPanel(ManagedPanel nextPanel) => instance?.SwitchTo(nextPanel) ?? false;

    public static bool PushPanel(string panelName, IReadOnlyDictionary<string, object?>? data = null) =>
        instance?.PushTo(panelName, data) ?? false;

    public static bool PushPanel(ManagedPanel nextPanel, IReadOnlyDictionary<string, object?>? data = null) =>
        instance?.PushTo(nextPanel, data) ?? false;

    public static bool PopPanel() => instance?.Pop() ?? false;

    /// <summary>Tries the switch again that the current screen has refused; it is asked again.</summary>
    public static void SwitchToDeniedPanel() => instance?.DoDeniedSwitch();

    public bool PushTo(string panelName, IReadOnlyDictionary<string, object?>? data = null) =>
        FindScreen(panelName) is { } screen && PushTo(screen, data);

    /// <summary>Shows a screen over the current one, which a pop brings back.</summary>
    public bool PushTo(ManagedPanel nextPanel, IReadOnlyDictionary<string, object?>? data = null)
    {
        if (!nextPanel.IsReentrant && _panelStack.FindIndex(frame => frame.Panel == nextPanel) is >= 0 and var older)
            _panelStack.RemoveAt(older);
        _panelStack.Add(new PanelStackFrame(nextPanel, data));
        return SwitchTo(nextPanel, data, switchType: ManagedPanel.SwitchType.Push);
    }

    public bool Pop()
    {
        if (_panelStack.Count <= 1)
        {
            EngineLog.Error("UI panel stack underflow! Switching to 'play' as a failsafe...");
            return SwitchTo(HomePanel);
        }
        _panelStack.RemoveAt(_panelStack.Count - 1);
        var (panel, data) = _panelStack[^1];
        return SwitchTo(panel, data, switchType: ManagedPanel.SwitchType.Pop);
    }

    public void DoDeniedSwitch()
    {
        if (_deniedSwitch is { } denied) SwitchTo(denied.Panel, denied.Data, simultaneous: true);
    }
}
