/*
 * Sends the user's description together with the log lines and the match's ID, and shows the
 * outcome in a message box. Each way out that ends the report goes through OnCancel, which empties
 * the field and hides the shutter.
 */
namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>Takes down what went wrong in this match, and sends it with the latest log.</summary>
public sealed class ReportPanel : Component
{
    public InputField txtBugDetails { get => Need(field); set; }

    private Shutter MyShutter => field ??= Need(Object.GetComponent<Shutter>());

    public void OnSendReport()
    {
        if (StaticData.netClient is not { LogGetter: { } getLines } client)
        {
            EngineLog.Info("Would send logs, but no LogGetter was registered...");
            OnCancel();
            return;
        }
        // The form stays open here, with its text kept for another try.
        if (StaticData.masterClient is null)
        {
            Tell("REPORT_PROBLEM_FAIL");
            return;
        }
        UIManager.instance?.SendLogReport(txtBugDetails.Text, getLines(), client.MatchID, UIManager.DialogMgr.AwaitReply(LocMan.Get("GENERIC_PLEASE_WAIT_3DOTS"), response =>
        {
            Tell(response.success ? "REPORT_PROBLEM_SUCCESS" : "REPORT_PROBLEM_FAIL");
            // Only a success closes the form; after a failure the text is still there to be sent
            // again.
            if (response.success) OnCancel();
        }));
    }

    /// <summary>Also for the match, when it moves on.</summary>
    public void OnCancel()
    {
        txtBugDetails.ClearText(sound: false);
        MyShutter.Hide();
    }

    private static void Tell(string key) => UIManager.DialogMgr.ShowMessageBox(LocMan.Get(key));
}
