/*
 * Lays out the friends screen: a head with the title, the count of friends online and the purse,
 * and a body with the list on one side and the button for adding friends on the other.
 * FriendsPanel writes the count and attaches the button. AddTo also serves FriendlyView, so a
 * change there touches both screens.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Friends;

internal sealed class FriendsView
{
    public readonly Label OnlineCount;
    public readonly FriendsList Friends;
    public readonly CustomButton AddFriends;

    public FriendsView(SceneObject screen)
    {
        var frame = screen.AddFrame(LocMan.Get("FRIENDS_TITLE"), hasTabs: true).Widen();
        frame.Title.Fill(4, 16, 210, 20);
        var online = frame.Head.AddPanel("Online", Theme.Panels.Glass).Object;
        online.AddPanel("Mark", FriendRow.OnlineMark).At(Anchor.Left, 20, 0, 26, 26);
        OnlineCount = online.AddLabel("Count", "0", Theme.Texts.Number with { Size = 30 }).At(Anchor.Left, 50, 1, 50, 44);
        online.AddLabel("Text", LocMan.Get("FRIENDS_ONLINE"), Theme.Texts.OnColor with { MostLines = 1, Smallest = 14 }, TextAlign.Left).Fill(102, 8, 14, 8);

        var halves = frame.Body.AddHalves("Halves", gap: 16);
        Friends = AddTo(halves.AddGroup("Place"), NuFriendItemController.Template, LocMan.Get("FRIENDS_EMPTY")).List;
        AddFriends = TeamSide.Add(halves, TeamPose.Greeting, LocMan.Get("FRIENDS_ADD"), IconSet.Search, 108);
        frame.Head.AddWidePurse();
        // On a wide screen the count moves left by the width of the money button plus 24, to make
        // room for the purse; otherwise it stands at the right edge.
        screen.WhenTurned(isWide => online.At(Anchor.Right, isWide ? -MoneyButtonController.Width - 24 : 0, -2, 196, 64));
    }

    /// <summary>A list of friends with what it says while there are none.</summary>
    public static (FriendsList List, Label Empty) AddTo(SceneObject place, Template row, string empty)
    {
        // The sign has to exist before the list, which is given it to show while there are no
        // rows.
        var (sign, text) = place.AddEmptySign(IconSet.Friends, empty);
        var list = place.AddUserList<FriendsList, FriendsItem>("Friends", row, sign);
        return (list, text);
    }
}
