/*
 * Connects the controls of DebugFlagsView with the file flags of BootPanel and the log viewer's
 * preference. InternalAwake fills the list and hooks up the buttons, and PrepareToShow reads the
 * state whenever the panel is about to be shown. A handler that changes something writes first and
 * then pulls, so the signs show what is stored and not what was clicked.
 */
using Zendria.Client.FrontEnd.Boot;

namespace Zendria.Client.DevTools;

/// <summary>Switches what developers otherwise switch by files. Most of it takes effect at the next start.</summary>
public sealed class DebugFlagsPanel : PushedPanel
{
    private static readonly Color s_on = new(0, 1, 0), s_off = new(1, 0, 0);

    /// <summary>
    /// Its order is that of the drop-down's options, so a chosen index leads straight back to its
    /// flag.
    /// </summary>
    private static readonly BootPanel.DebugFlag[] s_flagValues = Enum.GetValues<BootPanel.DebugFlag>();

    /// <summary>
    /// Built from the panel's object at first use, then kept.
    /// </summary>
    private DebugFlagsView View => field ??= new(Object);

    /// <summary>
    /// The drop-down's value is a place in the array, not the number of the enum member, so the
    /// enum may have gaps.
    /// </summary>
    private BootPanel.DebugFlag Flag => s_flagValues[View.Flags.Value];

    private static SettingsManager.Preference LogViewer => SettingsManager.Instance["debug.log-viewer"];

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data) => PullData();

    public void PullData()
    {
        PullFlagsData();
        PullConsoleData();
    }

    public void OnEnableFlag()
    {
        BootPanel.EnableFileFlag(Flag);
        PullFlagsData();
    }

    public void OnDisableFlag()
    {
        BootPanel.KillFileFlag(Flag);
        PullFlagsData();
    }

    /// <summary>
    /// Kills every flag, whichever is chosen; the pull afterwards refreshes the sign of the chosen
    /// one.
    /// </summary>
    public void OnClearAllFlags()
    {
        foreach (var flag in s_flagValues) BootPanel.KillFileFlag(flag);
        PullFlagsData();
    }

    public void OnEnableConsole() => SwitchConsole(true);

    public void OnDisableConsole() => SwitchConsole(false);

    /// <summary>
    /// Does nothing while there is no UIManager.
    /// </summary>
    public static void OnRestartGame() => UIManager.instance?.RestartFrontEnd();

    public static void OnExitGame() => UIManager.instance?.ExitGame();

    protected override void InternalAwake()
    {
        View.Flags.SetOptions(s_flagValues.Select(static flag => $"{flag}"));
        // Chosen silently and before the handler is attached, as PrepareToShow pulls the data
        // anyway.
        View.Flags.SetWithoutNotify(0);
        View.Flags.ValueChanged += _ => PullData();
        View.Frame.Back.Clicked += OnBack;
        View.Flag.Enable.Clicked += OnEnableFlag;
        View.Flag.Disable.Clicked += OnDisableFlag;
        View.ClearAll.Clicked += OnClearAllFlags;
        View.Console.Enable.Clicked += OnEnableConsole;
        View.Console.Disable.Clicked += OnDisableConsole;
        View.Restart.Clicked += OnRestartGame;
        View.Animations.Clicked += static () => UIManager.PushPanel("dummy");
        View.Exit.Clicked += OnExitGame;
    }

    private void PullFlagsData() => Show(View.Flag, "Flag is", BootPanel.CheckFileFlag(Flag));

    private void PullConsoleData() => Show(View.Console, "Console is currently", LogViewer.AsBool);

    private void SwitchConsole(bool isOn)
    {
        LogViewer.AsBool = isOn;
        // Saved at once, since no later step of this panel does it.
        SettingsManager.Instance.Save();
        PullConsoleData();
    }

    private static void Show(DebugFlagsView.Switch shown, string subject, bool isOn)
    {
        (shown.Status.Text, shown.Status.Color) = ($"{subject} {(isOn ? "ON" : "OFF")}", isOn ? s_on : s_off);
        (shown.Enable.Interactable, shown.Disable.Interactable) = (!isOn, isOn);
    }
}
