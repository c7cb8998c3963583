namespace Zendria.Client.Backend.Http;

/// <summary>Carries one call to a server and its answer back. A test puts its own in the place of the network.</summary>
public interface IHttpTransport
{
    /// <summary>
    /// Returns at once. The task ends with the answer, whatever its status, or fails when there is none; some calls
    /// have no limit of their own, so it must end in bounded time.
    /// </summary>
    Task<HttpReply> Send(HttpCall call, CancellationToken aborted);
}
