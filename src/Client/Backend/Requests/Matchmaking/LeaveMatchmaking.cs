using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Matchmaking;

public sealed class LeaveMatchmaking : VorizaRequest
{
    public override string URL => "game/cancel-find-match";

    public override RequestTypes RequestType => RequestTypes.LeaveMatchmaking;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    public override double Timeout => 3;

    /// <summary>Somebody may have been found, who waits until it has come.</summary>
    public override int Retries => 9;

    public override bool IsPatient => true;

    /// <summary>One that comes a second time must not end the next search.</summary>
    public override bool IsOnce => true;

    public override bool Important => false;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
    }
}
