/*
 * Builds the parts of a friendly-match row: the shared FriendRow, four buttons for the possible
 * actions, and a busy ball. The buttons lie on the same spot, so FriendlyItemController must keep
 * at most one of them visible. Each press goes straight to a handler of that controller.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Friends;

internal sealed class FriendlyItemView
{
    private const float ButtonWidth = 200, ButtonHeight = 78;

    // All in one column, and one size for all.
    private static readonly TextStyle s_text = Theme.Texts.Button with { Size = 27, Smallest = 16, MostLines = 1 };

    public readonly FriendRow Row;
    public readonly Shutter SendInvite;
    public readonly Shutter RespondToInvite;
    public readonly Shutter CancelInvite;
    public readonly Shutter RespondToFriendRequest;
    public readonly Shutter Spinner;

    public FriendlyItemView(SceneObject row, FriendlyItemController item)
    {
        // Name and status leave 200 + 30 = 230 free at the right, so that they end before the
        // button column.
        Row = new FriendRow(row, item.OnFriendClick, ButtonWidth + 30);
        SendInvite = AddButton("Invite", "FRIENDLY_INVITE", Theme.Buttons.Play, item.OnSendInvite);
        RespondToInvite = AddButton("Answer", "FRIENDLY_ANSWER", Theme.Buttons.Prize, item.OnRespondToInvite);
        CancelInvite = AddButton("Withdraw", "FRIENDLY_WITHDRAW", Theme.Buttons.Danger, item.OnCancelInvite);
        RespondToFriendRequest = AddButton("Respond", "FRIENDLY_ANSWER", Theme.Buttons.Normal, item.OnRespondToFriendRequest);
        // The offset comes to -200 / 2 + 20 = -80, which puts the ball within the button column.
        Spinner = row.AddBusyBall(Anchor.Right, -ButtonWidth / 2 + 20, 68);
    }

    // Beside the plate, not on it: a press on the button mustn't press the plate, too.
    private Shutter AddButton(string name, string text, ButtonStyle style, Action onClick)
    {
        // The shutter sits on the group, not on the button, so that the button and its caption
        // come and go together.
        var place = Row.Plate.Object.AddGroup(name).Centered(Anchor.Right, -18, 2, ButtonWidth, ButtonHeight);
        place.AddCustomButton("Button", "", style, onClick).AddCaption(LocMan.Get(text)).Style = s_text;
        return place.AddShutter();
    }
}
