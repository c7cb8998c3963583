/*
 * Reports an expired time limit, formatted invariantly: 2.5 never turns into 2,5.
 */
namespace Zendria.Client.Backend.Failures;

public sealed class ResponseTimedOutException(VorizaRequest request)
    : RequestFailedException(request, FormattableString.Invariant($"Request timed out (took >{request.Timeout} seconds)  {Describe(request)}"));
