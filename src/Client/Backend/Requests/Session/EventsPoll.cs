using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Session;

/// <summary>Asks for what has happened. The next poll comes soon, so this one needn't wait long or be noted.</summary>
public sealed class EventsPoll : VorizaRequest
{
    public override string URL => "user/events";

    public override RequestTypes RequestType => RequestTypes.EventsPoll;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    public override double Timeout => PollTimeout;

    public override bool Important => false;

    protected override void HandleResponse(MasterClient client, ServerResponse reply) => client.ProcessVorizaEventMessages(reply.Data["events"]);
}
