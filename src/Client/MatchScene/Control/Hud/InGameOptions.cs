/*
 * Runs the options panel of a match. OnPrepareToShow builds the rows the first time, refreshes
 * them later, and backs up the settings; NotifyValueChanged applies each change while the panel is
 * open. OnOK saves and OnCancel restores the backup, and both end in ApplyAndClose, which passes
 * the result to the match and hides the panel.
 */
using System.Collections;
using Zendria.Client.FrontEnd.Options;
using Zendria.Client.Ui.Settings;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>
/// The preferences that can be changed during a match. Changes hold at once; cancelling brings back what was valid
/// when the panel opened.
/// </summary>
public sealed class InGameOptions : Component, SettingsEntry.SettingsContainer
{
    private const int SettlingFrames = 3;

    private static readonly HashSet<string> s_noExclusions = [];

    private readonly List<SettingsPanel.Category> _categories = [];
    private bool _constructed;

    public SettingsList settingsList { get => Need(field); set; }

    public ScrollView scrollView { get => Need(field); set; }

    public Shutter myShutter { get => Need(field); set; }

    public void OnPrepareToShow()
    {
        if (_constructed) settingsList.RefreshExistingData();
        else Construct();
        // Taken at each opening, so that cancelling undoes only what was changed since then.
        SettingsManager.Instance.BackupSettings();
        scrollView.VerticalPosition = 1;
        StartRoutine(FixTheDamnScrollbar());
    }

    public void OnOK()
    {
        SettingsManager.Instance.Save();
        ApplyAndClose();
    }

    public void OnCancel()
    {
        // The restored values are saved as well, and ApplyAndClose must then read them back,
        // because the changes were already in force.
        SettingsManager.Instance.RestoreBackup();
        SettingsManager.Instance.Save();
        ApplyAndClose();
    }

    public void OnItemsCreated()
    {
        // Rows report to their container, so this has to run once they exist for their clicks and
        // changes to arrive here.
        foreach (var row in settingsList.ItemControllers) row.MyItem.MyContainer = this;
    }

    public void NotifyClick(string tag) => EngineLog.Info($"Click on '{tag}'!");

    public void NotifyValueChanged(SettingsManager.Preference preference)
    {
        GamePrefs.ReadSettings();
        if (preference.Path.StartsWith("audio.", StringComparison.Ordinal)) GamePrefs.UpdateAudioMixer();
    }

    public void GatherCategory(string prefix, string frontEndName, uint flagsOn, uint flagsOff) =>
        _categories.Add(new SettingsPanel.Category(prefix, frontEndName, flagsOn, flagsOff));

    private void Construct()
    {
        _constructed = true;
        var hidden = App.Platform.IsPhone ? SettingsManager.VIS_HIDE_ON_MOBILE : SettingsManager.VIS_HIDE_ON_DESKTOP;
        GatherCategory("audio.", LocMan.Translate("Audio"), SettingsManager.VIS_INGAME, hidden);
        GatherCategory("hud.", LocMan.Translate("Interface"), SettingsManager.VIS_INGAME, hidden);
        GatherCategory("video.", LocMan.Translate("Graphics"), SettingsManager.VIS_INGAME, hidden);
        GatherCategory("ingame.", LocMan.Translate("Gameplay"), SettingsManager.VIS_INGAME, hidden);
        // Chapters keep the order of the calls above, on which the indices below rest: the second
        // column starts after the audio rows and takes interface and graphics. With 5, 4 and 6
        // rows it starts at 5 and holds 10.
        var chapters = _categories.ConvertAll(static category => SettingsPanel.ConstructCategory(category, false, s_noExclusions));
        // In two columns, what is seen stands beside sound and gameplay: each is about as long.
        (settingsList.secondColumn, settingsList.secondColumnCount) = (chapters[0].Count, chapters[1].Count + chapters[2].Count);
        settingsList.Set(chapters.SelectMany(static rows => rows));
    }

    private void ApplyAndClose()
    {
        GamePrefs.ReadSettings();
        GamePrefs.UpdateAudioMixer();
        MatchDirector.Current.reloadPrefs();
        myShutter.Hide();
    }

    // New rows and the opening panel both move the content: it is held at its top until they have settled.
    private IEnumerator FixTheDamnScrollbar()
    {
        // Scrolling is switched off meanwhile, so that neither a drag nor leftover speed moves the
        // list.
        for (var frame = 0; frame < SettlingFrames; frame++)
        {
            (scrollView.Inertia, scrollView.Velocity, scrollView.Vertical) = (false, Vector2.Zero, false);
            scrollView.VerticalPosition = 1;
            yield return null;
        }
        // Set once more after the last wait, before scrolling is given back.
        scrollView.VerticalPosition = 1;
        (scrollView.Vertical, scrollView.Inertia) = (true, true);
    }
}
