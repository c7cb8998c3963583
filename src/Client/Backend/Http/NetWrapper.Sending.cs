/*
 * Takes requests from submission to their end. On the main thread a call either blocks in Exchange
 * or is dispatched at once and queued; from other threads it is only queued, and
 * UpdateHttpRequests dispatches it later. That pump then calls updateEngineRequest, which finishes
 * an answered request through Judge, hands a broken connection to TakeBreak and an expired attempt
 * to GiveUp. Judge and NoteSilence share s_isSilent, so a run of unanswered requests is logged
 * once.
 */
using Zendria.Client.Backend.Failures;
using Zendria.Core.Records;

namespace Zendria.Client.Backend.Http;

public static partial class NetWrapper
{
    private const int WaitStep = 10;

    /// <summary>Submits a request. Without anybody to tell the end to, the call waits for it: don't do that on the main thread.</summary>
    public static ServerRequest HttpRequest(ServerRequest request)
    {
        if (killingTime) return request;
        var isAwaited = request.responseHandler == null && request.targetQueue == null;
        // The pump runs on this very thread and can't work while it waits, so Exchange polls the
        // transfer itself.
        if (IsOnMainThread && isAwaited) return Exchange(request);
        if (IsOnMainThread) dispatchEngineRequest(request);
        // Needed even after a dispatch, because the pump looks only at requests in this list.
        lock (s_requestQueue) s_requestQueue.Add(request);
        while (isAwaited && request.response == null && !killingTime) Thread.Sleep(WaitStep);
        return request;
    }

    public static ServerRequest HttpRequest(
        string path,
        IReadOnlyDictionary<string, string>? data,
        bool post,
        Queue<ServerRequest>? asyncQueue,
        string accessToken,
        RequestTypes reqType,
        double timeout = ServerRequest.UsualTimeout,
        int autoRetries = 0,
        object? userData = null,
        ResponseHandler? responseHandler = null) =>
        HttpRequest(new ServerRequest(path, data, post, asyncQueue, accessToken, reqType, timeout, autoRetries, userData, responseHandler));

    /// <summary>For a last word: sends at once, whatever the state of the app, and forgets the request.</summary>
    public static void BailoutHttpRequest(string path, IReadOnlyDictionary<string, string>? data, bool post, string accessToken, RequestTypes reqType) =>
        dispatchImmediateEngineRequest(new ServerRequest(path, data, post, null, accessToken, reqType));

    /// <summary>
    /// With MASTER_TX off, Prepare still marks the request as dispatched and gives it a task that
    /// never completes, so only its timeout can end it.
    /// </summary>
    public static void dispatchEngineRequest(ServerRequest request)
    {
        if (killingTime) return;
        request.Prepare();
        if (MASTER_TX) request.Start(Transport);
    }

    /// <summary>Sends what waits in the queue for another token.</summary>
    internal static void Repeat(ServerRequest request, string token)
    {
        request.Renew(token);
        dispatchEngineRequest(request);
    }

    public static void dispatchImmediateEngineRequest(ServerRequest request)
    {
        request.Prepare();
        request.Start(Transport);
    }

    /// <summary>Looks whether the request has come to an end, and tells its owner.</summary>
    public static void updateEngineRequest(ServerRequest request)
    {
        if (killingTime || request.internalReq is not { } transfer) return;
        // With MASTER_RX off, a successful reply falls through to the timeout check, as if it had
        // never come.
        if (transfer.IsCompletedSuccessfully && MASTER_RX) request.Finish(Judge(request, transfer.Result));
        else if (transfer.IsCompleted && !transfer.IsCompletedSuccessfully) TakeBreak(request, NoConnection(request, transfer));
        else if (request.timeout > 0 && request.SinceDispatch.TotalSeconds > request.timeout) GiveUp(request);
        else if (request.IsReconnectDue && MASTER_TX) request.Start(Transport);
    }

    /// <summary>
    /// Neither the request's timeout nor its retries apply here. The loop relies on the transport
    /// to end the task in bounded time.
    /// </summary>
    private static ServerRequest Exchange(ServerRequest request)
    {
        dispatchImmediateEngineRequest(request);
        while (request.internalReq is { IsCompleted: false }) Thread.Sleep(WaitStep);
        if (request.internalReq is { } transfer)
            request.Finish(transfer.IsCompletedSuccessfully ? Judge(request, transfer.Result) : NoConnection(request, transfer));
        return request;
    }

    /// <summary>
    /// Even an error status counts as an answer and ends the silence. A 503 without an error text
    /// gets the code RefusalCode.Faults + 503.
    /// </summary>
    private static ServerResponse Judge(ServerRequest request, ServerResponse response)
    {
        if (s_isSilent) EngineLog.Info("The server answers again.");
        s_isSilent = false;
        if (response.httpStatus >= 400)
        {
            EngineLog.Error($"HTTP error {response.httpStatus} ({request.LogPath})");
            response.statusCode = ServerStatusCode.Fail;
            if (response.firstError.Length == 0) response.firstError = $"Server error [{RefusalCode.Faults + response.httpStatus}]";
        }
        else if (response.firstError.Length == 0 && response.statusCode is ServerStatusCode.Fail or ServerStatusCode.Unknown)
        {
            response.firstError = $"Unknown network error [{RefusalCode.NoConnection}]";
        }
        return response;
    }

    /// <summary>
    /// A cancelled task carries no exception: the log then says "No answer." and the code is
    /// RefusalCode.NoConnection.
    /// </summary>
    private static ServerResponse NoConnection(ServerRequest request, Task transfer)
    {
        NoteSilence($"HTTP error ({request.LogPath}) : {transfer.Exception?.GetBaseException().Message ?? "No answer."}");
        return new ServerResponse
        {
            firstError = BackendFaultException.Find(transfer.Exception)?.Message
                ?? (MASTER_RX ? $"Network connectivity error [{ConnectionFault.CodeOf(transfer.Exception)}]" : $"Server error [{RefusalCode.NoConnection}]"),
            wasNeverSent = ConnectionFault.IsBeforeSending(transfer.Exception),
        };
    }

    /// <summary>
    /// If the request accepts the break, updateEngineRequest reconnects it after more than a
    /// second. The dispatch time stays, so the timeout covers the broken connection, the pause and
    /// the new one together.
    /// </summary>
    private static void TakeBreak(ServerRequest request, ServerResponse failure)
    {
        if (!request.TakeBreak(failure)) request.Finish(failure);
    }

    private static void GiveUp(ServerRequest request)
    {
        // An earlier connection may have brought the request all the same: nobody may call it unsent.
        var failure = new ServerResponse { firstError = request.BreakText is { Length: > 0 } text ? text : $"Network timeout [{RefusalCode.TimedOut}]", timedOut = true };
        // Each retry gets a fresh time limit: with a timeout of 10 and 2 retries, the request ends
        // after three attempts and about 30 seconds. The failure is built beforehand because the
        // new dispatch clears BreakText.
        if (request.TakeRetry())
        {
            request.Setback?.Invoke(failure);
            dispatchEngineRequest(request);
            return;
        }
        // Must precede Finish: if the handler throws a RequestFailedException, UpdateHttpRequests
        // swallows it only while s_isSilent is set.
        NoteSilence($"HTTP error ({request.LogPath} | {request.type}) : Timed out, milis = {request.SinceDispatch.TotalMilliseconds:0}");
        request.Finish(failure);
    }

    private static void NoteSilence(string problem)
    {
        if (!s_isSilent) EngineLog.Error(problem);
        s_isSilent = true;
    }
}
