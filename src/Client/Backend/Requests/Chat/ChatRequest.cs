using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Chat;

/// <summary>Something that the user says. Whoever hears it is told by an event.</summary>
public abstract class ChatRequest : VorizaRequest
{
    protected ChatRequest(string message, ResponseHandler? handler, object? fwData) : base(handler, fwData) =>
        RequestData = new() { ["message"] = message, ["type"] = "0" };

    public override bool IsOnce => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
    }
}
