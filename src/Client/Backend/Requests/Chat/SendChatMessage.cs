/*
 * The topic goes into the path, the text into the body that ChatRequest builds; a reply changes
 * nothing here.
 */
namespace Zendria.Client.Backend.Requests.Chat;

/// <summary>To everybody who is there.</summary>
public sealed class SendChatMessage(string topic, string message, VorizaRequest.ResponseHandler? handler, object? fwData)
    : ChatRequest(message, handler, fwData)
{
    public override string URL => $"chat/topic/{topic}/send";

    public override RequestTypes RequestType => RequestTypes.SendChatMessage;
}
