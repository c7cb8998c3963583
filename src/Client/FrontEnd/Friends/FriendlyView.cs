/*
 * Lays out the friendly-match screen as one stack: the list with its empty sign, a footer with two
 * buttons, and the button for adding friends. It attaches no handlers; FriendlyPanel does that and
 * fills in the texts that change.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Friends;

internal sealed class FriendlyView
{
    public readonly Button Back;
    public readonly FriendsList Friends;
    /// <summary>
    /// What it says depends on the platform and on the linked account, so CheckFacebookButton
    /// writes it.
    /// </summary>
    public readonly Label EmptyMessage;
    public readonly CustomButton AddFriends;
    public readonly SceneObject Footer;
    public readonly CustomButton Facebook;
    public readonly Label FacebookText;
    public readonly CustomButton Share;

    public FriendlyView(SceneObject screen)
    {
        var frame = screen.AddFrame(LocMan.Get("FRIENDLY_TITLE")).Widen();
        Back = frame.Back;
        var rows = frame.Body.AddStack("Rows", gap: 16, margin: 0);
        (Friends, EmptyMessage) = FriendsView.AddTo(rows.AddGroup("Place"), FriendlyItemController.Template, "");
        Footer = rows.AddRow("Footer").Tall(92);
        Facebook = Footer.AddCustomButton("Social account", Theme.Buttons.Normal);
        FacebookText = Facebook.AddCaption("", IconSet.Friends);
        Share = Footer.AddCustomButton("Share", LocMan.Get("FRIENDLY_SHARE"), Theme.Buttons.Normal, icon: IconSet.Gift);
        AddFriends = rows.AddCustomButton("Add friends", LocMan.Get("FRIENDS_ADD"), Theme.Buttons.Normal, icon: IconSet.Search).Tall(100);
        // Both get the same greatest width, which keeps their edges in line on a wide screen.
        Footer.Rect.MostWidth = AddFriends.Object.Rect.MostWidth = ScreenFrame.ColumnWidth;
    }
}
