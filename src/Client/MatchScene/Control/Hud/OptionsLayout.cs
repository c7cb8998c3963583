using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Settings;

namespace Zendria.Client.MatchScene.Control.Hud;

internal static class OptionsLayout
{
    public static void Build(SceneObject panels, DoZiriVadeded match)
    {
        var panel = panels.AddPanel("Options", Theme.Panels.Ribbon).Centered(Anchor.Center, 0, 0, 690, 1130).Object;
        var options = panel.AddComponent<InGameOptions>(options =>
        {
            options.settingsList = panel.AddSettingsList("Settings").Fill(18, 146, 18, 18);
            options.scrollView = options.settingsList.Object.GetComponent<ScrollView>()!;
            options.settingsList.itemsCreated += options.OnItemsCreated;
            options.myShutter = panel.AddHiddenShutter();
            options.myShutter.startedShowing += options.OnPrepareToShow;
        });
        panel.AddCustomButton("Cancel", LocMan.Get("DLG_CANCEL"), Theme.Buttons.Danger, options.OnCancel).At(Anchor.BottomLeft, 36, 32, 296, 92);
        panel.AddCustomButton("OK", LocMan.Get("DLG_OK"), Theme.Buttons.Play, options.OnOK).At(Anchor.BottomRight, -36, 32, 296, 92);
        match.optionsShutter = options.myShutter;
    }
}
