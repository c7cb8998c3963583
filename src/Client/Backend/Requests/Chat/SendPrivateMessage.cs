namespace Zendria.Client.Backend.Requests.Chat;

public sealed class SendPrivateMessage : ChatRequest
{
    public SendPrivateMessage(string userID, string message, ResponseHandler? handler, object? fwData) : base(message, handler, fwData) =>
        RequestData!["user_id"] = userID;

    public override string URL => "chat/send-message";

    public override RequestTypes RequestType => RequestTypes.SendPrivateMessage;
}
