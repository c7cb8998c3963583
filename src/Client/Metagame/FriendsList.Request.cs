using Zendria.Client.MatchNetwork;
using Zendria.Core.Records.People;

namespace Zendria.Client.Metagame;

public sealed partial class FriendsList
{
    /// <summary>A friend request that waits for its answer.</summary>
    public sealed class Request(SimpleUser sender, SimpleUser receiver) : TimestampedEvent
    {
        public SimpleUser Sender { get; } = sender;
        public SimpleUser Receiver { get; } = receiver;
    }
}
