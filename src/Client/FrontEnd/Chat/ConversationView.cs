/*
 * Builds the screen of a private conversation and hands its parts to ConversationController, which
 * wires the buttons, fills the list and shows or hides the strips. Besides these parts it keeps
 * the friend's team: ShowTeam stores it, and ShowPhoto passes it on to the photo if the window is
 * wide. Turning the window runs ShowPhoto again. The invitation strips share one row, so the
 * controller must hide one when it shows the other.
 */
using Zendria.Client.Customization;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.People;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Chat;

internal sealed class ConversationView
{
    public readonly ScreenFrame Frame;
    public readonly CustomButton Profile;
    public readonly CrestDisplay Crest;
    public readonly Shutter MatchInvite;
    public readonly CustomButton Accept;
    public readonly CustomButton Reject;
    public readonly Shutter OutgoingRequest;
    public readonly Shutter RequestSend;
    public readonly CustomButton Invite;
    public readonly Shutter RequestAwait;
    public readonly CustomButton Withdraw;
    public readonly ConversationList Messages;
    public readonly Label Empty;
    public readonly InputField Text;

    private readonly TeamPhoto _photo;
    private ShownTeam? _team;

    public ConversationView(SceneObject screen, Action send)
    {
        // The title stays empty until PullData in the controller writes the friend's name.
        Frame = screen.AddFrame("").Widen();
        Profile = Frame.Head.AddCustomButton("Profile", Theme.Buttons.Plain).At(Anchor.Right, 0, -2, 92, 92);
        Crest = Profile.Content!.Object.AddCrest("Crest").Share(0.82f);
        var halves = Frame.Body.AddHalves("Halves");
        var rows = halves.AddGroup("Place").AddLargeColumn().AddStack("Rows", gap: 14, margin: 0);
        var photo = halves.AddGroup("Photo");
        _photo = new TeamPhoto(photo, TeamPose.Greeting);
        halves.WhenTurned(isWide =>
        {
            photo.SetActive(isWide);
            // A team that came while the window was narrow was only stored; now it gets its photo.
            ShowPhoto();
        });

        var match = rows.AddGroup("Match").Tall(92);
        (MatchInvite, var invitation) = AddStrip(match, "Invitation", Theme.Panels.RowChosen);
        invitation.AddIcon(IconSet.Ball).At(Anchor.Left, 12, 0, 60, 60);
        // The right margin of 344 leaves room for both buttons: Accept reaches 174 + 160 = 334
        // from the edge.
        invitation.AddLabel("Text", LocMan.Get("FRIENDLY_STATUS_GOT_INVITATION"), Theme.Texts.Strong with { MostLines = 2, Smallest = 18 }, TextAlign.Left).Fill(80, 6, 344, 10);
        Accept = invitation.AddCustomButton("Accept", LocMan.Get("DLG_ACCEPT"), Theme.Buttons.Play).At(Anchor.Right, -174, 2, 160, 72);
        Reject = invitation.AddCustomButton("Reject", LocMan.Get("DLG_REJECT"), Theme.Buttons.Danger).At(Anchor.Right, -10, 2, 156, 72);

        // Lies in the same place as the friend's invitation and holds two states in turn: the
        // button to invite, or the strip that waits for an answer.
        OutgoingRequest = match.AddGroup("Own invitation").AddShutter();
        RequestSend = OutgoingRequest.Object.AddGroup("Send").AddShutter();
        Invite = RequestSend.Object.AddCustomButton("Invite", LocMan.Get("FRIENDLY_STATUS_CAN_INVITE"), Theme.Buttons.Play, icon: IconSet.Ball);
        (RequestAwait, var waiting) = AddStrip(OutgoingRequest.Object, "Await", Theme.Panels.Row);
        waiting.AddIcon(IconSet.Clock).At(Anchor.Left, 12, 0, 60, 60);
        waiting.AddLabel("Text", LocMan.Get("FRIENDLY_STATUS_SENT_INVITATION"), Theme.Texts.Strong, TextAlign.Left).Fill(84, 6, 220, 10);
        Withdraw = waiting.AddCustomButton("Withdraw", LocMan.Get("FRIENDLY_WITHDRAW"), Theme.Buttons.Danger).At(Anchor.Right, -10, 2, 200, 72);

        var place = rows.AddPanel("Place", Theme.Panels.Tile).Object;
        (var sign, Empty) = place.AddEmptySign(IconSet.Chat, "");
        // Rows set their own height in ConvoMessageController.Fit, so setHeight is off. The list
        // gets the empty sign; its words, with the friend's name, come later from the controller.
        Messages = place.AddList<ConversationList, VorizaChatMessage>("Messages", list =>
            (list.listItemTemplate, list.setHeight, list.emptySign) = (ConvoMessageController.Template, false, sign));
        Messages.Fill(4, 8, 2, 8);
        // Each message is as high as its text.
        Messages.myScroller?.StackContent(gap: 14);
        Text = rows.AddGroup("Write").Tall(104).AddWritingRow(LocMan.Get("GAME_CHAT_HINT"), IconSet.Play, send);
        Text.KeepsText = true;
    }

    /// <summary>Some of the friend's players, who greet the user in a wide window.</summary>
    /// <param name="friend">None while his team isn't known.</param>
    /// <param name="rules">His team plays by them.</param>
    public void ShowTeam(VorizaUser? friend, GameRules rules)
    {
        // The team shown before goes into Read along with the new data; without a friend it is
        // dropped.
        _team = friend is null ? null : ShownTeam.Read(friend, rules, _team);
        ShowPhoto();
    }

    // Only where it is seen: it wants photographs.
    private void ShowPhoto()
    {
        if (Frame.Title.App.Graphics.IsWide) _photo.Show(_team?.Formation);
    }

    private static (Shutter Shutter, SceneObject Strip) AddStrip(SceneObject parent, string name, PanelStyle style)
    {
        // The shutter sits on the strip's own panel, so hiding it takes background and content
        // together.
        var strip = parent.AddPanel(name, style).Object;
        return (strip.AddShutter(), strip);
    }
}
