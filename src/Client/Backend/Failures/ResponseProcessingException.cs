/*
 * Tells of a failure while processing a reply, either in the caller's words or wrapped around the
 * exception behind it.
 */
namespace Zendria.Client.Backend.Failures;

public sealed class ResponseProcessingException : RequestFailedException
{
    public ResponseProcessingException(VorizaRequest request, string message) : base(request, message)
    {
    }

    public ResponseProcessingException(VorizaRequest request, Exception innerException)
        : base(request, $"{request.RequestType} response processing failed.", innerException)
    {
    }
}
