/*
 * Passes on the caller's message unchanged, without describing the request.
 */
namespace Zendria.Client.Backend.Failures;

public sealed class NetworkErrorException(VorizaRequest request, string message) : RequestFailedException(request, message);
