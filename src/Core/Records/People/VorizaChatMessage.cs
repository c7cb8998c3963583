namespace Zendria.Core.Records.People;

public sealed class VorizaChatMessage
{
    public string ConversationId { get; set; } = null!;
    public string SenderId { get; set; } = null!;
    public DateTime SendTime { get; set; }
    public ChatMessageType MessageType { get; set; }
    public string Message { get; set; } = null!;
}
