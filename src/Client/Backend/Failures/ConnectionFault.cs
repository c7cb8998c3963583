using Zendria.Core.Records;

namespace Zendria.Client.Backend.Failures;

/// <summary>Why there is no answer from a server: the codes in error texts.</summary>
internal static class ConnectionFault
{
    public const int NoConnection = RefusalCode.Faults + 1;
    public const int TimedOut = RefusalCode.Faults + 2;
    public const int UnknownName = RefusalCode.Faults + 3;

    /// <summary>The server can't prove by its certificate who it is.</summary>
    public const int NotTrusted = RefusalCode.Faults + 4;

    /// <summary>Somebody else answers at this address.</summary>
    public const int NoServer = RefusalCode.Faults + 5;

    /// <summary>The server has answered, but this game can't make sense of it.</summary>
    public const int Unreadable = RefusalCode.Faults + 6;

    /// <param name="failure">Of the task that has waited for the answer.</param>
    public static int CodeOf(AggregateException? failure) =>
        BackendFaultException.Find(failure) is { } backend ? RefusalCode.Of(backend.Fault) : ErrorOf(failure) switch
        {
            HttpRequestError.NameResolutionError => UnknownName,
            HttpRequestError.SecureConnectionError => NotTrusted,
            _ => NoConnection,
        };

    /// <summary>The request has never left: whatever it asks for wasn't done.</summary>
    public static bool IsBeforeSending(AggregateException? failure) => BackendFaultException.Find(failure) is { } backend
        ? backend.Fault != BackendFault.Interrupted
        : ErrorOf(failure) is HttpRequestError.NameResolutionError or HttpRequestError.SecureConnectionError or HttpRequestError.ConnectionError;

    private static HttpRequestError? ErrorOf(AggregateException? failure) => (failure?.InnerException as HttpRequestException)?.HttpRequestError;
}
