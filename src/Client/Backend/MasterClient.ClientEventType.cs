namespace Zendria.Client.Backend;

public sealed partial class MasterClient
{
    /// <summary>What a session reports. The numbers are fixed; some are never raised.</summary>
    public enum ClientEventType
    {
        None = 0,
        Terminating = 1,

        /// <summary>Data: the saved log-in data.</summary>
        SaveLoginInfo = 2,

        RequestAccepted = 3,
        RequestDenied = 4,
        LoginOK = 5,
        LoginFail = 6,

        /// <summary>Data: the list of errors.</summary>
        RegistrationFail = 7,

        RegistrationOK = 8,
        ActiveMatchesReload = 9,

        /// <summary>The own team has changed; with the message "purchase" by a new player.</summary>
        TeamReload = 10,

        ScoreboardReload = 11,

        /// <summary>Message: the sender's id. Data: the chat message.</summary>
        MessageReceived = 12,

        FriendRequestReceived = 13,
        FriendsListReload = 14,
        FriendsListStatusRefresh = 15,
        ConversationReload = 16,
        MatchRequestReceived = 17,
        MatchRequestCanceled = 18,
        MatchRequestAccepted = 19,
        MatchCancelled = 20,
        ChatMessage = 21,
        BuySuccess = 23,
        BuyFail = 24,
        FriendRequestsReload = 25,
        FriendRequestAccepted = 26,
        ConfirmMatch = 27,

        /// <summary>There is a new current match client. Message: the league's id, if it is a league's match.</summary>
        JoinServer = 28,

        MatchRequestsReload = 29,

        /// <summary>Data: the client of a rematch, which waits for the present match to end.</summary>
        EnqueueJoin = 30,

        AbortJoin = 31,
        MatchClientCreated = 32,
        MatchClientDestroyed = 33,
        GotRewards = 34,
        ServerError = 35,
        FriendCameOnline = 36,
        FriendGoneOffline = 37,
        FriendEnteredMatchmaking = 38,
        MatchmakingPermanentFail = 39,
        WalletRefresh = 40,
        PrivateLeaguesRefresh = 41,
        CardPacksInboxRefresh = 42,
        CardSlotsRefresh = 43,
        RuntimeClientOutdated = 44,
        RuntimeAuthFailed = 45,
        GroupChanged = 46,
        StoreLoaded = 47,
        SocialLinked = 48,

        /// <summary>Data: "title" and "message".</summary>
        GroupStatusUpdate = 49,

        RefreshGroup = 50,
        DynamicLinkReceived = 51,

        /// <summary>Message: what the user has to read, wherever he is.</summary>
        News = 52,
    }
}
