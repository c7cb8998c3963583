/*
 * Puts the server's first error ahead of the request's description.
 */
namespace Zendria.Client.Backend.Failures;

public sealed class ServerErrorException(VorizaRequest request, string firstError)
    : RequestFailedException(request, $"Server error: {firstError} {Describe(request)}");
