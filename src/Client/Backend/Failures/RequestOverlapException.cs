/*
 * Derives from Exception directly, so a catch of RequestFailedException lets it through.
 */
namespace Zendria.Client.Backend.Failures;

public sealed class RequestOverlapException(VorizaRequest request)
    : Exception($"New {request.RequestType} request made, while existing is not finished yet.")
{
    public VorizaRequest OffendingRequest { get; } = request;
}
