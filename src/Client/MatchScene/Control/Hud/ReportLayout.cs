/*
 * Builds the form for reporting a problem: a shade, and on it a card with a text field, Cancel and
 * Send. The shutter and ReportPanel both belong to the cover, because ReportPanel looks for its
 * shutter on its own object. The match gets the same shutter as reportShutter.
 */
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.MatchScene.Control.Hud;

internal static class ReportLayout
{
    public static void Build(SceneObject panels, MatchDirector match)
    {
        var cover = panels.AddGroup("Report");
        cover.AddCatcher("Shade").Color = Theme.Colors.Night.WithAlpha(0.55f);
        // High up, where no phone's keyboard covers it.
        var box = cover.AddPanel("Card", Theme.Panels.Card).Centered(Anchor.Center, 0, 130, 620, 350).Object;
        box.AddLabel("Title", LocMan.Get("SETTINGS_REPORT_BUG_TITLE"), Theme.Texts.CardTitle).Row(24, 64, 36, 36);
        var report = cover.AddComponent<ReportPanel>(report =>
        {
            report.txtBugDetails = box.AddInputField("Details", "").Row(102, 84, 36, 36);
            report.txtBugDetails.KeepsText = true;
            report.txtBugDetails.TextChanged += static _ => UIManager.instance?.OnType();
            match.reportShutter = cover.AddHiddenShutter(box);
        });
        // The buttons come after AddComponent, since they bind to methods of the component that it
        // returns.
        box.AddCustomButton("Cancel", LocMan.Get("DLG_CANCEL"), Theme.Buttons.Danger, report.OnCancel).At(Anchor.BottomLeft, 36, 36, 262, 96);
        box.AddCustomButton("Send", LocMan.Get("SETTINGS_REPORT_BUG_SEND"), Theme.Buttons.Play, report.OnSendReport).At(Anchor.BottomRight, -36, 36, 262, 96);
    }
}
