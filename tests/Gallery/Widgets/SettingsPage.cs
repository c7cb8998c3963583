/*
 * Lists the game's real preferences by category, with a button that resets them. The page is
 * itself the container of the rows: Claim makes it so once the rows are created, and from then on
 * clicks and changed values come back to NotifyClick and NotifyValueChanged. Both write through to
 * GamePrefs, which Script reads to see that a change has arrived.
 */
using Zendria.Client.FrontEnd.Options;
using Zendria.Client.Services;
using Zendria.Client.Ui.Settings;
using Zendria.Gallery.Hub;

namespace Zendria.Gallery.Widgets;

/// <summary>The real preferences: what is changed here is heard at once.</summary>
internal sealed class SettingsPage : IGalleryScene, SettingsEntry.SettingsContainer
{
    private static readonly (string Path, string Title)[] s_categories =
        [("audio.", "Sound"), ("hud.", "Interface"), ("video.", "Picture"), ("ingame.", "Match")];

    private SettingsList? _list;

    public string Name => "Widgets/Settings";

    public void Build(Scene scene) => HubPage.Build(scene, "Settings", (body, _) =>
    {
        var card = body.AddPanel("Card", Theme.Panels.Ribbon).Object;
        _list = card.AddSettingsList("Settings").Fill(18, 26, 18, 18);
        // Subscribed before Add, so that the rows made from these entries cannot be missed.
        _list.itemsCreated += Claim;
        // Shown in the first frame, when the texts are there.
        _list.Add([.. s_categories.SelectMany(MakeCategory), SettingsEntry.Title("More"), SettingsEntry.Button("Put everything back", "reset")]);
    });

    public void NotifyClick(string tag)
    {
        // The order matters: the settings are reset first, then read into GamePrefs, then the
        // mixer is updated from there, and last the rows are refreshed to show the new values.
        SettingsManager.Instance.FactoryReset();
        GamePrefs.ReadSettings();
        GamePrefs.UpdateAudioMixer();
        _list?.RefreshExistingData();
        UIManager.Notifications.ShowNotification("Everything is as it was");
    }

    public void NotifyValueChanged(SettingsManager.Preference preference)
    {
        GamePrefs.ReadSettings();
        // The mixer is left alone unless the path is one of sound, such as those of the first
        // category.
        if (preference.Path.StartsWith("audio.", StringComparison.Ordinal)) GamePrefs.UpdateAudioMixer();
    }

    public void Script(GalleryScript script)
    {
        CurtainOpener.WaitForIt(script);
        script.Click("turn the volume half down", () => Control<Slider>(1));
        script.Until("it is heard", () => GamePrefs.masterVolume is > 0.4f and < 0.6f);
        script.Click("mute", () => Control<Toggle>(2));
        script.Until("it is silent", () => GamePrefs.muteAllAudio);
        script.Do("put everything back", () => NotifyClick("reset"));
        script.Until("it can be heard again", () => !GamePrefs.muteAllAudio);
        // The row is scrolled to before the next step clicks a control in it.
        script.Do("go to the pictures", () => _list!.ScrollTo(14));
        script.Click("choose how full the stands are", () => Control<Dropdown>(14));
        script.Until("the choice is open", () => Control<Dropdown>(14).GetComponent<Dropdown>() is { IsOpen: true });
    }

    private static List<SettingsEntry> MakeCategory((string Path, string Title) category) => SettingsPanel.ConstructCategory(
        new SettingsPanel.Category(category.Path, category.Title, SettingsManager.VIS_FRONT_END, SettingsManager.VIS_HIDE_ON_DESKTOP), false, new HashSet<string>());

    /// <summary>
    /// The row counts from 0 in ItemControllers, titles included if they have a controller, so new
    /// or reordered settings shift the numbers used in Script.
    /// </summary>
    private SceneObject Control<T>(int row) where T : Component =>
        _list!.ItemControllers[row].Object.GetComponentInChildren<T>(includeInactive: true)!.Object;

    private void Claim()
    {
        foreach (var row in _list!.ItemControllers) row.MyItem.MyContainer = this;
    }
}
