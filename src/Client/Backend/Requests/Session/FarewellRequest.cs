using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Session;

/// <summary>Nobody waits long for the answer to a farewell.</summary>
public abstract class FarewellRequest : VorizaRequest
{
    public override OverlapMode Overlapping => OverlapMode.Discard;

    public override double Timeout => 1;

    protected override void HandleResponse(MasterClient client, ServerResponse reply) => client.LeaveResponded = true;
}
