using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Session;

/// <summary>Nobody waits long for the answer to a farewell.</summary>
/// <param name="path">Below the user's.</param>
/// <param name="heard">As a poll says it, or the next start would tell the last news again.</param>
public abstract class FarewellRequest(string path, string heard) : VorizaRequest
{
    public override string URL => $"user/{path}?{heard}";

    public override OverlapMode Overlapping => OverlapMode.Discard;

    public override double Timeout => 1;

    public override int Retries => 0;

    protected override void HandleResponse(MasterClient client, ServerResponse reply) => client.LeaveResponded = true;
}
