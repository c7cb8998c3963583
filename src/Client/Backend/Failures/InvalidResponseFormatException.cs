/*
 * Reports an unreadable reply; the message points to the raw data.
 */
namespace Zendria.Client.Backend.Failures;

public sealed class InvalidResponseFormatException(VorizaRequest request)
    : RequestFailedException(request, $"Couldn't parse response, check RawData. {Describe(request)}");
