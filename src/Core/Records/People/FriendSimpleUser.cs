namespace Zendria.Core.Records.People;

/// <summary>A friend as the account lists him.</summary>
public sealed class FriendSimpleUser : SimpleUser
{
    public FriendSimpleUser()
    {
    }

    public FriendSimpleUser(SimpleUser user)
    {
        CopyFrom(user);
        ParsedCustomizations = null;
    }

    /// <summary>When the account's user last marked the conversation as seen, in milliseconds since 1970.</summary>
    public long LastMessageCheckTime { get; set; }

    public long LastMessageSendTime { get; set; }
}
