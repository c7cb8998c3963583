/*
 * Builds the options panel of a match: a settings list, Cancel and OK, and a hidden shutter that
 * is handed to the match as optionsShutter. The AddComponent callback gives InGameOptions its
 * parts and subscribes it to the list and the shutter; the buttons follow, as they need the
 * finished component for their handlers.
 */
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Settings;

namespace Zendria.Client.MatchScene.Control.Hud;

internal static class OptionsLayout
{
    private const float MostWidth = 1640, Edge = 34;

    public static void Build(SceneObject panels, MatchDirector match)
    {
        var panel = panels.AddPanel("Options", Theme.Panels.Ribbon).Object;
        panel.Rect.MostWidth = MostWidth;
        panel.WhenTurned(isWide =>
        {
            // Wide windows are filled up to 34 from each edge, but never beyond MostWidth.
            if (isWide) panel.Rect.Stretch(Edge, Edge, Edge, Edge);
            else panel.Centered(Anchor.Center, 0, 0, 690, 1130);
        });
        var options = panel.AddComponent<InGameOptions>(options =>
        {
            // The 146 at the bottom keep the list clear of the buttons, which reach up to 32 + 92
            // = 124.
            options.settingsList = panel.AddSettingsList("Settings").Fill(18, 146, 18, 18);
            (options.settingsList.fitsColumns, options.settingsList.leastWidth) = (true, 620);
            options.scrollView = options.settingsList.Object.GetComponent<ScrollView>()!;
            options.settingsList.itemsCreated += options.OnItemsCreated;
            options.myShutter = panel.AddHiddenShutter();
            options.myShutter.startedShowing += options.OnPrepareToShow;
        });
        panel.AddCustomButton("Cancel", LocMan.Get("DLG_CANCEL"), Theme.Buttons.Danger, options.OnCancel).At(Anchor.Bottom, -161, 32, 296, 92);
        panel.AddCustomButton("OK", LocMan.Get("DLG_OK"), Theme.Buttons.Play, options.OnOK).At(Anchor.Bottom, 161, 32, 296, 92);
        match.optionsShutter = options.myShutter;
    }
}
