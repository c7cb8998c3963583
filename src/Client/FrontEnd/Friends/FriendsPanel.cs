using System.Globalization;
using Zendria.Client.Backend;
using Zendria.Client.Tutorial;

namespace Zendria.Client.FrontEnd.Friends;

/// <summary>The user's friends, and who wants to become one. A friend leads to the conversation with him.</summary>
public sealed class FriendsPanel : FriendsScreen
{
    public override FriendsList friendsList => View.Friends;

    public Label lblOnlineCount => View.OnlineCount;

    public Button btnAddFriends => View.AddFriends;

    private FriendsView View => field ??= new(Object);

    public override void FullyShown() => UIManager.instance?.tutorialRunner.Offer(GameplayTutorials.FriendsPanelIntro(this));

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        // The conversation of somebody who has just written is there now: his row can say so.
        if (args.type == MasterClient.ClientEventType.ConversationReload) friendsList.RefreshExistingData();
        return base.HandleMasterClientEvent(args);
    }

    public override bool HandleBack()
    {
        UIManager.SwitchToPanel("play");
        return true;
    }

    protected override void InternalAwake() => View.AddFriends.Clicked += OnAddFriendClick;

    protected override void recreateItems()
    {
        base.recreateItems();
        lblOnlineCount.Text = (Session?.Friends.Count(static friend => friend.IsOnline) ?? 0).ToString(CultureInfo.CurrentCulture);
    }
}
