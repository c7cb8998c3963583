/*
 * Builds the chat panel, hidden at first, and hands its field and shutter to the match director,
 * which does the sending and hiding. Submitting the field and pressing the play button take the
 * same path, and so do cancelling and the close button. The field itself limits the text to the
 * length that ChatBox accepts.
 */
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.MatchScene.Control.Talk;

internal static class ChatLayout
{
    public static void Build(SceneObject panels, MatchDirector match)
    {
        var box = panels.AddPanel("Chat", Theme.Panels.Card).Object;
        // The game goes on: in a wide window it leaves the ball free, in a tall one no phone's keyboard covers it.
        box.WhenTurned(isWide => box.Centered(isWide ? Anchor.Bottom : Anchor.Top, 0, isWide ? TurnPanelLayout.StripBottom : -330, 660, 120));
        match.chatBoxInput = box.AddInputField("Message", LocMan.Get("GAME_CHAT_HINT"), ChatBox.LongestText).At(Anchor.Left, 20, 0, 420, 76);
        match.chatBoxInput.KeepsText = true;
        // An edit that ends in any other way calls neither handler, so the panel stays open.
        match.chatBoxInput.EditEnded += (_, end) =>
        {
            if (end == EditEnd.Submitted) match.OnChatBoxSend();
            else if (end == EditEnd.Cancelled) match.OnChatHide();
        };
        box.AddCustomButton(IconSet.Play, Theme.Buttons.Play, match.OnChatBoxSend).At(Anchor.Right, -110, 0, 80, 76);
        box.AddCustomButton(IconSet.Close, Theme.Buttons.Plain, match.OnChatHide).At(Anchor.Right, -20, 0, 80, 76);
        match.chatBoxShutter = box.AddHiddenShutter();
    }
}
