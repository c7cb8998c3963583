/*
 * Reports an empty reply, naming the request's type and shortened URL.
 */
namespace Zendria.Client.Backend.Failures;

public sealed class EmptyResponseException(VorizaRequest request)
    : RequestFailedException(request, $"Empty response from server {Describe(request)}");
