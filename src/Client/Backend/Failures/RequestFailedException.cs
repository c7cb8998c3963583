/*
 * Base for failures of one request, whose details it copies when constructed, so that a handler
 * can read them without the request.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Failures;

public class RequestFailedException(VorizaRequest request, string message, Exception? innerException = null) : Exception(message, innerException)
{
    public string URL { get; } = request.URL;

    public string Method { get; } = request.Method.ToString();

    /// <summary>May hold a password: never log it.</summary>
    public IReadOnlyDictionary<string, string>? RequestData { get; } = request.RequestData;

    public string RequestType { get; } = request.RequestType.ToString();

    /// <summary>
    /// For messages: a URL ending in "update-token/abc" appears as "update-token/...".
    /// </summary>
    protected static string Describe(VorizaRequest request) => $"({request.RequestType}, {SecretPath.Cut(request.URL)})";
}
