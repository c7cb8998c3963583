/*
 * Records a match request between two users, with an approval flag and time for each side. Nothing
 * here acts on the approvals; the class only stores them.
 */
using Zendria.Core.Records.People;

namespace Zendria.Core.Records.Matches;

/// <summary>One friend asks another for a match. Both have to approve it.</summary>
public sealed class VorizaMatchRequest
{
    public string SenderId { get; set; } = null!;
    public bool SenderApproved { get; set; }
    /// <summary>
    /// Can't be null and reads as DateTime.MinValue until it is set, so SenderApproved has to tell
    /// whether there is an approval.
    /// </summary>
    public DateTime SenderApproveTime { get; set; }
    public string ReceiverId { get; set; } = null!;
    public string ReceiverUser { get; set; } = null!;
    public string SenderUser { get; set; } = null!;
    public SimpleUser? SimpleSenderUser { get; set; }
    public SimpleUser? SimpleReceiverUser { get; set; }
    public bool ReceiverApproved { get; set; }
    public DateTime ReceiverApproveTime { get; set; }
    public DateTime CreatedAt { get; set; }
    public string MatchId { get; set; } = null!;
}
