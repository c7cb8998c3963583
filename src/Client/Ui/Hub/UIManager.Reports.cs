using Zendria.Client.Backend;
using Zendria.Client.Backend.Requests.Session;

namespace Zendria.Client.Ui;

// What users report themselves, and what the game reports about them.
public sealed partial class UIManager
{
    private const int LongestLog = 15000;

    /// <summary>Sends a complaint, with the log of this run and the last one.</summary>
    /// <param name="message">The user's words.</param>
    /// <param name="logs">Lines, the newest last.</param>
    /// <param name="matchID">Of the match that it is about.</param>
    /// <param name="handler">Hears the backend's answer; without a session nothing is sent.</param>
    /// <param name="fwdData">For the handler.</param>
    public void SendLogReport(string message, IReadOnlyList<string> logs, string? matchID, VorizaRequest.ResponseHandler? handler, object? fwdData = null) =>
        StaticData.masterClient?.Submit(new SendReport(message, Describe(logs, matchID), GetLogFromFile(1, LongestLog), handler, fwdData));

    /// <summary>The end of a run's log.</summary>
    /// <param name="indexFromLast">0 for this run, 1 for the one before.</param>
    /// <param name="maxChars">Older text is left out.</param>
    /// <returns>Nothing when there is no such run, or its log can't be read.</returns>
    public string GetLogFromFile(int indexFromLast, int maxChars) => LogCapture.ReadRun(App.Platform.DataFolder, indexFromLast, maxChars);

    /// <summary>Reports how long the user was on which screen since the last report.</summary>
    public void PushTabUsageData()
    {
        if (StaticData.masterClient is not { } session) return;
        var report = SignedReport.By(session);
        foreach (var (tab, seconds) in _panelTime) report[$"tab.{tab}"] = seconds;
        Qovlytics.Log(QAEv.UIPanelUsage, report);
        _panelTime.Clear();
    }

    /// <summary>One line for each of the newest entries, after the match, the build and the platform.</summary>
    private static string Describe(IReadOnlyList<string> logs, string? matchID) => string.Join(
        '\n', [.. matchID is null ? (string[])[] : [matchID], $"{BuildID}", Platform, .. LogTail.TakeNewest(logs, LongestLog)]);

    private void ServerErrorDialogHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (result == DialogManager.DialogResult.OK) App.Platform.Clipboard.Text = $"Server error: {forwardedData}";
    }
}
