/*
 * Shows the settings panel, which a helper component fills on its first frame, and plays a script
 * that scrolls to the last row, clicks the factory reset and stops at the question.
 */
using Zendria.Client.FrontEnd.Options;

namespace Zendria.Gallery.Screens.Start;

/// <summary>The whole list, down to the credits.</summary>
internal sealed class OptionsScreenPage : ScreenPage<SettingsPanel>
{
    protected override void Prepare(SettingsPanel screen) => screen.Object.AddComponent<Loader>();

    protected override void Play(GalleryScript script)
    {
        script.Do("to the end", static () => Screen.settingsList.ScrollTo(Screen.settingsList.Count - 1));
        // Single throws unless exactly one row controller carries this tag.
        script.Click("reset everything", static () => Screen.settingsList.ItemControllers.Single(static row => row.MyItem.Tag == "factory-reset").Object);
        script.Until("the game asks", static () => UIManager.DialogMgr.DialogActive);
    }

    // As the loading screen does.
    private sealed class Loader : Component
    {
        protected override void OnFirstFrame() => Screen.Initialize(true, true);
    }
}
