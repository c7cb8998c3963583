using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Matchmaking;

/// <summary>One call for three answers to a match request: by what is said, and by who says it.</summary>
public abstract class MatchRequestAnswer : AwaitedRequest
{
    protected MatchRequestAnswer(string senderID, string receiverID, bool response, ResponseHandler? handler, object? fwData) : base(handler, fwData)
    {
        (SenderID, ReceiverID) = (senderID, receiverID);
        RequestData = new() { ["senderId"] = senderID, ["receiverId"] = receiverID, ["response"] = response ? "true" : "false" };
    }

    /// <summary>Spelled so.</summary>
    public override string URL => "game/responde-to-match-request";

    public override double Timeout => PollTimeout;

    public override bool IsOnce => true;

    protected string SenderID { get; }

    protected string ReceiverID { get; }

    /// <summary>The other side has taken the request back meanwhile.</summary>
    protected bool IsTooLate(MasterClient client, ServerResponse reply)
    {
        if (reply.statusCode != ServerStatusCode.Wait) return false;
        client.RequestMatchRequestsReload();
        Deny(client, reply);
        return true;
    }
}
