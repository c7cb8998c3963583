using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using static Zendria.Client.Backend.MasterClient.ClientEventType;

namespace Zendria.Client.FrontEnd.Friends;

/// <summary>A screen that lists the user's friends. While it is shown, the backend is asked for news of them.</summary>
public abstract class FriendsScreen : ManagedPanel
{
    /// <summary>Real time of the last question, in seconds.</summary>
    private float _lastFriendsRefresh;

    /// <summary>In seconds.</summary>
    public float friendsRefreshInterval { get; set; } = 5;

    public abstract FriendsList friendsList { get; }

    protected static IUserSession? Session => IUserSession.Current;

    public static void OnAddFriendClick() => UIManager.PushPanel("add-friends");

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data) => recreateItems();

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        // A request that was refused in a box has no event of its own.
        if (args.type is MessageReceived or FriendRequestReceived or FriendsListReload or FriendsListStatusRefresh
            or MatchRequestReceived or MatchRequestsReload or RequestAccepted)
            recreateItems();
        return false;
    }

    public void OnBack() => HandleBack();

    protected virtual void recreateItems() => friendsList.Set(Session is { } session ? FriendsItem.ListAll(session.Friends) : []);

    protected override void OnFrame()
    {
        var now = App.Clock.RealTime;
        if (now - _lastFriendsRefresh <= friendsRefreshInterval) return;
        _lastFriendsRefresh = now;
        Session?.RequestFriendsListReload();
    }
}
