using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend;

/// <summary>A request for whose outcome a screen waits: an error is a denial.</summary>
public abstract class AwaitedRequest(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) : VorizaRequest(handler, fwData)
{
    protected override void HandleError(MasterClient client, ServerResponse reply) => Deny(client, reply);
}
