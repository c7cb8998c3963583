using Zendria.Client.Backend;
using Zendria.Core.Records;
using static Zendria.Client.Backend.MasterClient.ClientEventType;

namespace Zendria.Client.Ui;

// What the hub does about an event that no screen has kept to itself.
public sealed partial class UIManager
{
    public bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        switch (args.type)
        {
            case MasterClient.ClientEventType.SaveLoginInfo: SaveLoginInfo(args.data as IReadOnlyDictionary<string, string>); break;
            case MessageReceived: ShowChatMessage(args.data as VorizaChatMessage); break;
            case FriendRequestReceived: TellAbout(args.data, "USER_NOTIFY_SENT_FRIEND_REQUEST", notificationMgr.iconInvite); break;
            case FriendRequestAccepted: TellAbout(args.data, "USER_NOTIFY_ACCEPTED_FRIEND_REQUEST", notificationMgr.iconInvite); break;
            case MatchRequestReceived: TellAbout(args.data, "USER_NOTIFY_SENT_MATCH_REQUEST", notificationMgr.iconBall); break;
            case MatchRequestAccepted when gameplayMode: TellAbout(args.data, "USER_NOTIFY_ACCEPTED_MATCH_REQUEST", notificationMgr.iconBall); break;
            case FriendCameOnline: TellAbout(args.data, "USER_NOTIFY_CAME_ONLINE", notificationMgr.iconUser); break;
            case FriendGoneOffline: TellAbout(args.data, "USER_NOTIFY_WENT_OFFLINE", notificationMgr.iconUser); break;
            case DynamicLinkReceived: notificationMgr.ShowNotification($"{args.data}", "Dynamic link!"); break;
            case RuntimeClientOutdated: InsistOnQuitting("AUTH_RUNTIME_CLIENT_OUTDATED"); break;
            case RuntimeAuthFailed: InsistOnQuitting("AUTH_SESSION_EXPIRED"); break;
        }
        HandleMatchEvent(args);
        return false;
    }

    private void TellAbout(object? user, string key, Sprite icon, NotificationManager.NotificationActionHandler? answer = null)
    {
        if (user is SimpleUser { Name: var name }) notificationMgr.ShowNotification(name, LocMan.Get(key), icon, answer, data: user);
    }

    private void ShowChatMessage(VorizaChatMessage? message)
    {
        if (message is null || StaticData.masterClient is not { IsConnected: true, Friends: var friends }) return;
        var sender = friends.ContainsFriend(message.SenderId) ? $"{friends[message.SenderId].Username}:" : "";
        notificationMgr.ShowNotification(sender, message.Message, notificationMgr.iconMessage, data: message);
    }

    private void InsistOnQuitting(string key) => dlgMgr.ShowMessageBox(LocMan.Get(key), LocMan.Get("GENERIC_EXIT_UCASE"), QuitAppHandler);
}
