using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Session;

/// <summary>Asks for what has happened. The next poll comes soon, so this one needn't wait long or be noted.</summary>
/// <param name="heard">What has arrived: the backend tells all that came later, however often its answer got lost.</param>
public sealed class EventsPoll(string heard) : VorizaRequest
{
    public override string URL => $"user/events?{heard}";

    public override RequestTypes RequestType => RequestTypes.EventsPoll;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    public override double Timeout => PollTimeout;

    public override int Retries => 0;

    public override bool Important => false;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        // A server of an earlier version numbers none.
        client.LastKeptEvent = (long?)reply.Data["last"] ?? 0;
        client.ProcessVorizaEventMessages(reply.Data["events"]);
        if (reply.Data["more"]?.BoolValue() == true) client.AskForEvents();
    }
}
