/*
 * Posts a user's complaint with the current and the previous log in one form, and notes the
 * success in the log of the current match, if there is one.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Session;

/// <summary>What a user has to complain about, with the game's log.</summary>
public sealed class SendReport : VorizaRequest
{
    public SendReport(string bugInfo, string currentLog, string previousLog, ResponseHandler? handler, object? fwData) : base(handler, fwData)
    {
        RequestData = new() { ["bugInfo"] = bugInfo, ["currentLog"] = currentLog, ["previousLog"] = previousLog };
        EngineLog.Info($"SendReport data length: {bugInfo.Length + currentLog.Length + previousLog.Length}");
    }

    public override string URL => "instrumentation/send-logs";

    public override RequestTypes RequestType => RequestTypes.SendReport;

    /// <summary>
    /// ChangesPossessions is false here, so the inherited value would be false too, and a repeated
    /// report could be filed twice.
    /// </summary>
    public override bool IsOnce => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply) => client.CurrentMatchClient?.Log("Logs sent!");
}
