/*
 * Lays out the settings screen: a frame, the button for replays and below it the card with the
 * list. SettingsPanel fills the list and handles the buttons.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Settings;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Options;

internal sealed class SettingsView
{
    public readonly ScreenFrame Frame;
    public readonly CustomButton Replays;
    public readonly SettingsList List;

    public SettingsView(SceneObject screen)
    {
        Frame = screen.AddFrame(LocMan.Get("SETTINGS_TITLE")).Widen();
        var rows = Frame.Body.AddStack("Rows", gap: 18, margin: 0);
        Replays = rows.AddCustomButton("Replays", LocMan.Get("SETTINGS_BTN_REPLAYS"), Theme.Buttons.Special, icon: IconSet.Replay).Tall(104);
        // Keeps the button to one column's width, though the frame is widened for a list of two.
        Replays.Object.Rect.MostWidth = ScreenFrame.ColumnWidth;
        List = rows.AddPanel("Card", Theme.Panels.Ribbon).Object.AddSettingsList("Settings").Fill(18, 26, 18, 18);
        (List.fitsColumns, List.leastWidth) = (true, 620);
    }
}
