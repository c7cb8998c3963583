/*
 * Holds one chat message between users, with its conversation, sender, time and kind. The setter
 * of the text takes any length, so Longest has to be applied by whoever fills it.
 */
namespace Zendria.Core.Records.People;

public sealed class VorizaChatMessage
{
    /// <summary>In characters, for all messages between users.</summary>
    public const int Longest = 500;

    public string ConversationId { get; set; } = null!;
    public string SenderId { get; set; } = null!;
    public DateTime SendTime { get; set; }
    public ChatMessageType MessageType { get; set; }
    public string Message { get; set; } = null!;
}
