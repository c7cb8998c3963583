using Zendria.Core.Records.People;

namespace Zendria.Core.Records;

/// <summary>What a <see cref="VorizaMessage"/> tells. Its sender is who has done it.</summary>
public static class MessageTypes
{
    public const string FriendRequest = "new-friend-request";
    public const string FriendRequestConfirmed = "friend-request-confirmed";
    public const string FriendRemoved = "friend-removed";

    public const string MatchRequest = "match-request";
    public const string MatchRequestApproved = "approve-match-request";
    public const string MatchRequestCanceled = "match-request-canceled";

    /// <summary>Of a match's id: the reader's game goes there at once.</summary>
    public const string JoinMatch = "join-match";

    public const string PrivateMessage = "new-message";

    /// <summary>Of what is said in the room for all, whose name it is, too.</summary>
    public const string GlobalChat = "chat-global";

    /// <summary>Of a text that its reader has to confirm.</summary>
    public const string News = "news";

    /// <summary>Of a text about the season or a league. It may have brought money.</summary>
    public const string GroupStatusUpdate = "group-status-update";

    // These are for the client of the running match.
    public const string MatchText = "M_match-message-text";
    public const string MatchEmote = "M_match-message-emote";
    public const string MatchEvent = "M_match-event";
}
