using Zendria.Core.Customization;
using Zendria.Core.Records.People;

namespace Zendria.Client.Metagame;

public sealed partial class FriendsList
{
    /// <summary>His summary stands in the profiles before he becomes a friend.</summary>
    public sealed class Friend(UserProfiles profiles, string id) : Keyable
    {
        private DateTime _lastMessageCheck = DateTime.UnixEpoch;
        private CustomizationInstance? _customization;

        public string UserID { get; } = id;
        public string DictionaryKey => UserID;
        public SimpleUser SimpleAccount => profiles[UserID];

        /// <summary>The name that everybody sees.</summary>
        public string Username => SimpleAccount.Name;

        public bool IsOnline { get; private set; }

        /// <summary>He waits for an answer to his match request.</summary>
        public bool IncomingMatchRequest { get; set; }

        /// <summary>He hasn't answered the user's match request yet.</summary>
        public bool OutgoingMatchRequest { get; set; }

        public List<VorizaChatMessage> Conversation { get; } = [];
        public bool ConversationLoaded { get; set; }

        /// <summary>What is on its way to him.</summary>
        public List<VorizaChatMessage> Sending { get; } = [];

        /// <summary>The backend's time when something was last said.</summary>
        internal DateTime LastWord { get; set; }

        /// <summary>What the user has written to him, and nobody could take: his field offers it again, one after the other.</summary>
        public Queue<string> Unsent { get; } = [];

        /// <summary>Only seeing can be set. The user's own words are no news to him, whatever the server's clock says.</summary>
        public bool ConversationSeen
        {
            get => !ConversationLoaded || Conversation is not [.., var last] || last.SenderId != UserID || last.SendTime <= _lastMessageCheck;
            set => _lastMessageCheck = value ? Moment : _lastMessageCheck;
        }

        /// <summary>Now, but not before his last message: the server's clock may be some seconds ahead of ours.</summary>
        public DateTime Moment => Conversation.Select(static message => message.SendTime).Append(CoreClock.UtcNow).Max();

        /// <summary>The look of his team; none when he has no readable one.</summary>
        public CustomizationInstance? Customization => _customization ??= SimpleAccount.ParsedCustomizations;

        internal void Refresh(FriendSimpleUser user)
        {
            IsOnline = user.Online;
            _customization = user.ParsedCustomizations ?? _customization;
            _lastMessageCheck = DateTime.UnixEpoch.AddMilliseconds(user.LastMessageCheckTime);
        }
    }
}
