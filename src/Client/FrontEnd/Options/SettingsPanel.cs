/*
 * Fills the settings list and keeps the game in step with what is changed there. Initialize
 * gathers the categories, turns them into rows, adds the fixed buttons and hands everything to the
 * list. A changed value takes effect through NotifyValueChanged, but is saved only in
 * PrepareToHide. The preferences live in SettingsManager, which the rows and GamePrefs share.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.Ui.Settings;

namespace Zendria.Client.FrontEnd.Options;

/// <summary>Everything that the user can set, and what he can do with his account, his tutorials and the game's faults.</summary>
public sealed partial class SettingsPanel : ManagedPanel, SettingsEntry.SettingsContainer
{
    /// <summary>
    /// Left out when the rows are made; the category's EntryPaths still contain it.
    /// </summary>
    private static readonly HashSet<string> s_exclusions = ["account.autoLogin"];

    private readonly List<Category> _categories = [];
    private readonly List<SettingsEntry> _entries = [];

    public SettingsList settingsList => View.List;

    private static SettingsManager Stored => SettingsManager.Instance;

    private static DialogManager Dialogs => UIManager.DialogMgr;

    private SettingsView View => field ??= new(Object);

    public static void OnWatchReplays() => UIManager.PushPanel("replays");

    /// <summary>The rows stay as they are until the next time.</summary>
    public override void Initialize(bool initial, bool cold)
    {
        GatherCategories();
        _entries.Clear();
        foreach (var category in _categories) _entries.AddRange(ConstructCategory(category, false, s_exclusions));
        _entries.AddRange(FixedRows());
        // Takes the index of the title nearest the middle. With 20 rows and titles at 0, 8 and 13
        // the distances are 20, 4 and 6, so the second column begins at 8. On a tie the earlier
        // title wins.
        settingsList.secondColumn = FindMiddle(_entries);
        settingsList.Set(_entries);
    }

    public override void PrepareToHide()
    {
        GamePrefs.ReadSettings();
        Stored.Save();
    }

    public override bool HandleBack()
    {
        UIManager.SwitchToPanel("play");
        return true;
    }

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        if (args.type == MasterClient.ClientEventType.SaveLoginInfo) UIManager.SaveLoginInfo(args.data as IReadOnlyDictionary<string, string>);
        return false;
    }

    public void OnClose() => HandleBack();

    public void OnItemsCreated()
    {
        // Gives the rows this panel as their container, so that it hears of their clicks and
        // changes.
        foreach (var row in settingsList.ItemControllers) row.MyItem.MyContainer = this;
    }

    public void NotifyValueChanged(SettingsManager.Preference preference)
    {
        GamePrefs.ReadSettings();
        // The mixer is touched only for sounds, and after ReadSettings, so that it gets the new
        // value.
        if (preference.Path.StartsWith("audio.", StringComparison.Ordinal)) GamePrefs.UpdateAudioMixer();
    }

    public void GatherCategory(string prefix, string frontEndName, uint flagsOn, uint flagsOff) =>
        _categories.Add(new Category(prefix, frontEndName, flagsOn, flagsOff));

    protected override void InternalAwake()
    {
        View.Frame.Back.Clicked += OnClose;
        View.Replays.Clicked += OnWatchReplays;
        settingsList.itemsCreated += OnItemsCreated;
    }

    private void GatherCategories()
    {
        // A preference with this flag is left out, so a phone and a desktop may list different
        // rows.
        var hidden = App.Platform.IsPhone ? SettingsManager.VIS_HIDE_ON_MOBILE : SettingsManager.VIS_HIDE_ON_DESKTOP;
        // Initialize may run again, and without this the categories would be listed twice.
        _categories.Clear();
        Gather("audio.", "SETTINGS_CAT_AUDIO");
        Gather("hud.", "SETTINGS_CAT_INTERFACE");
        Gather("video.", "SETTINGS_CAT_GRAPHICS");
        Gather("ingame.", "SETTINGS_CAT_GAMEPLAY");
        if (CanLogOut) Gather("account.", "SETTINGS_CAT_ACCOUNT");

        void Gather(string prefix, string key) => GatherCategory(prefix, LocMan.Get(key), SettingsManager.VIS_FRONT_END, hidden);
    }

    /// <summary>The title that parts the rows most evenly.</summary>
    private static int FindMiddle(List<SettingsEntry> entries) =>
        Enumerable.Range(0, entries.Count).Where(i => entries[i].MyType == SettingsEntry.Type.Title).MinBy(i => Math.Abs(2 * i - entries.Count));

    /// <summary>
    /// Decides about both the account category and the log-out button.
    /// </summary>
    private static bool CanLogOut => BootPanel.CheckFileFlag(BootPanel.DebugFlag.ALLOW_LOGOUT);
}
