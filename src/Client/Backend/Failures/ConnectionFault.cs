using Zendria.Core.Records;

namespace Zendria.Client.Backend.Failures;

/// <summary>Why there is no answer from a server.</summary>
internal static class ConnectionFault
{
    /// <param name="failure">Of the task that has waited for the answer.</param>
    public static int CodeOf(AggregateException? failure) =>
        BackendFaultException.Find(failure) is { } backend ? RefusalCode.Of(backend.Fault) : ErrorOf(failure) switch
        {
            HttpRequestError.NameResolutionError => RefusalCode.UnknownName,
            HttpRequestError.SecureConnectionError => RefusalCode.NotTrusted,
            _ => RefusalCode.NoConnection,
        };

    /// <summary>The request has never left: whatever it asks for wasn't done.</summary>
    public static bool IsBeforeSending(AggregateException? failure) => BackendFaultException.Find(failure) is { } backend
        ? backend.Fault != BackendFault.Interrupted
        : ErrorOf(failure) is HttpRequestError.NameResolutionError or HttpRequestError.SecureConnectionError or HttpRequestError.ConnectionError;

    private static HttpRequestError? ErrorOf(AggregateException? failure) => (failure?.InnerException as HttpRequestException)?.HttpRequestError;
}
