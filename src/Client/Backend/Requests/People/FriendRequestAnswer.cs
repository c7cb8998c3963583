namespace Zendria.Client.Backend.Requests.People;

/// <summary>What becomes of a friend request that one user has sent to another.</summary>
public abstract class FriendRequestAnswer(string path, string senderID, string receiverID, VorizaRequest.ResponseHandler? handler, object? fwData)
    : AwaitedRequest(handler, fwData)
{
    public override string URL =>
        $"user/friends/{path}?senderId={Uri.EscapeDataString(SenderID)}&receiverId={Uri.EscapeDataString(ReceiverID)}";

    public override bool IsOnce => true;

    protected string SenderID => senderID;

    protected string ReceiverID => receiverID;
}
