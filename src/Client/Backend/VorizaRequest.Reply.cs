/*
 * Routes a finished reply to the request's handlers and then to its caller. PutResponse is the way
 * in: a valid reply goes through Handle, which picks HandleResponse or HandleError and logs what
 * they throw, while any other goes to HandleError alone. Both ways come to Tell after the
 * handlers, because these set the ResponseData that it passes on.
 */
using System.Runtime.ExceptionServices;
using Zendria.Client.Backend.Failures;
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;

namespace Zendria.Client.Backend;

public abstract partial class VorizaRequest
{
    /// <summary>Takes the reply, once. What leaves here is a failure of the connection that somebody should see.</summary>
    public void PutResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.Valid)
        {
            Tell(reply, success: Handle(client, reply));
            return;
        }
        // Or the user pays twice.
        if (ChangesPossessions && !reply.wasNeverSent) AdmitDoubt(reply);
        // Held back so that the reload and the caller's handler still get their turn, then thrown
        // again with its stack trace. The inherited HandleError always throws, so Explain is
        // reached only for requests that override it.
        var failure = Try(() => HandleError(client, reply));
        if (ChangesPossessions) client.ReloadPossessions();
        Tell(reply, success: false);
        if (failure != null) ExceptionDispatchInfo.Throw(failure);
        if (Important) throw Explain(client, reply);
    }

    /// <summary>Only the answer may be lost: whoever does it again at once may do it twice.</summary>
    protected static void AdmitDoubt(ServerResponse reply) =>
        reply.firstError = $"Nobody knows whether this was done. [{RefusalCode.Of(BackendFault.Interrupted)}]";

    private bool Handle(MasterClient client, ServerResponse reply)
    {
        var successful = reply.Successful;
        var failure = Try(() => (successful ? (Action<MasterClient, ServerResponse>)HandleResponse : HandleError)(client, reply));
        if (failure == null) return successful;
        client.LogError($"REQ {RequestType} threw {failure}");
        var serversText = reply.firstError;
        // HandleError sees the exception's message, and the caller gets the server's text back if
        // there was one. With "full" from the server and "x" thrown, HandleError reads "full" as
        // replaced by "x", but Tell passes on "full"; with no server text, both get "x".
        reply.firstError = failure.Message;
        if (Try(() => HandleError(client, reply)) is { } second)
            client.LogError($"REQ {RequestType} error handler threw {second}");
        if (serversText.Length > 0) reply.firstError = serversText;
        return false;
    }

    private void Tell(ServerResponse reply, bool success) =>
        handler?.Invoke(new Response(reply.RequestID, success, LocMan.Translate(reply.firstError), ResponseData, fwData));

    private Exception Explain(MasterClient client, ServerResponse reply)
    {
        foreach (var (name, text) in reply.Errors)
        {
            // Only the first such entry raises an event.
            if (name != "log-num") continue;
            client.InvokeEvent(this, new(MasterClient.ClientEventType.ServerError, text));
            break;
        }
        // An answer that did arrive is told apart by whether it has text, a missing one by whether
        // time ran out.
        if (reply.realResponse) return reply.RawText.Length > 0 ? new InvalidResponseFormatException(this) : new EmptyResponseException(this);
        return reply.timedOut ? new ResponseTimedOutException(this) : new NetworkErrorException(this, "Couldn't reach server.");
    }

    private static Exception? Try(Action action)
    {
        try
        {
            action();
            return null;
        }
        catch (Exception failure)
        {
            return failure;
        }
    }
}
