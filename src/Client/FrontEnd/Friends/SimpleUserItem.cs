/*
 * Shows a found user in the same FriendRow that the friends screen uses, built on first access.
 * Unlike the friend rows, it reads all from one SimpleUser and has no invitations or markers.
 */
using Zendria.Client.FrontEnd.Profiles;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.People;

namespace Zendria.Client.FrontEnd.Friends;

/// <summary>A user who was found. He leads to his profile.</summary>
public sealed class SimpleUserItem : QovListItem<SimpleUser>
{
    public static Template Template { get; } = new("User", static row => row.AddComponent<SimpleUserItem>());

    public Label lblName => Row.Name;

    public Label lblRating => Row.Rating;

    private FriendRow Row => field ??= new(Object, OnFriendClick, FriendRow.RatingWidth);

    public void OnFriendClick() => UserProfilePanel.Open(MyItem.UserID);

    protected override void pullData()
    {
        Row.ShowName(MyItem.Username, MyItem);
        // Only the team stands here, without the status phrase that ShowStatus would put before
        // it.
        Row.Status.Text = MyItem.TeamName;
        Row.Online.Enabled = MyItem.Online;
        Row.ShowCrestOf(MyItem);
        Row.ShowRating(MyItem.Rating);
    }
}
