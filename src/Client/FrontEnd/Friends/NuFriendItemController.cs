/*
 * Fills a row of the friends screen from a FriendsItem, as either a friend request or a friend.
 * pullData picks the case, ShowRequest or ShowFriend fills the shared FriendRow, and both end in
 * Show, which sets plate, status and blinking marker together. A press opens the conversation with
 * a friend, or the profile of somebody who only asks to be one.
 */
using Zendria.Client.FrontEnd.Chat;
using Zendria.Client.FrontEnd.Profiles;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.People;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Friends;

/// <summary>A row of the friends screen. A marker blinks on it when somebody waits for the user.</summary>
public sealed class NuFriendItemController : QovListItem<FriendsItem>
{
    public static Template Template { get; } = new("Friend", static row => row.AddComponent<NuFriendItemController>());

    /// <summary>The row is about somebody who wants to be a friend.</summary>
    public bool friendInvite { get; private set; }

    /// <summary>
    /// The opposite of friendInvite: an entry holds either a friend or a request, and pullData sets
    /// both values together.
    /// </summary>
    public bool isFriends { get; private set; }

    public Label lblName => Row.Name;

    public Label lblRating => Row.Rating;

    /// <summary>In place of the crest of somebody who isn't a friend yet.</summary>
    public Image icoAdd => field ??= Row.Content.AddIcon(IconSet.Plus).At(Anchor.Left, 22, 1, 72, 72);

    public Shutter notificationBlinker => field ??= AddBlinker();

    private FriendRow Row => field ??= new(Object, OnFriendClick, FriendRow.RatingWidth);

    /// <summary>
    /// Hidden objects are searched, too, because the marker may be switched off when its image is
    /// first needed.
    /// </summary>
    private Image News => field ??= notificationBlinker.Object.GetComponentInChildren<Image>(includeInactive: true)!;

    public void OnFriendClick()
    {
        if (MyItem.Friend is { } friend) ConversationController.Open(friend);
        else UserProfilePanel.Open(MyItem.UserID);
    }

    protected override void pullData()
    {
        (friendInvite, isFriends) = (MyItem.ItemType == FriendsItem.Type.Request, MyItem.ItemType == FriendsItem.Type.Friend);
        // Crest and plus sign take the same place at the left, so exactly one of them is shown.
        Row.Crest.Object.SetActive(isFriends);
        icoAdd.Enabled = friendInvite;
        if (MyItem.Request is { } request) ShowRequest(request);
        else if (MyItem.Friend is { } friend) ShowFriend(friend);
    }

    private void ShowRequest(Metagame.FriendsList.Request request)
    {
        Row.ShowName(request.Sender.Username, request.Sender);
        // Rows are used again, so the crest and the rating of an earlier friend must be cleared. A
        // rating of -1 hides number and trophy.
        Row.ShowCrest(null);
        Row.ShowRating(-1);
        Row.Online.Enabled = false;
        Show(FriendRow.Newcomer, "FRIENDLY_STATUS_FRIEND_REQUEST", IconSet.Friends, request.Sender);
    }

    private void ShowFriend(Metagame.FriendsList.Friend friend)
    {
        Row.ShowName(friend.Username, friend.SimpleAccount);
        Row.ShowCrest(friend.Customization);
        Row.Online.Enabled = friend.IsOnline;
        Row.ShowRating(friend.SimpleAccount.Rating);

        // The list may have been renewed since the entry was made.
        var friends = IUserSession.Current?.Friends;
        // Invitation and unread messages are read from the session's current entry. If the user is
        // no longer in that list, or there is no session, the row's own entry serves instead.
        var now = friends?.ContainsFriend(friend.UserID) == true ? friends[friend.UserID] : friend;
        var plate = friend.IsOnline ? FriendRow.Plain : FriendRow.Faint;
        // The order is the rank: an invitation hides the news of an unread message, because the
        // row has just one status and one marker. Only the last case passes no icon and so stops
        // the marker.
        if (now.IncomingMatchRequest) Show(FriendRow.Waiting, "FRIENDLY_STATUS_GOT_INVITATION", IconSet.Ball, friend.SimpleAccount);
        else if (!now.ConversationSeen) Show(plate, "FRIENDS_NEW_MESSAGE", IconSet.Chat, friend.SimpleAccount);
        else Show(plate, friend.IsOnline ? "FRIENDS_IS_ONLINE" : "FRIENDS_IS_OFFLINE", null, friend.SimpleAccount);
    }

    private void Show(ButtonStyle plate, string status, Icon? news, SimpleUser user)
    {
        Row.Plate.Style = plate;
        Row.ShowStatus(status, user);
        if (news is null)
        {
            notificationBlinker.Hide();
            return;
        }
        // One image serves for all kinds of news, so its picture is changed before the marker
        // appears.
        News.Sprite = news.Sprite;
        notificationBlinker.Show();
    }

    private Shutter AddBlinker()
    {
        // It hangs on the content of the plate, at the top left corner. The icon set here is only
        // a start, as Show replaces it.
        var blinker = Row.Content.AddPanel("News", Theme.Panels.Badge).Centered(Anchor.TopLeft, -6, 8, 56, 56).Object;
        blinker.AddIcon(IconSet.Chat).Share(0.74f);
        var shutter = blinker.AddShutter();
        (shutter.periodicPulse, shutter.pulsePeriod, shutter.pulseRotate) = (true, 2, 8);
        return shutter;
    }
}
