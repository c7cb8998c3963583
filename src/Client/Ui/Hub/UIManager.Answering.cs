/*
 * Turns session events into banners, message boxes and log entries. HandleMasterClientEvent offers
 * each event to the invitations first, then picks a reaction by type and passes the event on to
 * HandleMatchEvent. Brief news about people goes to notificationMgr, while whatever needs a
 * decision goes to dlgMgr. ShowNews works apart from this, taking its texts from the session's
 * list of unread news.
 */
using Zendria.Client.Backend;
using Zendria.Core.Records.People;
using static Zendria.Client.Backend.MasterClient.ClientEventType;

namespace Zendria.Client.Ui;

// What the hub does about an event that no screen has kept to itself.
public sealed partial class UIManager
{
    /// <summary>
    /// The result is false on every path, so the hub never claims an event. Payloads are cast with
    /// "as": one of the wrong type arrives as null, which the chat, group and friend methods below
    /// tolerate.
    /// </summary>
    public bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        // An event that the invitations take gets no reaction below and doesn't reach
        // HandleMatchEvent either.
        if (StaticData.Invitations.Take(args)) return false;
        switch (args.type)
        {
            // Needs its full name: the bare SaveLoginInfo would mean the method, since members of
            // the class win over static imports.
            case MasterClient.ClientEventType.SaveLoginInfo: SaveLoginInfo(args.data as IReadOnlyDictionary<string, string>); break;
            case RequestAccepted or RequestDenied: TellOutcome(args.requestID, args.type == RequestAccepted); break;
            case MessageReceived: ShowChatMessage(args.data as VorizaChatMessage); break;
            case FriendRequestReceived: TellAbout(args.data, "USER_NOTIFY_SENT_FRIEND_REQUEST", notificationMgr.iconInvite, OnFriendRequestNotificationClick); break;
            case FriendRequestAccepted: TellAbout(args.data, "USER_NOTIFY_ACCEPTED_FRIEND_REQUEST", notificationMgr.iconInvite); break;
            // Nobody looks, and hours of it would then hold up what matters. The list of friends says who is there.
            case FriendCameOnline or FriendGoneOffline when App.IsPaused: break;
            // Has to stay below the guarded case, which takes both types while the app is paused;
            // the first match wins.
            case FriendCameOnline: TellAbout(args.data, "USER_NOTIFY_CAME_ONLINE", notificationMgr.iconUser); break;
            case FriendGoneOffline: TellAbout(args.data, "USER_NOTIFY_WENT_OFFLINE", notificationMgr.iconUser); break;
            // During a match the guard fails, so the group isn't refreshed here either.
            case GroupStatusUpdate when !gameplayMode: TellGroupNews(args.data as IReadOnlyDictionary<string, string>); break;
            case News: dlgMgr.ShowMessageBox(args.message); break;
            case ServerError: ShowServerError(args.message); break;
            case DynamicLinkReceived: notificationMgr.ShowNotification($"{args.data}", "Dynamic link!"); break;
            case RuntimeClientOutdated: InsistOnQuitting("AUTH_RUNTIME_CLIENT_OUTDATED"); break;
            case RuntimeAuthFailed: InsistOnQuitting("AUTH_SESSION_EXPIRED"); break;
        }
        HandleMatchEvent(args);
        return false;
    }

    /// <summary>One at a time. A box that a beginning match has closed comes again after it.</summary>
    private void ShowNews()
    {
        if (gameplayMode || _joiningMatch || !fader.IsOpen || dlgMgr.HasDialogs) return;
        // The list pattern also demands at least one entry; text is the first one and news the
        // list itself.
        if (StaticData.masterClient is not { EventPollingEnabled: true, UnreadNews: [var text, ..] and var news }) return;
        dlgMgr.ShowMessageBox(text, LocMan.Get("DLG_OK"), (_, _, _, _) =>
        {
            // The entry leaves the list only here, so until then a later call finds the same text
            // in front. Removing index 0 relies on that text still being first.
            if (!_cancelDisabled) news.RemoveAt(0);
        });
    }

    /// <summary>What developers need to know first: the build, who plays, and where.</summary>
    internal string DescribeSession()
    {
        // The match ID is added only in a match with a session. Without a session the text ends in
        // OFFLINE/DEBUG.
        var session = StaticData.masterClient;
        var match = gameplayMode && session is not null ? $" | {StaticData.netClient?.MatchID}" : "";
        return $"{Branch}/{BuildID} | {MasterClient.PROTOCOL_VERSION}"
            + (session is null ? " | OFFLINE/DEBUG" : $" | {session.DisplayName}{match} | {session.ServerInfo?.tag}");
    }

    /// <summary>Seconds for a message that wants an answer, or is long.</summary>
    internal const float TimeToAnswer = 7;

    internal void TellAbout(object? user, string key, Sprite icon, NotificationManager.NotificationActionHandler? answer = null)
    {
        // Anything but a SimpleUser is dropped without a banner. With an answer handler the banner
        // gets 7 seconds, otherwise 0 is passed; the user travels along as data for the handler.
        if (user is SimpleUser { Name: var name }) notificationMgr.ShowNotification(name, LocMan.Get(key), icon, answer, answer is null ? 0 : TimeToAnswer, data: user);
    }

    private void ShowChatMessage(VorizaChatMessage? message)
    {
        // Without a connected session the message is dropped, as the friends' names come from
        // there.
        if (message is null || StaticData.masterClient is not { IsConnected: true, Friends: var friends }) return;
        // A sender who isn't among the friends gets an empty heading.
        var sender = friends.ContainsFriend(message.SenderId) ? $"{friends[message.SenderId].Username}:" : "";
        notificationMgr.ShowNotification(sender, LocMan.TranslateChat(message.Message), notificationMgr.iconMessage, OnMessageNotificationClick, data: message, talk: message.SenderId);
    }

    private void TellGroupNews(IReadOnlyDictionary<string, string>? news)
    {
        // Comes first and doesn't depend on the payload: the group is refreshed even if the news
        // is null and the banner's texts are empty.
        StaticData.masterClient?.RefreshGroup();
        notificationMgr.ShowNotification(news?.GetValueOrDefault("title") ?? "", news?.GetValueOrDefault("message") ?? "", timeout: TimeToAnswer);
    }

    private void ShowServerError(string message)
    {
        // One text serves the log, the box and the handler's forwarded data, so a report from a
        // player can be matched with the log.
        var details = $"{message}\n{DescribeSession()}";
        EngineLog.Error($"Server error: {details}");
        dlgMgr.ShowMessageBox(LocMan.Get("GENUI_SERVER_ERROR") + details, LocMan.Get("GENUI_COPY"), ServerErrorDialogHandler, forwardedData: details);
    }

    /// <summary>
    /// Only opens the box; quitting is left to QuitAppHandler once the box is answered.
    /// </summary>
    private void InsistOnQuitting(string key) => dlgMgr.ShowMessageBox(LocMan.Get(key), LocMan.Get("GENERIC_EXIT_UCASE"), QuitAppHandler);
}
