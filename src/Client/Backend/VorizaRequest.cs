using Zendria.Client.Backend.Failures;
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend;

/// <summary>A call to the backend: its shape, and what its reply does to the session. Submitted once, never reused.</summary>
public abstract partial class VorizaRequest(VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
{
    /// <summary>Path below the server's API, with its query.</summary>
    public abstract string URL { get; }

    public abstract RequestTypes RequestType { get; }

    /// <summary>A request with a form is posted. One that is posted without says so.</summary>
    public virtual HttpMethod Method => RequestData == null ? HttpMethod.GET : HttpMethod.POST;

    /// <summary>For what is asked again and again. A slow line may take three seconds: whoever gives up earlier never learns anything.</summary>
    protected const double PollTimeout = 5;

    public virtual OverlapMode Overlapping => OverlapMode.Sequential;

    /// <summary>Seconds; none at zero. Then it isn't repeated, either.</summary>
    public virtual double Timeout => 10;

    /// <summary>How often it is sent again when no answer came in time. Whatever is asked again anyway needs none.</summary>
    public virtual int Retries => 2;

    /// <summary>It has a name by which the backend knows it again, and does it once, however often and however late it comes.</summary>
    public virtual bool IsOnce => ChangesPossessions;

    internal string Name { get; } = $"{Random.Shared.NextInt64():x}";

    /// <summary>Others depend on it, so it also waits for a connection. Otherwise the user learns at once that nothing could be sent.</summary>
    public virtual bool IsPatient => false;

    /// <summary>Its reply is logged, and a failing connection is an exception.</summary>
    public virtual bool Important => true;

    public virtual bool MatchRelated => false;

    /// <summary>Changes what the user has. Without an answer nobody knows whether that has happened, so he is told anew.</summary>
    public virtual bool ChangesPossessions => false;

    public Dictionary<string, string>? RequestData { get; protected init; }

    public ServerRequest? SvRequest { get; set; }

    /// <summary>For the caller, set by the handler of the reply.</summary>
    protected object? ResponseData { get; set; }

    /// <summary>The server has done what was asked, or says that it is pending.</summary>
    protected abstract void HandleResponse(MasterClient client, ServerResponse reply);

    /// <summary>The reply's <see cref="ServerResponse.firstError"/> tells why.</summary>
    protected virtual void HandleError(MasterClient client, ServerResponse reply) =>
        throw new ServerErrorException(this, reply.firstError);

    /// <summary>Tells the screens that the request was granted, by its type's name unless there is more to say.</summary>
    protected void Accept(MasterClient client, ServerResponse reply, string? message = null) =>
        client.InvokeEvent(this, new(MasterClient.ClientEventType.RequestAccepted, message ?? $"{RequestType}", reply.RequestID));

    /// <summary>What most requests do with an error that a screen waits for.</summary>
    protected void Deny(MasterClient client, ServerResponse reply, string? message = null)
    {
        client.LogError($"{RequestType} request failed : {message ?? reply.firstError}");
        client.InvokeEvent(this, new(MasterClient.ClientEventType.RequestDenied, message ?? LocMan.Translate(reply.firstError), reply.RequestID));
    }
}
