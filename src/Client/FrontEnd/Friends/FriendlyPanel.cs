/*
 * Runs the friendly-match screen on top of FriendsScreen, which fills the list and keeps asking
 * the backend for news. This part builds the view on first use, attaches its buttons and adds
 * reactions to two more events: a withdrawn invitation and a linked account. Going back pops the
 * panel.
 */
using Zendria.Client.Backend;
using static Zendria.Client.Backend.MasterClient.ClientEventType;

namespace Zendria.Client.FrontEnd.Friends;

/// <summary>Invites friends to matches just for fun, and answers their invitations.</summary>
public sealed partial class FriendlyPanel : FriendsScreen
{
    public override FriendsList friendsList => View.Friends;

    private FriendlyView View => field ??= new(Object);

    public override void Initialize(bool initial, bool cold) => recreateItems();

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        base.PrepareToShow(type, data);
        CheckFacebookButton();
    }

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        // The base class doesn't refill the list for this event. The event is still passed on to
        // it below, as are all others.
        if (args.type == MatchRequestCanceled) recreateItems();
        if (args.type == SocialLinked) CheckFacebookButton();
        return base.HandleMasterClientEvent(args);
    }

    public override bool HandleBack()
    {
        UIManager.PopPanel();
        return true;
    }

    protected override void InternalAwake()
    {
        View.Back.Clicked += OnBack;
        View.AddFriends.Clicked += OnAddFriendClick;
        View.Facebook.Clicked += OnFacebookClick;
        View.Share.Clicked += OnShare;
    }
}
